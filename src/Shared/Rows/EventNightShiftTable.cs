namespace Shared.Rows;

/// <summary>What tasks of the night shift add up to.</summary>
public struct EventNightShiftTable
{
    /// <summary>Points.</summary>
    public short requireCount;
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
