namespace Game.Player;

// The challenge of the season.
public sealed partial class UserManager
{
    /// <summary>As the server last told of it.</summary>
    private RSChallengeLobbyPacketBody? mChallengeInfo;

    /// <summary>The stage's own number. A challenge is counted by its place in the season's list.</summary>
    public short GetStageIndex(StageModeType mode, short selected) => mode == StageModeType.Challenge
        ? (short)GameTableManager.Instance.GetChallengeStageIndex(GetChallengeInfo()?.challengeIdx ?? 0, selected)
        : selected;

    public RSChallengeLobbyPacketBody? GetChallengeInfo() => mChallengeInfo;

    public void SetChallengeInfo(RSChallengeLobbyPacketBody info)
    {
        mChallengeInfo = info;
        Stages.mClearBestChallenge = info.finalStep;
        HearChallengeRank(info.lastRank);
        Stages.mSeasonChallenge = info.season;
    }

    /// <summary>A step was won.</summary>
    public void SetNextChalleng()
    {
        if (mChallengeInfo == null)
            return;
        mChallengeInfo.finalStep++;
        Stages.mClearBestChallenge++;
    }

    public short GetChallengeStep() => mUserData?.mStage.mClearBestChallenge ?? 0;
    public void SetChallengeStep(short step) => Stages.mClearBestChallenge = step;

    /// <summary>The step to play, from 1.</summary>
    public int GetChallengeStage() => mUserData == null ? 0 : GetChallengeStep() + 1;

    /// <summary>The same as players read it: whoever has won all steps stands on the last.</summary>
    public int GetShownChallengeStage() => Math.Min(GetChallengeStage(), GetMaxChallengeStep());
    public static int GetMaxChallengeStep() => GameTableManager.Instance.ContentsConf?.maxChallengeStep ?? 200;
    public long GetChallengeSeason() => mUserData?.mStage.mSeasonChallenge ?? 0;
    public void SetChallengeSeason(long season) => Stages.mSeasonChallenge = season;

    /// <summary>The place in last season's ranking; above 0 its prize waits.</summary>
    public int GetChallengeLastRank() => mUserData?.mStage.mLastRankChallenge ?? 0;
    public void SetChallengeLastRank(int rank) => Stages.mLastRankChallenge = rank;

    /// <summary>The server tells a place once. It is kept until the player has seen its prize.</summary>
    public void HearChallengeRank(int rank)
    {
        if (rank > 0)
            SetChallengeLastRank(rank);
    }

    /// <summary>When the server was last asked about the challenge.</summary>
    public long ChallengeRefreshTime() => mUserData?.mStage.mChallengeRefrshTime ?? 0;
    public void SetChallengeRefreshTime() => mUserData?.mStage.mChallengeRefrshTime = GetCurrentServerTimeLong();

    /// <summary>Whether it is time to ask again.</summary>
    public bool IsChallengeInfoRefresh() => mChallengeInfo == null
        || ChallengeRefreshTime() + (GameTableManager.Instance.ContentsConf?.challengeRefreshTime ?? 0) < GetCurrentServerTimeLong();
}
