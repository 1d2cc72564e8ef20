namespace Shared.Packets;

/// <summary>What the server says about a product, over its row in the table.</summary>
public struct ShopConfigData
{
    public int id;

    /// <summary>Its place in the shop.</summary>
    public int sort;
    public short onSale;
}
