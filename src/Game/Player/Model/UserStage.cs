namespace Game.Player.Model;

/// <summary>How far the player has come, and what he chose to play.</summary>
public sealed class UserStage
{
    public StageModeType mLastSelectStageMode;

    /// <summary>Whether the helper uses its skill in the next stage.</summary>
    public bool mIsUseSkill;

    /// <summary>The day of the year, for a stage of the day.</summary>
    public short mLastSelectSpecialDay;

    /// <summary>0 for none.</summary>
    public short mLastSelectStage;

    // The next stage of each road.
    public short mClearBestStageNormal;
    public short mClearBestStageHard;

    /// <summary>Steps won in this season's challenge.</summary>
    public short mClearBestChallenge;

    /// <summary>The place in last season's ranking; above 0 its prize waits.</summary>
    public int mLastRankChallenge;
    public long mSeasonChallenge;
    public short mHardOn;

    /// <summary>When the challenge was last asked for, in server seconds.</summary>
    public long mChallengeRefrshTime;
    public long mLastSelectRaidBossKey;

    /// <summary>The best play of each stage that was won.</summary>
    public Dictionary<short, StageClearInfo> mNormalStageClearList = [];

    /// <summary>Null until the server tells.</summary>
    public UserSpecialMissionStage? mSpecialStageInfo;
}
