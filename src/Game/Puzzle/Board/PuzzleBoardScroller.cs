using Game.Puzzle.Goals;

namespace Game.Puzzle.Board;

/// <summary>
/// Holds the boards of a stage, one for each phase, side by side. It brings a board into view by moving itself.
/// </summary>
public sealed class PuzzleBoardScroller : Component
{
    private const string BOARD_TEMPLATE = "boards/puzzle_game_board.prefab";
    private const float MOVE_SECONDS = 1.2f;
    private const float REST_SECONDS = 0.5f;

    private FxPools? fxPools;
    private int mPhaseSize;
    private PhaseWayType mPhaseWay = PhaseWayType.Right;
    private Routine? mMoveRoutine;

    /// <summary>The phase on show, from 1.</summary>
    public int CurrentPhaseNum { get; private set; } = 1;

    public Vector2 WorldOffset { get; private set; }
    public Vector2 RelativeOffset { get; private set; }
    public List<PuzzleBoard> PuzzleBoards { get; } = [];

    /// <summary>Where chance stood before each board was filled, so that an interrupted stage finds its later boards again.</summary>
    public List<long[]> Chances { get; } = [];

    /// <summary>Makes and fills a board for each phase of the stage, then shows the last.</summary>
    public void CreateBoards(IPuzzleStage puzzleStage)
    {
        WorldOffset = Node.WorldPosition;
        RelativeOffset = Node.Position;
        SetPhaseWay(PhaseWayType.Right);
        if (GetFxPools() is { } pools)
        {
            pools.InitializePools();
            EffectManager.Instance.RegistFxFools(pools);
        }
        ResumedStage resumed = App.Service<ResumedStage>();
        int resumedPhase = resumed.PhaseNum;
        Chances.Clear();
        int phaseNum = 0;
        foreach (int levelID in puzzleStage.CurrentMap.mapId ?? [])
        {
            phaseNum++;
            if (App.Assets.Load<Template>(BOARD_TEMPLATE)?.Create(Node) is not { } made)
                return;
            if (made.Get<PuzzleBoard>(Search.BelowWithHidden) is not { } board)
                continue;
            board.Initialize(puzzleStage);
            if (phaseNum <= resumed.Chances.Length)
                App.Rng.State = resumed.Chances[phaseNum - 1];
            Chances.Add(App.Rng.State);
            if (phaseNum == resumedPhase)
                LoadLevelFormCache(levelID, phaseNum, board);
            else
                board.LoadLevel(levelID);
            board.SetPosition(GetPhasePosition(phaseNum));
            PuzzleBoards.Add(board);
        }
        Reposition();
    }

    /// <summary>Shows the phases from the last back to the current one, then calls.</summary>
    public void StartPhase(Action? callback)
    {
        if (PuzzleBoards.Count == 0)
            return;
        List<Vector2> stops = [];
        for (int i = PuzzleBoards.Count - 2; i >= Math.Max(0, CurrentPhaseNum - 1); i--)
            stops.Add(PuzzleBoards[i].GetPosition());
        if (stops.Count == 0)
        {
            callback?.Invoke();
            return;
        }
        mMoveRoutine?.Stop();
        mMoveRoutine = Run(MoveRoutine(stops, callback));
    }

    /// <summary>Moves on to the next board. Ask <see cref="IsLastPhase"/> first: past the end nobody is called back.</summary>
    public void NextPhase(Action? callback)
    {
        if (GetPhaseBoard(CurrentPhaseNum + 1) is { } next)
        {
            CurrentPhaseNum++;
            MoveTo(next.GetPosition()).Ended(() => callback?.Invoke());
        }
        SoundManager.Instance.PlaySound(SoundManager.mReachedGoalSound);
    }

    /// <summary>Starts the same boards over from the first phase.</summary>
    public void ResetBoards()
    {
        if (PuzzleBoards.Count == 0)
            return;
        mMoveRoutine?.Stop();
        SetPosition(Vector2.Zero);
        Chances.Clear();
        for (int i = 0; i < PuzzleBoards.Count; i++)
        {
            Chances.Add(App.Rng.State);
            PuzzleBoard board = PuzzleBoards[i];
            board.CloseLevel();
            board.SetPosition(Vector2.Zero);
            board.LoadLevel(board.CurrentLevel.id);
            board.SetPosition(GetPhasePosition(i + 1));
        }
        CurrentPhaseNum = 1;
        Reposition();
    }

    public void RemoveAllBoards()
    {
        CurrentPhaseNum = 1;
        mMoveRoutine?.Stop();
        mMoveRoutine = null;
        foreach (PuzzleBoard board in PuzzleBoards)
        {
            board.CloseLevel();
            board.Node.Destroy();
        }
        PuzzleBoards.Clear();
        SetPosition(Vector2.Zero);
    }

    public PuzzleBoard? GetPhaseBoard(int phaseNum) =>
        phaseNum >= 1 && phaseNum <= PuzzleBoards.Count ? PuzzleBoards[phaseNum - 1] : null;

    public PuzzleBoard? GetCurPhaseBoard() => GetPhaseBoard(CurrentPhaseNum);
    public int GetPhaseTotalCount() => PuzzleBoards.Count;
    public bool IsLastPhase() => PuzzleBoards.Count > 0 && CurrentPhaseNum == PuzzleBoards.Count;

    /// <summary>What all phases together want collected: the first goal of each kind, bearing the total.</summary>
    public List<CollectBlockGoal> GetPhaseTotalGoalList()
    {
        List<CollectBlockGoal> totals = [];
        foreach (PuzzleBoard board in PuzzleBoards)
        {
            foreach (CollectBlockGoal goal in board.CurrentLevel.goals.OfType<CollectBlockGoal>())
            {
                if (totals.Find(other => other.collect == goal.collect) is { } total)
                {
                    total.totalCount += goal.amount;
                    continue;
                }
                if (goal is DestroyAllProliferationGoal)
                    goal.Reset();
                goal.totalCount = goal.amount;
                totals.Add(goal);
            }
        }
        return totals;
    }

    public Vector2 GetPhasePosition(int phaseNum)
    {
        float distance = mPhaseSize * Math.Max(0, phaseNum - 1);
        return mPhaseWay switch
        {
            PhaseWayType.Right => new Vector2(distance, 0),
            PhaseWayType.Left => new Vector2(-distance, 0),
            PhaseWayType.Up => new Vector2(0, distance),
            PhaseWayType.Down => new Vector2(0, -distance),
            _ => Vector2.Zero,
        };
    }

    public void SetPhaseWay(PhaseWayType phaseWay)
    {
        mPhaseWay = phaseWay;
        if (GameTableManager.Instance.SystemConf is { } conf)
            mPhaseSize = conf.puzzlePhaseDistance + conf.puzzleBlockSize * conf.puzzleMaxWidth;
    }

    public void SetPosition(Vector2 position) => Node.Position = RelativeOffset + position;

    /// <summary>Shows the last board, from where a stage's opening move begins.</summary>
    public void Reposition()
    {
        if (PuzzleBoards.Count > 0)
            SetPosition(-PuzzleBoards[^1].GetPosition());
    }

    /// <summary>Fills the board as the player left it and makes its phase the current one.</summary>
    public void LoadLevelFormCache(int levelID, int phaseNum, PuzzleBoard puzzleBoard)
    {
        if (App.Service<ResumedStage>().Level is not { } record)
        {
            puzzleBoard.LoadLevel(levelID);
            return;
        }
        CurrentPhaseNum = phaseNum;
        puzzleBoard.LoadLevelFromCache(record);
    }

    public FxPools? GetFxPools() => fxPools ??= Node.Get<FxPools>(Search.BelowWithHidden);
    public void SyncPositionFxPools(PuzzleBoard currentBoard) => GetFxPools()?.OnSyncPosition(currentBoard);

    public void SetFxPoolsPosition(Vector2 worldPosition)
    {
        if (GetFxPools() is { } pools)
            pools.Node.WorldPosition = worldPosition;
    }

    private IEnumerator<Wait> MoveRoutine(List<Vector2> stops, Action? callback)
    {
        foreach (Vector2 stop in stops)
        {
            yield return Wait.Seconds(REST_SECONDS);
            yield return Wait.For(MoveTo(stop));
        }
        mMoveRoutine = null;
        callback?.Invoke();
    }

    private Tween MoveTo(Vector2 board) =>
        Move(Node, RelativeOffset - board, MOVE_SECONDS, Space.Local).Ease(Ease.OutExpo);
}
