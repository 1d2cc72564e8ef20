namespace Shared.Rows;

/// <summary>What a place in the challenge ranking earns.</summary>
public struct ChallengeRankingRward
{
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
