namespace Game.Lobby;

/// <summary>The way to the next stage, and the doors to everything else. The tower stands behind it.</summary>
[Window(30003)]
public sealed partial class UIWindowLobby : UIBaseWindow, ILobbyControl
{
    private const int TEXT_PLAY = 4800701;
    private const int TEXT_HARD = 4800712;
    private const int TEXT_ALL_STEPS = 4801211;
    private const int OPTION_LIFT = 200;
    private const float NEWS_TIME = 2;

    /// <summary>Everything but the window itself.</summary>
    public Node mGroup = null!;
    public UILobbyOptionSticker mOption = null!;

    /// <summary>Shows more buttons the further the player has come.</summary>
    public Animator? mLobbyani;

    public LeftWidgetDataInfo mLeftWidgetDataInfo = null!;
    public RightWidgetDataInfo mRightWidgetDataInfo = null!;

    public Node mStageNormalMode = null!;
    public Node mStageHardMode = null!;
    public Node mStageChallengeMode = null!;

    /// <summary>Makes room for the hard stages once there are some, and so does the menu that unfolds from it.</summary>
    public Node mOptionGroup = null!;
    public Node mMenu = null!;
    public Label mBestStageLabel = null!;
    public Label mHardStageLabel = null!;
    public Label mChallengeStageLabel = null!;

    /// <summary>How long the season's challenge lasts.</summary>
    public Node mSeason = null!;
    public Label mChallengeRemainTime = null!;

    private Action? mChangeStageSceneCallback;
    private Action? mChangeLoginSceneCallback;

    /// <summary>The open lobby, or null.</summary>
    public static UIWindowLobby? mInst => UIManager.Instance.FindUIWindow<UIWindowLobby>(active: false);

    /// <summary>Where the play button leads.</summary>
    public StageModeType mMode { get; private set; }
    public short mBestStageIndex { get; private set; }

    private static UserManager User => UserManager.Instance;

    /// <param name="stageScene">Goes into the stage that was chosen last.</param>
    /// <param name="loginScene">Goes back to the title.</param>
    public void SetChangeSceneEvent(Action stageScene, Action loginScene)
    {
        mChangeStageSceneCallback = stageScene;
        mChangeLoginSceneCallback = loginScene;
    }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        LogManager.SendOnce("A58_LobbyView");
        LobbyStageModeSetting();
        LobbyStepShowButton();
        ShowColumns();
        AllBadgeCheck();
        mOption.ButtonShowAndSetting();
        mOptionGroup.Active = mOption.HasButtons;
    }

    public void GroupActive(bool isActive) => mGroup.Active = isActive;

    public void OnChangeLoginScene() => UIFade.FadeInOut(() => mChangeLoginSceneCallback?.Invoke(), 0.5f, 0, 0.5f);

    public override bool OnKeyEscapeExcute()
    {
        if (mOption.IsActive)
            mOption.Close();
        else if (!LobbyBGManager.Instance.IsAutoBuyingStep)
            UIManager.CallApplicationQuitDialog();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        ListenToBadges();
        On<EventStageReady>(OnBestStage);
        On<EventBadgeRefresh>(ShowColumns);
        On<EventSpecialOfferRefresh>(mRightWidgetDataInfo.SetSpecialOfferWidget);
        On<EventShopBuyRemoveItem>(mRightWidgetDataInfo.SetAdRemoveCondition);
        InventoryManager.Instance.CheckInvenBadge();
        LobbyBGManager.Instance.mPlayCallBack = PlayChosenStage;
    }

    protected override void OnShown()
    {
        base.OnShown();
        Run(ShowSeason());
        Run(LookForNews());
        Run(TellLateGifts());
        Own(UIEvent.AddEvent<EventFreeGoldAdCount>(_ => mOption.ButtonShowAndSetting()));
        Own(UIEvent.AddEvent<EventStoryShow>(OnStoryEvent));
        Own(UIEvent.AddEvent<EventLocalMode>(_ => OnChangeLocalMode()));
    }

    private IEnumerator<Wait> ShowSeason()
    {
        while (true)
        {
            // Whoever begins without the town doesn't know when it ends.
            mSeason.Active = User.GetChallengeSeason() > 0;
            mChallengeRemainTime.Text = UIUtils.GetRemainTimeChallenge(User.GetChallengeSeason() - User.GetCurrentServerTimeLong());
            yield return Wait.Seconds(1, Clock.Wall);
        }
    }

    /// <summary>Much that waits for the player comes with time alone: a free turn, a new day, the end of an event.</summary>
    private IEnumerator<Wait> LookForNews()
    {
        while (true)
        {
            yield return Wait.Seconds(NEWS_TIME, Clock.Wall);
            LookForNewDay();
            InventoryManager.Instance.CheckInvenBadge();
            GameTableManager.Instance.SetShopBadgAllCheck();
            AllBadgeCheck();
            mLeftWidgetDataInfo.LookForNews();
            mRightWidgetDataInfo.LookForNews();
        }
    }

    /// <summary>With a day begin events, and maybe the month's pass and the season's challenge. It also has a gift.</summary>
    private void LookForNewDay()
    {
        // A draw or a stamp that is under way still belongs to the old day.
        bool isWelcome = User.IsAtRest || (UIManager.Instance.GetSeenUI() is IDayWindow && !App.Input.Locks.Any);
        if (!isWelcome || !WebManager.IsOnlineMode || !RunningEvents.Instance.SeesNewDay())
            return;
        WebManager.Instance.RequestUserLobby(reply =>
        {
            QuestManager.Instance.CreateEventQuestRefrsh();
            LobbyStageModeSetting();
            if (reply.success)
                User.RequestAttendData(GreetOnNewDay);
        });
    }

    /// <summary>As if the player had just come. Whoever has a window open is greeted after it.</summary>
    private static void GreetOnNewDay()
    {
        if (UIManager.Instance.GetSeenUI() is UIBaseWindow { mIsClose: false } and IDayWindow open)
            open.ShowNewDay();
        User.ShowExistReturnGiftUI();
    }

    /// <summary>A pass that is opened right after midnight brings the day's gift before the lobby asks for it.</summary>
    private static IEnumerator<Wait> TellLateGifts()
    {
        while (true)
        {
            yield return Wait.Until(() => User.IsNewConnectAttend() && User.IsAtRest);
            User.ShowAttendanceUI();
            yield return Wait.Frame;
        }
    }

    private void OnChangeLocalMode()
    {
        mOption.ButtonShowAndSetting();
        ShowColumns();
        AllBadgeCheck();
        LobbyStepShowButton();
    }

    private void ShowColumns()
    {
        mLeftWidgetDataInfo.ShowEventData(isLeft: true);
        mRightWidgetDataInfo.ShowEventData(isLeft: false);
        UIEvent.Invoke<EventLimitedBtn>();
    }

    private void OnStoryEvent(IEvent? data)
    {
        if (data is not BoolEventData story)
            return;
        foreach (Panel panel in mChildPanel.Append(mPanel!))
            panel.Alpha = story.mValue ? 1 : 0;
        if (story.mValue)
            UIFirstGlance.Give(this);
    }

    private void LobbyStageModeSetting()
    {
        User.GetBestStageInfo(out StageModeType mode, out short stage);
        (mMode, mBestStageIndex) = (mode, stage);
        bool isHard = mode == StageModeType.Hard;
        mStageNormalMode.Active = !isHard;
        mStageHardMode.Active = mStageChallengeMode.Active = isHard;
        mOptionGroup.Position = mMenu.Position = new Vector2(0, isHard ? OPTION_LIFT : 0);
        mBestStageLabel.Text = UIUtils.StringFormat(TEXT_PLAY, User.ConvertStageNum(stage));
        mHardStageLabel.Text = UIUtils.StringFormat(TEXT_HARD, User.ConvertStageNum(stage));
        mChallengeStageLabel.Text = User.IsChallengeClimbed
            ? UIUtils.StringFormat(TEXT_ALL_STEPS, UserManager.GetMaxChallengeStep())
            : UIUtils.GetStageName(StageModeType.Challenge, User.GetShownChallengeStage());
    }

    private void LobbyStepShowButton()
    {
        TutorialManager lessons = TutorialManager.Instance;
        int stage = User.GetBestStageNormalNum();
        mLobbyani?.Set("step", stage < lessons.mTutorialLobbyOpenStep1 ? 1 : stage < lessons.mTutorialLobbyOpenStep3 ? 2 : 3);
        mLobbyani?.Fire("idle");
    }
}
