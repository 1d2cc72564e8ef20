namespace Shared.Rows;

/// <summary>What a guild earns for its place; the key is the place, 101 stands for all below.</summary>
public struct RaidRankingRewardTable
{
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
