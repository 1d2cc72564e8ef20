namespace Shared.Rows;

/// <summary>What the clock gives when it wakes this far.</summary>
public struct EventWakeTable
{
    public int index;

    /// <summary>Batteries in the clock.</summary>
    public int requireCount;
    [RefersTo<ItemTable>] public int rewardId;
    public long rewardCount;
}
