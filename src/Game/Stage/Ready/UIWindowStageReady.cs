namespace Game.Stage.Ready;

/// <summary>Shows a stage before it begins: what it asks for, and who comes along.</summary>
[Window(30013)]
public sealed partial class UIWindowStageReady : UIClosableWindow
{
    /// <summary>One thing that the stage asks for.</summary>
    /// <param name="mIconName">A sprite.</param>
    /// <param name="mCount">0 where nobody knows it.</param>
    public readonly record struct GoalCondition(string mIconName, int mCount);

    private const int MEDALS = 3;
    private const int TEXT_START = 4800011;
    private const int TEXT_START_RAID = 4801109;

    /// <summary>How much room the head of an errand and of a boss takes beyond that of a stage.</summary>
    private const float ERRAND_ROOM = 113;
    private const float RAID_ROOM = 70;

    public UIStageReady_StageInfo mStageInfo = null!;
    public UIStageReady_GradeInfo mGradeInfo = null!;
    public Node? mPlayPassMedalGroup;
    public Label? mPlayPassMedalLabel;
    public UICustomLabel[] mStartLabels = [];

    /// <summary>The goals, which a fight against a boss doesn't have.</summary>
    public Node? mGoalGroup;

    /// <summary>All that lies below the head, and the frame around it.</summary>
    public Node? mBody;
    public Widget? mFrame;

    private readonly StageBlocks blocks = new();
    private StageMapTable? mStageMapTable;
    private short mStageIndex = 1;
    private StageModeType mMode;
    private long mRaidBossKey;

    /// <summary>Who is to be fought in a raid.</summary>
    private RaidBossTable? boss;
    private bool mRetry;
    private Action? mStageEnterCallBack;
    private Action? mCancelEvent;
    private Action? mChallengeExpireCallBack;
    private Vector2 frameSize;
    private Vector2 framePlace;

    private static UserManager User => UserManager.Instance;

    /// <summary>Shows the stage that was selected last.</summary>
    /// <param name="retry">It is played again from within.</param>
    /// <param name="enter">Called once, in the dark, when the stage has been paid for.</param>
    /// <param name="cancel">Called once if the player closes the window.</param>
    public static UIWindowStageReady? Open(bool retry, Action enter, Action? cancel, Action? seasonEnd = null)
    {
        if (UIManager.Instance.OpenModalWindow<UIWindowStageReady>() is not { } window)
            return null;
        window.SetStageEnterEvent(retry, enter);
        window.SetStageCancelEvent(cancel);
        window.SetChallengeExpireEvent(seasonEnd);
        return window;
    }

    public void SetStageEnterEvent(bool retry, Action? callback)
    {
        mRetry = retry;
        mStageEnterCallBack = callback;
        mGradeInfo.SetStageIndex(mMode, mStageIndex, retry);
    }

    public void SetStageCancelEvent(Action? callback) => mCancelEvent = callback;
    public void SetChallengeExpireEvent(Action? callback) => mChallengeExpireCallBack = callback;

    public override void SetInfo(IUIInfoData? data)
    {
        User.GetLastSelectStage(out StageModeType mode, out short index, out mRaidBossKey);
        index = User.GetStageIndex(mode, index);
        boss = mode == StageModeType.Raid
            ? GameTableManager.Instance.GetRaidBossTableByBossId(GuildManager.Instance.GetRaidData(mRaidBossKey)?.bossId ?? 0)
            : null;
        // The files of the boards are read only when the stage is another one.
        if ((mode, index) != (mMode, mStageIndex))
            Read(mode, index);
        LeaveRoom();
        TutorialManager.Instance.StageReadyTutorial(mode, index);
        mStageInfo.BlockInfoInitialized();
        ShowHelpers();
        ShowAdButton();
        if (mStart.HasAdvert)
            TutorialManager.Instance.BoosterTutorial(mode, index);
        ShowPlayPassMedal();
        mStart.SetDear(App.Input.ClicksOn);
        isStarting = false;
        mAdBoosterOn = 0;
        base.SetInfo(data);
    }

    /// <summary>Closes what lies on top: the tip, the choice of an order, the list of helpers, or the window.</summary>
    public override void OnClose()
    {
        if (isStarting || mIsClose || mStageHelper.IsKeyEscapeExcute())
            return;
        if (mSortingObject is { Node.Active: true } orders)
        {
            orders.OnClose();
            return;
        }
        if (mCurrentSlot != HelperSlot.None)
        {
            OnHelperClose();
            return;
        }
        Close();
        Once.Call(ref mCancelEvent);
    }

    public override bool OnKeyConfirmExcute()
    {
        OnShowAd();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (mFrame != null)
            (frameSize, framePlace) = (mFrame.Size, mFrame.Node.Position);
        mCharacterList.OnUpdateItem = OnScrollUpdateItem;
        mCharacterList.Init(ITEM_SIZE, ITEM_SIZE);
    }

    private void Read(StageModeType mode, short index)
    {
        (mMode, mStageIndex) = (mode, index);
        mStageMapTable = GameTableManager.Instance.GetStageTable(mode, index) is { } stage
            ? GameTableManager.GetNullableData<StageMapTable>(stage.stage)
            : null;
        blocks.Read(mStageMapTable);
        mStageInfo.SetBlockData(mode == StageModeType.Raid ? [] : blocks.Conditions(), blocks.Colors, blocks.Obstacles);
        foreach (UICustomLabel label in mStartLabels)
            label.mStringKey = mode == StageModeType.Raid ? TEXT_START_RAID : TEXT_START;
    }

    private void LeaveRoom()
    {
        float room = mMode switch
        {
            StageModeType.Mission => ERRAND_ROOM,
            StageModeType.Raid => RAID_ROOM,
            _ => 0,
        };
        mGoalGroup.SetActiveSelf(mMode != StageModeType.Raid);
        mBody?.Position = new Vector2(0, -room);
        if (mFrame == null)
            return;
        mFrame.Size = frameSize + new Vector2(0, room);
        mFrame.Node.Position = framePlace - new Vector2(0, room / 2);
    }

    /// <summary>The play pass pays most for a stage that is won at the first try.</summary>
    private void ShowPlayPassMedal()
    {
        int medals = LocalModeManager.IsLocal ? 0 : mMode switch
        {
            StageModeType.Challenge => MEDALS,
            StageModeType.Normal or StageModeType.Hard when mStageIndex == User.GetBestStage(mMode) => CountMedals(),
            _ => 0,
        };
        mPlayPassMedalGroup.SetActiveSelf(medals > 0);
        mPlayPassMedalLabel.SetText($"{medals}");
    }

    private int CountMedals()
    {
        if (mStageIndex < GameTableManager.Instance.ContentsConf?.eventStart)
            return 0;
        if (User.GetPlayPassStageData(mMode, mStageIndex) is { } plays)
            return Math.Max(1, MEDALS - plays.cnt);
        return User.GetPlayPassStageData(mMode, mStageIndex - 1) != null ? MEDALS : 0;
    }
}
