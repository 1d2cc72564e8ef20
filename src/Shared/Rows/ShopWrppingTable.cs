namespace Shared.Rows;

/// <summary>A row as it is offered now, and how often it was bought. The lists of the shop share it.</summary>
public sealed class ShopWrppingTable
{
    public ShopTable mTable;
    public ShopLimit? mLimit;
    public bool IsSoldOut => mLimit is { } limit && limit.count >= mTable.limitCount;
}
