using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;

namespace Game.Stage;

/// <summary>
/// Runs the stage that the player is in: its start, its limit and score, and its end. Touches reach the board only
/// through here.
/// </summary>
public sealed partial class PuzzleStageManager : MonoSingleton<PuzzleStageManager>, IPuzzleStage, IStagePlayer
{
    /// <summary>The stage to play, to be set before its scene is entered.</summary>
    public short LastSelectedStage { get; set; } = 1;
    public StageModeType LastStageType { get; set; }

    /// <summary>Scores for the stars as the server gave them; without any the stage's own hold.</summary>
    public int[]? StarScores { get; set; }

    /// <summary>Moves or seconds left.</summary>
    public int CurrentLimit => Referee.Limit;

    /// <summary>Continues that were used in this play.</summary>
    public int ContinueCount { get; private set; }

    /// <summary>Reshuffles since a possible move was last seen.</summary>
    public int ContinueRegenCount => Referee.ReshufflesInARow;

    /// <summary>Whether the moves left over at a win go off as special blocks.</summary>
    public bool AwardSpecialBlocks
    {
        get => Referee.AwardsMovesLeft;
        set => Referee.AwardsMovesLeft = value;
    }

    public StageState CurrentStageState { get; private set; }
    public StageTableBase CurrentStage { get; private set; } = null!;
    public StageMapTable CurrentMap { get; private set; }
    public GameState CurrentScore => Referee.Score;
    public PuzzleBoard? CurrentPhaseBoard { get; private set; }
    public PuzzleBoardScroller? CurrentScroller { get; private set; }
    public IPuzzleScreen? CurrentScreen { get; private set; }

    /// <summary>Knows how the play stands.</summary>
    public Referee Referee { get; } = new();

    /// <summary>What the end of the stage reports about the play.</summary>
    private static LogValue Figures => LogManager.GetLogValue();

    /// <summary>Whether touches reach the board while the stage runs.</summary>
    public bool CurrentlyHandleInput { get; private set; } = true;

    /// <summary>Whether the board waits for a move.</summary>
    public bool IsPlayersTurn =>
        CurrentStageState == StageState.Started && CurrentlyHandleInput && !BoosterMode
        && CurrentPhaseBoard?.CurrentlyHandleInput() == true;

    /// <summary>Whether the stage was started anew from the pause.</summary>
    public bool IsInGameMenuRetry { get; set; }

    int IStagePlayer.ConsecutiveDefeats => UserManager.Instance.ConsDefeats;

    public void Initialize()
    {
        PuzzleConfiguration.Load();
        App.Service<CollectEvents>().Running = RunningCollectEvent;
    }

    /// <summary>The scene is there: the stage begins.</summary>
    public void OnEnterScene() => OnStageStart();

    public void OnExitScene()
    {
        CurrentStage = null!;
        CurrentBoosterState = null;
        CurrentScroller = null;
        CurrentPhaseBoard = null;
        CurrentScore.Destroy();
        PuzzleCamera.OnExitScene();
        UIWindowStageScreen.OnExitScene();
    }

    public bool IsEndGame() => CurrentStageState == StageState.Finished;

    public bool IsGoalsComplete() => Referee.IsGoalsComplete;

    /// <summary>The scores for the stars of the selected stage.</summary>
    public int[]? GetStarScore() => StarScores is { Length: > 0 }
        ? StarScores
        : GameTableManager.Instance.GetStageTable(LastStageType, LastSelectedStage)?.starScore;

    /// <summary>What the stage wants besides pieces; the boards share one score, so the highest counts.</summary>
    public IEnumerable<ReachScoreGoal> GetScoreGoals() => (CurrentScroller?.PuzzleBoards ?? [])
        .SelectMany(board => board.CurrentLevel.goals).OfType<ReachScoreGoal>().OrderByDescending(goal => goal.score).Take(1);

    void IStagePlayer.OnBlockDestroyed(int blockID)
    {
        QuestManager.Instance.AddBlockData(blockID);
        SkillManager.Instance.OnUpdateConditionSkill(blockID);
    }

    void IStagePlayer.OnEventBlockCollected()
    {
        if (UserManager.Instance.IsOpenedEvent(LimitedEvent.WAFFLE) > 0)
            QuestManager.Instance.AddWaffleCount(1);
        else
            QuestManager.Instance.AddFloristCount(1);
    }

    /// <summary>The event whose marks lie on colour blocks now; 0 for none.</summary>
    private static int RunningCollectEvent()
    {
        UserManager user = UserManager.Instance;
        return user.IsOpenedEvent(LimitedEvent.FLORIST) > 0 ? user.GetEventFirstParam(LimitedEvent.FLORIST)
            : user.IsOpenedEvent(LimitedEvent.WAFFLE) > 0 ? user.GetEventFirstParam(LimitedEvent.WAFFLE) : 0;
    }

    protected override void OnCreated()
    {
        Own(StagePause.Instance.Changed.Add(OnWindowPauseChanged), forLife: true);
        Own(App.Quitting.Add(OnQuitting), forLife: true);
    }

    protected override void OnFrame()
    {
        if (CurrentStageState != StageState.Started || !CurrentlyHandleInput)
            return;
        if (BoosterMode)
            CurrentPhaseBoard?.HandleBoosterInput(CurrentBoosterState);
        else
            CurrentPhaseBoard?.HandleInput();
    }
}
