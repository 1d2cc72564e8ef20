namespace Shared.Packets;

/// <summary>What the server says of something in the shop.</summary>
public struct ShopConfigData
{
    public int id;
    public int sort;
    public short onSale;
}
