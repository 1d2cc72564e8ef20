namespace Game.Player;

// How far the player has come on the main road.
public sealed partial class UserManager
{
    private const string LAST_STAGE_WON = "LAST_STAGE_WON";

    /// <summary>The stage's index follows it in the stored key.</summary>
    private const string STAGE_GRADE = "STAGE_GRADE_";

    public short mStartStageIndex { get; } = 10001;

    public short mClearBestStageHard;

    /// <summary>Stages lost in a row, all of them the same.</summary>
    public int ConsDefeats { get; private set; }

    private short consDefeatStage;

    /// <summary>The first stage not yet won, or the last of all.</summary>
    public short GetBestStageNormal()
    {
        int next = LocalPrefs.GetIntFromKey(LAST_STAGE_WON, mStartStageIndex - 1) + 1;
        return (short)Math.Clamp(next, mStartStageIndex, Math.Max(mStartStageIndex, GameTableManager.Instance.GetNormalMaxStage()));
    }

    public bool IsClearStageNormal(int index) => index <= LocalPrefs.GetIntFromKey(LAST_STAGE_WON, mStartStageIndex - 1);

    /// <summary>The next hard stage.</summary>
    public short GetBestStageHard() => Math.Max(mClearBestStageHard, mStartStageIndex);

    /// <summary>Whether a stage is the player's next to be won. Gifts of the booster event go there only.</summary>
    public bool IsNewestStage(StageModeType mode, int index) => mode switch
    {
        StageModeType.Normal => index == GetBestStageNormal() && !IsClearStageNormal(index),
        StageModeType.Hard => index == GetBestStageHard(),
        _ => false,
    };

    /// <summary>How well a stage was played; null when it hasn't been won.</summary>
    public StageClearInfo? GetClearStage(int index) => IsClearStageNormal(index)
        ? new StageClearInfo((short)index, (short)LocalPrefs.GetIntFromKey(STAGE_GRADE + index, 0))
        : null;

    /// <summary>Remembers a won stage. Playing an earlier one again, or worse than before, takes nothing back.</summary>
    public void SetClearStage(StageClearInfo won)
    {
        LocalPrefs.RaiseInt(STAGE_GRADE + won.mIndex, won.mGrade);
        LocalPrefs.RaiseInt(LAST_STAGE_WON, won.mIndex);
    }

    /// <summary>The number that players see.</summary>
    public short ConvertStageNum(int index) => (short)Math.Max(1, index - mStartStageIndex + 1);

    public void SetConsDefeat(short result, short stage)
    {
        if (result == 1 || stage != consDefeatStage)
        {
            consDefeatStage = stage;
            ConsDefeats = 0;
        }
        else
        {
            ConsDefeats++;
        }
    }
}
