namespace Shared.Rows;

/// <summary>What a number of waffles earns.</summary>
public struct EventWaffleTable
{
    /// <summary>Waffles, those that were spent too.</summary>
    public short requireCount;
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
