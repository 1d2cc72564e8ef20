namespace Game.Player;

// How far the player has come on the normal and the hard road, and what he chose to play.
public sealed partial class UserManager
{
    public short mStartStageIndex => GameTables.FIRST_STAGE;

    private UserStage Stages => Data.mStage;

    /// <summary>The number that players see.</summary>
    public short ConvertStageNum(int stageIndex) => (short)Math.Max(1, stageIndex - mStartStageIndex + 1);
    public short ConvertStageIndex(int stageNum) => (short)(stageNum + mStartStageIndex - 1);

    /// <summary>The next stage on the normal road, or the last of all.</summary>
    public short GetBestStageNormal() => OnRoad(Stages.mClearBestStageNormal);
    public short GetBestStageHard() => OnRoad(Stages.mClearBestStageHard);
    public short GetBestStageNormalNum() => ConvertStageNum(GetBestStageNormal());

    /// <summary>How many stages of the normal road were won. At its end the next one tells only that all before it were.</summary>
    public int StagesWon => GetBestStageNormalNum() - (IsClearStageNormal(GetBestStageNormal()) ? 0 : 1);

    public short GetBestStage(StageModeType mode) => mode switch
    {
        StageModeType.Normal => GetBestStageNormal(),
        StageModeType.Hard => GetBestStageHard(),
        _ => mStartStageIndex,
    };

    /// <summary>A stage of a road was won. Playing an earlier one again takes nothing back.</summary>
    public void SetBestStageIndex(StageModeType mode, short stage)
    {
        if (mode == StageModeType.Normal && stage >= Stages.mClearBestStageNormal)
            SetBestStage(stage, ref Stages.mClearBestStageNormal);
        else if (mode == StageModeType.Hard && stage >= Stages.mClearBestStageHard)
            SetBestStage(stage, ref Stages.mClearBestStageHard);
        else
            return;
        Save.UpdateBestStage(mode, stage);
    }

    /// <summary>The stage after a won one; the road ends at its last.</summary>
    public void SetBestStage(int index, ref short best) => best = (short)(IsLastStage(index) ? index : index + 1);

    public bool IsClearStageNormal(int stageID) => LocalModeManager.IsLocal
        ? stageID <= Save.NormalBestStage
        : Stages.mNormalStageClearList.ContainsKey((short)stageID);

    /// <summary>Where the player goes on: on the hard road once the normal one is done.</summary>
    public void GetBestStageInfo(out StageModeType type, out short stageIndex)
    {
        int last = GameTableManager.Instance.GetMaxStageIndex();
        bool isDone = IsClearStageNormal(last);
        type = isDone ? StageModeType.Hard : StageModeType.Normal;
        stageIndex = isDone ? (short)Math.Min(GetBestStageHard(), last) : GetBestStageNormal();
    }

    /// <summary>Whether a stage is the player's next to be won. Gifts of the booster event go there only.</summary>
    public bool IsNewestStage(StageModeType mode, int index) => mode switch
    {
        StageModeType.Normal => index == GetBestStageNormal() && !IsClearStageNormal(index),
        StageModeType.Hard => index == GetBestStageHard(),
        _ => false,
    };

    /// <param name="day">Of the year, for a stage of the day.</param>
    public void SetLastSelectStage(StageModeType mode, short stage, short day = 0, long bossKey = 0)
    {
        Stages.mLastSelectStageMode = mode;
        Stages.mLastSelectStage = stage;
        Stages.mLastSelectSpecialDay = day;
        Stages.mLastSelectRaidBossKey = bossKey;
    }

    /// <summary>The stage that was chosen last; without one, where the player goes on.</summary>
    public void GetLastSelectStage(out StageModeType mode, out short index, out long bossKey)
    {
        (mode, index, bossKey) = (Stages.mLastSelectStageMode, Stages.mLastSelectStage, Stages.mLastSelectRaidBossKey);
        if (index != 0 || mode is StageModeType.Challenge or StageModeType.Raid)
            return;
        bossKey = 0;
        GetBestStageInfo(out mode, out index);
    }

    public short GetLastSelectStageDay() => mUserData?.mStage.mLastSelectSpecialDay ?? 0;

    /// <summary>Whether the helper uses its skill in the next stage.</summary>
    public bool GetUseSkill() => Stages.mIsUseSkill;
    public void SetUseSkill(bool isUse) => Stages.mIsUseSkill = isUse;
    public void SetHardOn(short isOn) => Stages.mHardOn = isOn;

    /// <summary>Whether the player knows the game well enough to hear of events.</summary>
    public bool IsShowEventNotice() =>
        ConvertStageNum(GameTableManager.Instance.ContentsConf?.eventStart ?? 0) < GetBestStageNormalNum();

    private static bool IsLastStage(int index) =>
        GameTableManager.Instance is { SystemConf: not null } tables && index >= tables.GetMaxStageIndex();

    // Progress can be there before the tables that tell where the road ends.
    private short OnRoad(short next) =>
        Math.Max(IsLastStage(next) ? (short)GameTableManager.Instance.GetMaxStageIndex() : next, mStartStageIndex);
}
