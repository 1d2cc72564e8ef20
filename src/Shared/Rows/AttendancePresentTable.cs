namespace Shared.Rows;

/// <summary>What the pass adds to the gift of a day.</summary>
public struct AttendancePresentTable
{
    public short index;
    [RefersTo<ItemTable>] public int rewardId;
    [RefersTo<ItemTable>] public int rewardId2;
    public long rewardCount;
    public long rewardCount2;
}
