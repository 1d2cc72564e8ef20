namespace Game.Stage.Result;

/// <summary>How a stage ended: what the server answers, and what the result window shows.</summary>
public sealed class UIGameReultData : PacketBody, IUIInfoData
{
    /// <summary>A <see cref="StageModeType"/>.</summary>
    public int mMode;
    public bool mFirstClear;

    /// <summary>1 won, 0 lost.</summary>
    public short mResult;

    /// <summary>Stars.</summary>
    public short mGrade;
    public short mStageId;

    /// <summary>How many times over gold is given during an event; 1 without one.</summary>
    public short mEventRate;
    public short mHartCount;
    public int mScore;
    public int mEvnetScore;
    public RewardItem[] received = [];

    // A raid boss that appeared, or what is left of the one that was fought.
    public bool mIsSpawnRaidBoss;
    public short mNewBossId;
    public short mNewBossLevel;
    public long mRemainHp;
    public int mPoint;

    /// <summary>0 for none.</summary>
    public short mRewardMedal;
}
