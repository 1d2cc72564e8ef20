using Game.Puzzle.Goals;

namespace Game.Stage;

/// <summary>All of an interrupted stage but its board.</summary>
public sealed class CrashPuzzleCache
{
    public StageModeType mLastSelectStageMode;
    public bool mIsUseSkill;
    public short mLastSelectStage;
    public long mLastSelectRaidBossKey;
    public short mLastSelectSpecialDay;
    public long mChallengeWeek;
    public long finalStage;

    /// <summary>Above 0 for a challenge stage that may go on.</summary>
    public long mSeasonChallenge;
    public int CurrentPhaseNum;
    public int ContinueCount;

    /// <summary>Reshuffles in a row.</summary>
    public int ContinueRegenCount;

    /// <summary>Moves or seconds left.</summary>
    public int CurrentLimit;

    /// <summary>What is left of the running second, where seconds are counted.</summary>
    public float secondLeft = 1;
    public GameState CurrentScore = new();

    /// <summary>The quests' own counters, not a copy.</summary>
    public QuestBlockConditionData? mBlockConditionData;

    /// <summary>What the end reports. These, too, are the play's own.</summary>
    public LogValue figures = new();

    /// <summary>How much more the score counts in events, in percent.</summary>
    public int scoreAdd;

    /// <summary>The helper to take along again.</summary>
    public short mBuddy;
    public int nSkillCoolTime;
    public int mSkillChargeCount;

    /// <summary>What adverts have brought into a stage that hasn't begun.</summary>
    public Dictionary<AdApiType, int> adverts = [];

    /// <summary>A hammer was paid for that hasn't come down yet.</summary>
    public bool isHammerPaid;

    /// <summary>Forgets the stage. Raid boss and day stay until the next save writes both anew.</summary>
    public void Reset()
    {
        mLastSelectStageMode = StageModeType.Normal;
        mIsUseSkill = false;
        mLastSelectStage = 0;
        mChallengeWeek = finalStage = mSeasonChallenge = 0;
        CurrentPhaseNum = ContinueCount = ContinueRegenCount = CurrentLimit = 0;
        secondLeft = 1;
        CurrentScore = new GameState();
        mBlockConditionData = null;
        figures = new LogValue();
        scoreAdd = 0;
        mBuddy = 0;
        nSkillCoolTime = mSkillChargeCount = 0;
        adverts = [];
        isHammerPaid = false;
    }
}
