namespace Shared.Rows;

/// <summary>What a number of waffles earns.</summary>
public struct EventWaffleTable
{
    public short requireCount;
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
