namespace Game.Challenge;

/// <summary>A row of the challenge's ranking. The player's own looks different.</summary>
public sealed class UIScrollItemChallengeRankingGroup : Component
{
    /// <summary>Anybody's, and the player's own.</summary>
    public UIScrollItemChallengeRanking[] mGroup = [];

    public void SetInfo(in RankData place, int myRank)
    {
        int look = place.rank == myRank ? 1 : 0;
        for (int i = 0; i < mGroup.Length; i++)
            mGroup[i].Node.Active = i == look;
        mGroup[look].SetInfo(place.rank, place.trophy, place.avatar, place.name);
    }
}
