namespace Shared.Rows;

/// <summary>What can be had for flowers.</summary>
public struct EventFloristTable
{
    public LimitDayType limitType;

    /// <summary>In flowers.</summary>
    public int price;
    public int index;
    [RefersTo<ItemTable>] public int itemId;
    public int itemCount;

    /// <summary>How often it can be had within <see cref="limitType"/>.</summary>
    public int limitCount;
}
