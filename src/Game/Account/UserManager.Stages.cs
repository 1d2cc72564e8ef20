namespace Game.Account;

// How far the player has come on the main road.
public sealed partial class UserManager
{
    private const string LAST_STAGE_WON = "LAST_STAGE_WON";

    public short mStartStageIndex { get; } = 10001;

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

    /// <summary>Whether a stage is the player's next to be won. Gifts of the booster event go there only.</summary>
    public bool IsNewestStage(StageModeType mode, int index) =>
        mode == StageModeType.Normal && index == GetBestStageNormal() && !IsClearStageNormal(index);

    /// <summary>Remembers a won stage. Playing an earlier one again takes nothing back.</summary>
    public void SetClearStageNormal(int index)
    {
        if (!IsClearStageNormal(index))
            LocalPrefs.SetIntFromKey(LAST_STAGE_WON, index);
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
