namespace Shared.Packets;

/// <summary>How often a product was bought lately.</summary>
public struct ShopLimit
{
    /// <summary>In the present period.</summary>
    public short count;

    /// <summary>0 when nothing limits the product.</summary>
    public int productId;

    /// <summary>Marks the present period, in server seconds.</summary>
    public long time;

    /// <summary>Before this moment the product can't be bought again.</summary>
    public long cooltime;
}
