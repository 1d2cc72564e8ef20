using Game.Puzzle.Board;
using Game.Puzzle.Goals;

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
            Refuse("has no row in the stage table");
        else if (GameTableManager.GetNullableData<StageMapTable>(stage.stage) is not { mapId.Length: > 0 } map)
            Refuse($"has no level in the row {stage.stage} of the map table");
        else if (UIWindowStageScreen.Instance is not { } screen)
            Refuse("has no screen");
        else if (App.First<PuzzleBoardScroller>() is not { } scroller)
            Refuse("finds no place for its boards");
        else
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
        ResetPlay();
        CurrentScore.SetBoardScroller(scroller);
        try
        {
            scroller.CreateBoards(this);
            if (scroller.PuzzleBoards.Count < map.mapId!.Length)
                Refuse("has a board that can't be made");
            else
                ShowStage();
        }
        catch (Exception error)
        {
            Refuse("can't be started", error);
        }
    }

    /// <summary>Fills the screen and shows what is to be done; then play begins.</summary>
    private void ShowStage()
    {
        PuzzleBoardScroller scroller = CurrentScroller!;
        CurrentScore.Reset();
        CurrentPhaseBoard = scroller.GetCurPhaseBoard();
        CurrentScore.InitLevel(scroller);
        List<CollectBlockGoal> goals = scroller.GetPhaseTotalGoalList();
        CurrentScreen!.InitLevel(CurrentStage, CurrentMap, goals);
        UpdateScore(0);
        UIManager.Instance.OpenModalWindow<UIWindowStageText>();
        if (UIManager.Instance.OpenModalWindow<UIMissionAlarmPopup>() is { } announcement)
            announcement.OpenPopup(CurrentMap.bossStage == 1, goals, StartGame);
        else
            StartGame();
    }

    private void StartGame()
    {
        if (CurrentScroller is not { } scroller)
            return;
        mScoreAdd = 0;
        scroller.StartPhase(OnPhaseShown);
        PlayStageMusic();
    }

    private void OnPhaseShown()
    {
        CurrentPhaseBoard?.OnStartPhase(CurrentScroller!.CurrentPhaseNum);
        if (!UserManager.Instance.IsNewestStage(LastStageType, LastSelectedStage) || !BoosterEventShow())
            StageStart();
    }

    /// <summary>The player's turn.</summary>
    private void StageStart()
    {
        if (CurrentPhaseBoard is not { } board)
            return;
        CurrentlyHandleInput = true;
        Begin();
        StartCountdown();
        board.OnStartGame();
    }

    private void ResetPlay()
    {
        ContinueCount = 0;
        ContinueRegenCount = 0;
        CurrentLimit = CurrentStage.limitValue;
        isRegening = isRegenWaiting = isAwarding = false;
    }

    private void PlayStageMusic()
    {
        if (CurrentStage.bgmSound is { Length: > 0 } music)
            SoundManager.Instance.PlaySound(music[App.Rng.Int(music.Length)]);
    }

    private void Refuse(string reason, Exception? error = null)
    {
        string what = $"Stage {LastSelectedStage} {reason}";
        if (error != null)
            Log.Error(what, error);
        else
            Log.Error(what);
        UIUtils.StageErrorPopup(NO_ANSWER, _ => GameSceneManager.Instance.GamePlayEnd());
    }
}
