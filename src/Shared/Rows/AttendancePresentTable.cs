namespace Shared.Rows;

/// <summary>What the pass adds to the gift of a day.</summary>
public struct AttendancePresentTable
{
    public short index;
    [RefersTo<ItemTable>] public int rewardId;

    /// <summary>For those who bought the pass.</summary>
    [RefersTo<ItemTable>] public int rewardId2;
    public long rewardCount;

    /// <summary>Of <see cref="rewardId2"/>.</summary>
    public long rewardCount2;
}
