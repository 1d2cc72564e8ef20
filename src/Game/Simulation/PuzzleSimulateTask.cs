using System.Text.Json.Serialization;
using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Matches;

namespace Game.Simulation;

/// <summary>
/// Plays stages by itself, each many times over. For the boards it is the host that the stage manager
/// is for a player.
/// </summary>
public sealed partial class PuzzleSimulateTask
{
    /// <summary>Seconds of game time without a move after which a play is given up.</summary>
    private const float STUCK_SECONDS = 120;
    private const string STUCK_WATCH = "stuck";

    public short LastSelectedStage { get; set; } = 1;

    /// <summary>Turns left in the current play.</summary>
    public int CurrentLimit => Referee.Limit;

    /// <summary>Whether a won play turns its moves left into special blocks first.</summary>
    public bool AwardSpecialBlocks
    {
        get => Referee.AwardsMovesLeft;
        set => Referee.AwardsMovesLeft = value;
    }

    public PuzzleSimulateProperty CurrentProperty { get; set; } = new();

    [JsonInclude] public StageState CurrentStageState { get; private set; }
    [JsonIgnore] public StageTableBase CurrentStage { get; private set; } = null!;
    [JsonIgnore] public StageMapTable CurrentMap { get; private set; }

    /// <summary>Judges a play as it does for those who play on the screen.</summary>
    [JsonIgnore] public Referee Referee { get; } = new();
    [JsonIgnore] public GameState CurrentScore => Referee.Score;
    [JsonIgnore] public PuzzleBoard? CurrentPhaseBoard { get; private set; }
    [JsonIgnore] public PuzzleBoardScroller? CurrentScroller { get; private set; }
    [JsonInclude] public PuzzleSimulateAnalytics CurrentAnalytics { get; private set; } = new();
    [JsonIgnore] public PuzzleSimulateSerialize CurrentSerialize { get; } = new();
    [JsonInclude] public SimulateTaskState CurrentTaskState { get; private set; }
    public int CurrentPerformMove => Referee.Used;
    [JsonInclude] public int CurrentPerformBomb { get; private set; }
    public int CurrentRegenCount => Referee.Reshuffles;
    public int ContinueRegenCount => Referee.ReshufflesInARow;

    /// <summary>Plays of the stage that came to a standstill and were given up.</summary>
    [JsonIgnore] public int StuckCount { get; private set; }

    /// <summary>Raised before each move.</summary>
    [JsonIgnore] public Signal Moving { get; } = new();

    /// <summary>Moves of the current play, also where only time is limited.</summary>
    [JsonIgnore] public int MoveCount { get; private set; }

    internal PuzzleSimulatorConfig Config => Simulator.CurrentConfig;

    /// <summary>What a player takes to find his next move, where the clock runs.</summary>
    private const float THINKING_SECONDS = 3;

    private readonly PuzzleSimulateScreen simulateScreen = new();

    /// <summary>When the clock of this play began to run.</summary>
    private double begun;
    private Routine? endCheck;

    private static PuzzleSimulator Simulator => PuzzleSimulator.Instance;

    /// <summary>Gets ready for a stage; 0 stands for the first of the range.</summary>
    public void Initialize(short selectedStage)
    {
        ClearCounters();
        StuckCount = 0;
        CurrentTaskState = SimulateTaskState.Idle;
        LastSelectedStage = selectedStage != 0 || CurrentProperty.mStageStepRange.Count == 0
            ? selectedStage
            : (short)CurrentProperty.mStageStepRange[0];
        CurrentProperty.mSimulateTask = this;
        CurrentAnalytics.Initialize(this);
        CurrentSerialize.Initialize(this);
    }

    internal void Start()
    {
        if (!OnStageStart())
            GoToNextStage();
    }

    /// <summary>Plays the selected stage from the beginning. False, with a line in the log, when it can't be played.</summary>
    public bool OnStageStart()
    {
        GameTableManager tables = GameTableManager.Instance;
        if (tables.GetStageTable(CurrentProperty.mStageModeType, LastSelectedStage) is not { } stage)
            return Refuse("has no row in the stage table");
        if (GameTableManager.GetNullableData<StageMapTable>(stage.stage) is not { mapId.Length: > 0 } map)
            return Refuse($"has no level in the row {stage.stage} of the map table");
        if (App.Current.First<PuzzleBoardScroller>() is not { } scroller)
            return Refuse("finds no place for its boards");

        CurrentTaskState = SimulateTaskState.Running;
        ClearCounters();
        CurrentStage = stage;
        CurrentMap = map;
        CurrentScroller = scroller;
        CurrentAnalytics.OnStageStart();
        StartReferee();
        try
        {
            scroller.CreateBoards(this);
            foreach (PuzzleBoard board in scroller.PuzzleBoards)
            {
                board.ShowsEffects = false;
                board.MatchResolved.Add(OnPuzzleMatche);
                board.ColorDrawn.Add(OnPuzzleRandomColor);
                board.SpecialMovePerformed.Add(() => CurrentPerformBomb++);
            }
            BeginPlay(scroller);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Stage {LastSelectedStage} can't be played", error);
            return false;
        }
    }

    /// <summary>Makes the next move as soon as the board takes one.</summary>
    public void Run()
    {
        if (!IsReady)
            return;
        PuzzleBoard board = CurrentPhaseBoard!;
        if (!board.CurrentSuggest.IsPossibleRandomMatch(needDetectPossible: false))
            return;
        // Whoever sees a move needs no hint.
        SuggestedMatch();
        SkillManager skills = SkillManager.Instance;
        if (skills.IsUseSkillAbleIs() && skills.IsEffectWhenUsingSkill())
        {
            skills.UseSkill();
            Watch();
            return;
        }
        Moving.Raise();
        board.SimulatorInput();
        if (board.CurrentlyHandleInput())
            return;
        MoveCount++;
        Watch();
    }

    /// <summary>Whether it is the player's turn.</summary>
    internal bool IsReady => CurrentStageState == StageState.Started && !isSkillActing && endCheck is not { Running: true }
        && CurrentPhaseBoard is { } board && board.CurrentlyHandleInput();

    /// <summary>Pauses the play, or lets it go on.</summary>
    public void OnChangeStageState(StageState state)
    {
        CurrentStageState = state;
        if (state == StageState.Paused)
            Simulator.CallOff(STUCK_WATCH);
        else
            Watch();
    }

    /// <summary>Ends the task, or its work on one stage.</summary>
    public void Terminate(bool serialize, bool unloadAssets)
    {
        CurrentTaskState = SimulateTaskState.Terminated;
        StopCheckEndGame();
        Simulator.CallOff(STUCK_WATCH);
        if (serialize)
            CurrentSerialize.OnSerialize(this);
        CurrentPhaseBoard = null;
        CurrentScroller?.RemoveAllBoards();
        CurrentScroller = null;
        if (unloadAssets)
            App.Current.Assets.Trim();
    }

    public void OnUsedCharSkill() => CurrentAnalytics.CurrentUsedSkillCount++;

    private void OnPuzzleMatche(Match match)
    {
        Dictionary<int, int> counts = CurrentAnalytics.CurrentMatchedCounts;
        counts[match.matchIndex] = counts.GetValueOrDefault(match.matchIndex) + 1;
    }

    private void OnPuzzleRandomColor(BlockColor color)
    {
        Dictionary<BlockColor, ushort> counts = CurrentAnalytics.CurrentRandomColorCounts;
        counts[color] = (ushort)(counts.GetValueOrDefault(color) + 1);
    }

    private void BeginPlay(PuzzleBoardScroller scroller)
    {
        CurrentPhaseBoard = scroller.GetCurPhaseBoard();
        Referee.TakeGoals();
        simulateScreen.InitLevel(CurrentStage, CurrentMap, scroller.GetPhaseTotalGoalList());
        UpdateScore(0);
        Watch();
        scroller.StartPhase(() => StartPhaseBoard(scroller));
    }

    private void StartPhaseBoard(PuzzleBoardScroller scroller)
    {
        if (scroller.GetCurPhaseBoard() is not { } board)
            return;
        CurrentPhaseBoard = board;
        board.OnStartPhase(scroller.CurrentPhaseNum);
        CurrentStageState = StageState.Started;
        begun = App.Current.Now();
        board.OnStartGame();
    }

    private void NextPhase()
    {
        Referee.OnMoveSeen();
        CurrentStageState = StageState.PhaseTransStarted;
        CurrentPhaseBoard!.OnEndPhase();
        PuzzleBoardScroller scroller = CurrentScroller!;
        scroller.NextPhase(() =>
        {
            CurrentStageState = StageState.PhaseTransFinished;
            CurrentPhaseBoard = scroller.GetCurPhaseBoard();
            CurrentPhaseBoard?.OnStartPhase(scroller.CurrentPhaseNum);
            CurrentStageState = StageState.Started;
        });
    }

    private void EndGame(bool isEndStage)
    {
        CurrentStageState = StageState.Finished;
        CurrentPhaseBoard?.OnEndGame(isEndStage);
    }

    private void OnStageAwarding()
    {
        CurrentStageState = StageState.Paused;
        CurrentAnalytics.OnStartAwardSpecial();
        CurrentPhaseBoard!.AwardSpecialBlocks();
    }

    /// <summary>Counts the play and goes on: the same stage again, the next one, or the next task.</summary>
    private void OnGameResult(short result)
    {
        CurrentStageState = StageState.Paused;
        StopCheckEndGame();
        CurrentAnalytics.OnGameResult(result);
        CurrentSerialize.OnGameResult(result);
        Simulator.OnPlayed(this, result);
        // Later, since the board that reports the result is still in the middle of its work.
        Simulator.After(0, GoOn);
    }

    private void GoOn()
    {
        if (CurrentTaskState != SimulateTaskState.Running)
            return;
        if (CurrentAnalytics.mTotalStageLoopCount < CurrentProperty.GetStageLoopCount() && RestartGame())
            return;
        GoToNextStage();
    }

    /// <summary>A stage that can't be played is passed over.</summary>
    private void GoToNextStage()
    {
        while (NextSequenceStage())
        {
            if (OnStageStart())
                return;
        }
        Close();
        Simulator.OnTerminateTask(this);
    }

    private void Close() => Terminate(serialize: CurrentAnalytics.mTotalStageLoopCount > 0, unloadAssets: true);

    private bool RestartGame()
    {
        EndGame(isEndStage: true);
        ClearCounters();
        CurrentAnalytics.OnStageStart();
        StartReferee();
        try
        {
            CurrentScroller!.ResetBoards();
            BeginPlay(CurrentScroller);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Stage {LastSelectedStage} can't be played again", error);
            return false;
        }
    }

    /// <summary>Closes the current stage and turns to the next one of the range; false when there is none.</summary>
    private bool NextSequenceStage()
    {
        List<int> range = CurrentProperty.mStageStepRange;
        int next = 0;
        if (CurrentProperty.mStageStepType == StageStepType.Sequence && range.Count > 1 && LastSelectedStage < range[1])
        {
            next = LastSelectedStage + 1;
        }
        else if (CurrentProperty.mStageStepType == StageStepType.Assignment)
        {
            int at = range.IndexOf(LastSelectedStage);
            if (at >= 0 && LastSelectedStage != range[^1])
                next = range[at + 1];
        }
        if (next == 0)
            return false;
        Close();
        Initialize((short)next);
        return true;
    }

    private void ClearCounters()
    {
        CurrentPerformBomb = MoveCount = GivenLimit = 0;
        isSkillActing = false;
    }

    private void StartReferee()
    {
        Referee.Start(CurrentScroller!, CurrentStage.limitType, CurrentProperty.GetStageLimitTurnCount(Config));
        SkillManager skills = SkillManager.Instance;
        skills.Stage = this;
        CharSetData? helper = CurrentProperty.GetFirstCharSet();
        skills.SimulatorCraeteSkill(helper?.ID ?? 0, helper?.level ?? 0);
    }

    private bool Refuse(string reason)
    {
        Log.Error($"Stage {LastSelectedStage} {reason}");
        return false;
    }

    private void Watch() => Simulator.After(STUCK_SECONDS, GiveUp, STUCK_WATCH);

    private void GiveUp()
    {
        Log.Error($"Stage {LastSelectedStage}, play {CurrentAnalytics.mTotalStageLoopCount + 1} came to a standstill "
            + $"in state {CurrentStageState}: {CurrentPhaseBoard?.DescribeConditions()}");
        StuckCount++;
        EndGame(isEndStage: true);
        OnGameResult(StageEndData.LOST);
    }
}
