using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Stage.Hud;

/// <summary>Shows a running stage: what is to be done, what is left, and how the friend in the corner feels about it.</summary>
[Window(40009)]
public sealed class UIWindowStageScreen : UIBaseWindow, IPuzzleScreen
{
    private const string GOAL_TEMPLATE = $"{ResourceUtils.UI_PREFABS_STAGE_DIR}/stage_mission_element";
    private const int TEXT_LEVEL = 1002003;
    private const int TEXT_MISSION = 1003011;
    private const int TEXT_SPECIAL = 1020006;

    /// <summary>Below the board: the helper's skill, and items.</summary>
    public UIStageScreenHelper? mStageHelper;

    /// <summary>The button that pauses, and what it stands on: a shelf, or in a wide window a sign with lanterns below.</summary>
    public Node? mPause;
    public Node? mShelf;
    public Label? mStageNum;
    public UIScoreProgressBar? mScoreProgress;
    public Table? mMissionGroup;
    public UILimitElement? mTimeLimit;
    public UILimitElement? mMoveLimit;
    public UIStagePhase? mPhase;
    public UIStagePhaseNotice? mPhaseNotice;
    public Node? mAwardSpecialSkipBtnObj;
    public Motion? mStageFinishFrameObj;
    public UIBackdrop? mStageFrameTexture;
    public UIPuzzleCompliment? mCompliment;
    public UIExpressionAniEvent? mExpression;
    public Sprite? mBossMode;

    /// <summary>Large, and few stages are stormy: only those load it.</summary>
    [SpriteName] public string mBossPicture = "";
    public Node? mBossBadge;

    /// <summary>The top bar; a second one is the challenge's.</summary>
    public Node[] mTopObjects = [];
    public UIGoalPanel? mGoalPanel;

    /// <summary>The sky rejoices as soon as the last goal is reached.</summary>
    public Node? mCheer;

    private UILimitElement? mLimitElement;
    private StageModeType mStageMod;

    /// <summary>The screen that exists; it comes and goes with the stage scene.</summary>
    public static UIWindowStageScreen? Instance => App.Current.Service<Open>().Screen.Live;

    /// <summary>What this board and those to come still want.</summary>
    public IEnumerable<UIWindowStageReady.GoalCondition> Missing => Goals.Where(goal => goal.Missing > 0).SelectMany(MissingOf);

    /// <summary>What stands below the board would be seen through the window that ends the stage.</summary>
    public static void HelperShow(bool isShow)
    {
        if (Instance is not { } screen)
            return;
        screen.mStageHelper?.HelperInfoGroupShow(isShow);
        screen.mPause.SetActiveSelf(isShow);
        screen.ShowShelf();
    }

    public static void SkillShow(bool isShow) => Instance?.mStageHelper?.SkillInfoGroupShow(isShow);
    public static void SkillItemShow(bool isShow) => Instance?.mStageHelper?.SkillItemInfoGroupShow(isShow);

    /// <summary>The way to another board begins.</summary>
    public static void PhaseShow(int phase, int count) => Instance?.mPhaseNotice?.Show(phase, count);

    public static void OnExitScene() => App.Current.Service<Open>().Screen = null;

    public void InitLevel(StageTableBase stage, StageMapTable mapTable, List<CollectBlockGoal> goals)
    {
        mStageFrameTexture?.Show("");
        mStageMod = stage.Mode;
        Node.Active = true;
        // A stage that starts over was put away with all other windows, and would never hear the back key again.
        OnCreateUIStart();
        mScoreProgress?.InitScoreProgressBar(stage);
        mPhase?.InitPhase(mapTable.mapId?.Length ?? 0);
        mPhase?.SetCurrentPhase(1);
        mStageFinishFrameObj.SetActiveSelf(false);
        mAwardSpecialSkipBtnObj.SetActiveSelf(false);
        mStageNum.SetText(NumberOf(stage));
        ShowGoals(goals);
        mGoalPanel?.Initialize();
        mTopObjects.ShowGroupArrayObject(mStageMod == StageModeType.Challenge && mTopObjects.Length > 1 ? 1 : 0);
        mCompliment?.StopAnimation();
        mCheer.SetActiveSelf(false);
        mTimeLimit.SetActiveSelf(stage.limitType == LimitType.Time);
        mMoveLimit.SetActiveSelf(stage.limitType != LimitType.Time);
        mLimitElement = stage.limitType == LimitType.Time ? mTimeLimit : mMoveLimit;
        bool isBoss = mapTable.bossStage == 1;
        // Once there, it has another picture in a wide window.
        if (isBoss && mBossMode is { Image.Length: 0 })
            mBossMode.Image = mBossPicture;
        mBossMode.SetActiveSelf(isBoss);
        mBossBadge.SetActiveSelf(isBoss);
        SendFrame(mStageMod == StageModeType.Raid ? StageFrameMode.Raid
            : isBoss || mStageMod == StageModeType.Hard ? StageFrameMode.Hard
            : StageFrameMode.Normal);
        mExpression?.SetLimitValue();
        SetLimit(stage.limitValue);
        HelperShow(true);
        mStageHelper?.SkillItemInfoGroupShow(true);
        mStageHelper?.SetHelper(mStageMod, stage);
        mStageHelper?.BoardEventAddListener();
    }

    public void SetLimit(int amount)
    {
        mLimitElement?.SetLimit(amount);
        mExpression?.IdeleAniCheck();
    }

    public void SetPhase(int phaseNum)
    {
        mPhase?.SetCurrentPhase(phaseNum);
        mStageHelper?.NextBoardEventConnect();
    }

    public void SetScore(int score)
    {
        mScoreProgress?.UpdateScore(score);
        UpdateGoals(PuzzleStageManager.Instance.CurrentScore);
    }

    public bool SetGoalElement(Tile tile) => mGoalPanel?.AttachGoalElement(tile) == true;

    public bool SetGoalElementForBlockTarget(Tile tile, IGoalMissionTile goalMissionTile, bool isLastCollect, float delay) =>
        mGoalPanel?.AttachGoalElementForBlockTarget(tile, goalMissionTile, isLastCollect, delay) == true;

    public void SetCompliment(int consecutiveCount)
    {
        ComplimentType type = GameTableManager.Instance.GetComplimentTypeByCount(consecutiveCount);
        if (type == ComplimentType.None)
        {
            mExpression?.CheckExpression();
            return;
        }
        mCompliment?.PlayAnimation(type);
        mExpression?.ExpressionCompliment(type);
    }

    public void UpdateGoals(GameState state)
    {
        foreach (UIGoalElement element in Goals)
            element.UpdateGoal(state);
        if (mCheer is { Active: false } && PuzzleStageManager.Instance.Referee.IsWon)
            Cheer();
    }

    public IGoalElement? GetGoalElement(int collect) => Goals.FirstOrDefault(element => element.IsGoalCollect(collect));

    public void ShowAwardSpecialSkipBtn(bool isShow)
    {
        if (mAwardSpecialSkipBtnObj == null)
            return;
        if (isShow)
        {
            // No board is to come, so their signpost has nothing more to say.
            mPhase?.InitPhase(0);
            SendFrame(StageFrameMode.Award);
            UIEvent.SendExpression(ExpressionAni.REWARD);
        }
        mAwardSpecialSkipBtnObj.Active = isShow;
    }

    public void ShowStageFinishFrame(bool isShow, Action? callback)
    {
        if (mStageFinishFrameObj is not { } frame)
            return;
        mStageFrameTexture?.Show(UIStageFrame.GetStageTexturex(StageFrameMode.Award));
        frame.Node.Active = isShow;
        if (!isShow)
            return;
        // It covers the board, and with it the points that the last explosions let float up there.
        if (UIManager.Instance.FindUIWindow<UIWindowStageText>(active: true)?.mPanel is { } points)
            mPanel?.Order = points.Order + 1;
        frame.Restart(callback);
    }

    public void SetSkillChargeCount(int nSkillChargeCount) => mStageHelper?.SetSkillChargeCount(nSkillChargeCount);
    public int GetSkillChargetCount() => mStageHelper?.mSkillChargeCount ?? 0;

    public void OnClickPauseEvent() => PuzzleStageManager.Instance.OnPauseButtonPressed();
    public void OnClickAwardSpecialSkipEvent() => PuzzleStageManager.Instance.OnAwardSkipButtonPressed();

    public void OnClickOffline() => LocalModeManager.Instance.OnClickOffline(callbackOnline: null, isAsk: false);

    public override bool OnKeyEscapeExcute()
    {
        OnClickPauseEvent();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        App.Service<Open>().Screen = this;
        Own(App.Paused.Add(OnLeft), forLife: true);
        Own(App.Left.Add(OnLeft), forLife: true);
        Own(App.Screen.Resized.Add(ShowShelf), forLife: true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        isSelfDestroy = false;
    }

    protected override void OnDestroyed() => UIManager.Instance.RemovePoolDestroy(this);

    /// <summary>Whoever turns away finds the stage as he left it, unless something else leads him on.</summary>
    public void OnLeft()
    {
        if (!AuthenticationManager.IsDoingPlatformLogin && !TutorialManager.Instance.IsTutorialPlay())
            OnClickPauseEvent();
    }

    /// <summary>The board still has to come to rest; nobody shall wonder meanwhile whether that was all.</summary>
    private void Cheer()
    {
        mCheer.SetActiveSelf(true);
        mExpression?.ChangeExpression(ExpressionAni.REWARD);
        foreach (UIGoalElement element in Goals)
            element.Rejoice();
    }

    /// <summary>One missing bucket may want a single piece or forty, so its pieces are told, unless others stand on boards to come.</summary>
    private static IEnumerable<UIWindowStageReady.GoalCondition> MissingOf(UIGoalElement goal)
    {
        BucketBlock[] buckets = goal.CurrentGoal is CollectBlockGoal { collect: var wanted }
            ? [.. PuzzleStageManager.Instance.CurrentPhaseBoard?.CollectTilesByID(wanted, isBaseID: true).OfType<BucketBlock>().Distinct() ?? []]
            : [];
        return buckets.Length == goal.Missing
            ? buckets.GroupBy(bucket => bucket.Collected?.icon, bucket => bucket.CollectCount)
                .Select(pieces => new UIWindowStageReady.GoalCondition(Path.GetFileNameWithoutExtension(pieces.Key) ?? "", pieces.Sum()))
            : [new UIWindowStageReady.GoalCondition(goal.image!.Image, goal.Missing)];
    }

    private IEnumerable<UIGoalElement> Goals => mMissionGroup?.Node.GetAll<UIGoalElement>() ?? [];

    /// <summary>The lanterns of a wide window would hang from nothing without it.</summary>
    private void ShowShelf() => mShelf.SetActiveSelf(mPause is { Active: true } || WideStage.Fits(App.Screen));

    private void ShowGoals(List<CollectBlockGoal> goals) => UIGoalElement.FillTable(mMissionGroup, goals, GOAL_TEMPLATE);

    private static string NumberOf(StageTableBase stage) => stage switch
    {
        MissionStageTable => GameTableManager.GetText(TEXT_MISSION),
        SpecialStageTable => GameTableManager.GetText(TEXT_SPECIAL),
        RaidStageTable => UIUtils.StringFormat(TEXT_LEVEL, PuzzleStageManager.Instance.RaidBossLevel),
        ChallengeStageTable => UIUtils.GetStageName(stage.Mode, UserManager.Instance.GetChallengeStage()),
        _ => UIUtils.GetStageName(stage.Mode, UserManager.Instance.ConvertStageNum(stage.index)),
    };

    private static void SendFrame(StageFrameMode mode) => UIEvent.Invoke<EventStageFrameMode>(new IntEventData((int)mode));

    private sealed class Open
    {
        public UIWindowStageScreen? Screen;
    }
}
