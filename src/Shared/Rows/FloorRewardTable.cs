namespace Shared.Rows;

/// <summary>What a whole floor earns. The key is 1000 and the floor, from 1.</summary>
public struct FloorRewardTable
{
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
