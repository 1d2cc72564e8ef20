using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Matches;
using Game.Puzzle.Resume;

namespace Game.Stage;

// From the selected stage to the first touch.
public sealed partial class PuzzleStageManager
{
    private const int NO_ANSWER = -1;

    /// <summary>Puts up the boards and the screen and announces the goals. A stage that can't be played says so and is left.</summary>
    private void OnStageStart()
    {
        GameTableManager tables = GameTableManager.Instance;
        if (tables.GetStageTable(LastStageType, LastSelectedStage) is not { } stage)
        {
            Refuse("has no row in the stage table");
            return;
        }
        LogManager.SendOnce("A711_stage");
        if (GameTableManager.GetNullableData<StageMapTable>(stage.stage) is not { mapId.Length: > 0 } map)
        {
            Refuse($"has no level in the row {stage.stage} of the map table");
            return;
        }
        // A raid's boss falls only once, so he isn't met on a second board.
        if (stage is RaidStageTable)
            map.mapId = [map.mapId[0]];
        LogManager.SendOnce("A712_stageMap");
        if (UIWindowStageScreen.Instance is not { } screen)
        {
            Refuse("has no screen");
            return;
        }
        LogManager.SendOnce("A713_puzzleUi");
        if (App.First<PuzzleBoardScroller>() is not { } scroller)
        {
            Refuse("finds no place for its boards");
            return;
        }
        LogManager.SendOnce("A714_phaseScroll");
        PutUp(stage, map, screen, scroller);
    }

    private void PutUp(StageTableBase stage, StageMapTable map, IPuzzleScreen screen, PuzzleBoardScroller scroller)
    {
        CurrentScreen = screen;
        CurrentScroller = scroller;
        CurrentStage = stage;
        CurrentMap = map;
        UIManager.Instance.QuitDialogLocked = true;
        PuzzleCamera.OnStageStart();
        LogManager.SendOnce("A715_cam");
        ResetPlay();
        LogManager.SendOnce("A716_continue");
        LogManager.SendOnce("A717_limitSet");
        LogManager.SendOnce("A718_phaseBoardScore");
        try
        {
            scroller.CreateBoards(this);
            LogManager.SendOnce("A719_phaseBoardGen");
            foreach (PuzzleBoard board in scroller.PuzzleBoards)
            {
                board.MatchResolved.Add(CountMatch);
                KeepToBoss(board);
            }
            if (scroller.PuzzleBoards.Count < map.mapId!.Length)
                Refuse("has a board that can't be made");
            else
                ShowStage(CrashPuzzleDataManager.Instance.Continued);
        }
        catch (Exception error)
        {
            LogManager.Send("C_StageReadyCrash", new Dictionary<string, LogData> { ["StageID"] = $"{LastSelectedStage}" });
            Refuse("can't be started", error);
        }
    }

    private static void CountMatch(Match match)
    {
        if (match.matchBlock == 0)
            Figures.AddThreeMatchCount(1);
    }

    /// <summary>Fills the screen and shows what is to be done; then play begins.</summary>
    /// <param name="resumed">How far an interrupted stage had come that goes on now.</param>
    private void ShowStage(CrashPuzzleCache? resumed)
    {
        PuzzleBoardScroller scroller = CurrentScroller!;
        LogManager.SendOnce("A721_gameInfoInit");
        CurrentPhaseBoard = scroller.GetCurPhaseBoard();
        LogManager.SendOnce("A722_phaseSet");
        Referee.TakeGoals();
        LogManager.SendOnce("A723_missionInit");
        List<CollectBlockGoal> goals = scroller.GetPhaseTotalGoalList();
        CurrentScreen!.InitLevel(CurrentStage, CurrentMap, goals);
        UpdateScore(0);
        LogManager.SendOnce("A724_puzzleScreen");
        if (resumed != null)
            Resume(resumed, CurrentScreen);
        UIManager.Instance.OpenModalWindow<UIWindowStageText>();
        if (resumed == null && UIManager.Instance.OpenModalWindow<UIMissionAlarmPopup>() is { } announcement)
            announcement.OpenPopup(CurrentMap.bossStage == 1, goals, StartGame);
        else
            StartGame();
        LogManager.SendOnce("A725_missionPopup");
    }

    // The boards have been filled from their own record.
    private void Resume(CrashPuzzleCache record, IPuzzleScreen screen)
    {
        UserManager.Instance.SetUseSkill(record.mIsUseSkill);
        ContinueCount = record.ContinueCount;
        Referee.Resume(record.CurrentScore, record.CurrentLimit, record.ContinueRegenCount);
        screen.UpdateGoals(CurrentScore);
        ShowLimit();
        screen.SetScore(CurrentScore.score);
        screen.SetPhase(CurrentScroller!.CurrentPhaseNum);
        screen.SetSkillChargeCount(record.mSkillChargeCount);
        // It is paid as if it had never been interrupted: by the moves that were left all in all.
        LogManager.SetLogValue(record.figures);
        mScoreAdd = record.scoreAdd;
    }

    private void StartGame()
    {
        if (CurrentScroller is not { } scroller)
            return;
        if (!CrashPuzzleDataManager.Instance.IsCrashContinueStatus())
        {
            ScoreEventCheck();
            Figures.Initialize();
            Figures.StageLimitAdd(CurrentStage.limitValue);
        }
        PlayStageMusic();
        QuestManager.Instance.BlockDataClear();
        QuestManager.Instance.LoadCrashQuestBlockDataFromCache();
        SkillManager.Instance.CreateSkills();
        // The board is kept from the player's turn on. Whoever is cut off before begins anew, with all gifts for the start.
        scroller.StartPhase(OnPhaseShown);
    }

    /// <summary>How much more the score counts in events: by the score event, and by an advert that was watched.</summary>
    private void ScoreEventCheck()
    {
        mScoreAdd = 0;
        UserManager user = UserManager.Instance;
        if (user.IsShowEventNotice() && LastStageType != StageModeType.Challenge && user.IsOpenedEvent(LimitedEvent.SCORE) > 0)
            mScoreAdd = user.GetEventMasterData(LimitedEvent.SCORE)?.param1 ?? 0;
        if (AdManager.Instance.GetAdRecord(AdApiType.STAGE_SCORE)?.UsePlayReward() == true)
            mScoreAdd += (int)((GameTableManager.Instance.ContentsConf?.adBoostScoreProb ?? 0) * 100);
    }

    private void OnPhaseShown()
    {
        CurrentPhaseBoard?.OnStartPhase(CurrentScroller!.CurrentPhaseNum);
        if (LocalModeManager.IsLocal)
        {
            StageStart();
            return;
        }
        if (AdManager.Instance.GetAdRecord(AdApiType.STAGE_BOOSTER)?.UsePlayReward() == true)
            SetReplaceBooster(GameTableManager.Instance.ContentsConf?.adBoostSpecialBlock);
        if (!UserManager.Instance.IsNewestStage(LastStageType, LastSelectedStage) || !BoosterEventShow())
            StageStart();
    }

    /// <summary>The player's turn.</summary>
    private void StageStart()
    {
        if (CurrentPhaseBoard is not { } board)
            return;
        CurrentlyHandleInput = true;
        // What was put back has to come to rest first.
        if (CrashPuzzleDataManager.Instance.IsPuttingBack)
            CurrentStageState = StageState.Paused;
        else
            Begin();
        StartCountdown(CrashPuzzleDataManager.Instance.Continued?.secondLeft ?? 1);
        CrashPuzzleDataManager.Instance.TakeUpChance(isAtRest: false);
        board.OnStartGame();
        if (board.CurrentlyHandleInput())
            CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
        AdManager.Instance.SetInterstitialReserveFlag(true);
        if (!CrashPuzzleDataManager.Instance.IsCrashContinueStatus())
            StartTutorial();
        TellFirstSteps("A731_Exp1GameReady", "A831_Exp2GameReady");
    }

    private void StartTutorial()
    {
        TutorialManager.Instance.StageStartTutorial(CurrentStage);
        if (LastStageType == StageModeType.Mission)
            TutorialManager.Instance.GuestTutorial();
    }

    /// <summary>Tells how far players come in their first and second stage.</summary>
    private static void TellFirstSteps(string first, string second)
    {
        long experience = UserManager.Instance.GetUserExp();
        if (experience is 1 or 2)
            LogManager.SendOnce(experience == 1 ? first : second);
    }

    private void ResetPlay()
    {
        ContinueCount = 0;
        Referee.Start(CurrentScroller!, CurrentStage.limitType, CurrentStage.limitValue);
        IsInGameMenuRetry = false;
        isRegening = isRegenWaiting = isAwarding = isSkillActing = BoosterMode = false;
    }

    public void PlayStageMusic() => SoundManager.Instance.PlaySound(CurrentStage.GetBgmSound());

    private void Refuse(string reason, Exception? error = null)
    {
        string what = $"Stage {LastSelectedStage} {reason}";
        if (error is null or IOException or InvalidDataException)
            Log.Error(error == null ? what : $"{what}: {error.Message}");
        else
            Log.Error(what, error);
        UIUtils.StageErrorPopup(NO_ANSWER, _ => GameSceneManager.Instance.GamePlayEnd());
    }
}
