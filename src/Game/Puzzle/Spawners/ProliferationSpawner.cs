/*
 * Grows a plant over neighbouring cells after the player's moves and keeps the goal of destroying
 * it up to date. Each end of a rearrangement leads to OnLevelWasRearranged, which counts a new
 * move once and calls CreateTiles; the choice of cells there also decides whether the plant is
 * gone, was cut, or may spread. That decision compares with BeforeCollectedCount, so a counted
 * move refreshes the value only afterwards. The goal is looked up when a board phase starts, and
 * until then goal updates do nothing.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Collectors;
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Spawners;

/// <summary>Lets a plant spread every few moves, unless the player has just cut some of it.</summary>
public sealed class ProliferationSpawner(PuzzleBoard puzzleBoard) : TileSpawner(puzzleBoard)
{
    /// <summary>The stage's limit at the last counted move: a move counts once, however often the board settles.</summary>
    public int SpawnTurnCount { get; private set; }

    /// <summary>Moves since the plant last spread.</summary>
    public int CumulativeTurnCount { get; private set; }

    /// <summary>How much of the plant there was after the last counted move.</summary>
    public int BeforeCollectedCount { get; private set; }

    private int mProlifableCyclicTurn = 1;
    private bool mIsLoadFromCache;
    private TileLayer mCollectLayer = TileLayer.Center;
    private EqualBlockCollector? mProlifeBlockCollector;
    private DestroyAllProliferationGoal? mDestroyAllProlifeGoal;
    private ProliferationLevelSpawner mLevelSpawner = null!;

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        base.Initialize(level, spawner, index);
        mLevelSpawner = (ProliferationLevelSpawner)spawner;
        // Without a block row the collector stays null and no listener is added, so IsAvailable
        // stays false.
        if (GameTableManager.Instance.GetBlockData(mLevelSpawner.blockID) is not { } row)
            return;
        mCollectLayer = row.layer;
        mProlifableCyclicTurn = Math.Max(1, row.intervalTurn);
        AllocSpawnBlockPool(row.index, level.GetTileCount() / 4);
        mProlifeBlockCollector = new EqualBlockCollector(CurrentBoard, row.index, isBaseID: false);
        BeforeCollectedCount = mProlifeBlockCollector.Collect(completed: false).Count;
        Keep(CurrentBoard.GetEvent<LevelRearrangeEndEvent>()?.AddListener(OnLevelWasRearranged));
        Keep(CurrentBoard.GetEvent<BoardPhaseStarted>()?.AddListener(OnBoardPhaseStarted));
    }

    public override bool InitializeFromCache(Level level, LevelSpawner spawner, int index, SpawnerCache? cache)
    {
        mIsLoadFromCache = base.InitializeFromCache(level, spawner, index, cache);
        // Must follow the base call: that runs Initialize, which sets BeforeCollectedCount from
        // the present board and would overwrite the saved value.
        if (cache is ProliferationSpawnerCache plant)
            (SpawnTurnCount, CumulativeTurnCount, BeforeCollectedCount) = (plant.spawnTurn, plant.cumulativeTurn, plant.collectedCount);
        return mIsLoadFromCache;
    }

    public override void CreateCache() => mSpawnerCache = new ProliferationSpawnerCache(this);

    public override bool IsAvailable() => !CurrentBoard.CurrentlyAwarding() && mProlifeBlockCollector is { CollectCount: > 0 };

    public override bool CreateTiles()
    {
        List<int> chosen = ChooseCells();
        foreach (int cell in chosen)
        {
            int x = cell % mCurrentLevel!.width, y = cell / mCurrentLevel.width;
            CurrentBoard.GetTile(mCollectLayer, x, y).GetAvailableTile()?.Destroy(isExplosion: false, isScore: false);
            CurrentBoard.CreateTileFromIndex(x, y, mLevelSpawner.blockID);
        }
        if (chosen.Count > 0)
            UpdateGoalScore(mProlifeBlockCollector!.Collect(completed: false).Count);
        return chosen.Count > 0;
    }

    private void OnLevelWasRearranged(bool isPerformMove)
    {
        if (!IsAvailable())
            return;
        // Settling without a move, or again within a move already counted, must not age the plant;
        // it can only finish the goal.
        if (!isPerformMove || CurrentBoard.CurrentTurnCount() == SpawnTurnCount)
        {
            CheckGoalComplete();
            return;
        }
        SpawnTurnCount = CurrentBoard.CurrentTurnCount();
        CumulativeTurnCount++;
        // Has to run before the recount below. With 6 before and 4 now the plant was cut and
        // rests; 4 then becomes the base, so an uncut next move may let it spread.
        CreateTiles();
        BeforeCollectedCount = mProlifeBlockCollector!.Collect(completed: false).Count;
    }

    private void OnBoardPhaseStarted(int phaseNum)
    {
        mDestroyAllProlifeGoal = GetDestroyAllProlifeGoal();
        // A resumed stage may start with the plant already gone, and the goal is then completed at
        // once.
        if (mIsLoadFromCache)
            CheckGoalComplete();
    }

    /// <summary>Free cells before those with pieces, and among equals by chance.</summary>
    private List<int> ChooseCells()
    {
        List<int> chosen = [];
        // The numeric order of BlockType ranks the groups, so renumbering that enum changes where
        // the plant goes first.
        foreach ((_, List<int> cells) in GetCollectProlifeBlocks().OrderBy(group => group.Key))
        {
            CurrentBoard.App.Rng.Shuffle(cells);
            // Except drops cells that are already chosen. With a limit of 3 and 2 cells from the
            // first group, the next group supplies 1; once the limit is reached, Take yields
            // nothing.
            chosen.AddRange(cells.Except(chosen).Take(mLevelSpawner.proliferationCount - chosen.Count).ToArray());
        }
        return chosen;
    }

    /// <summary>The cells into which the plant can spread now, by what stands there.</summary>
    private Dictionary<BlockType, List<int>> GetCollectProlifeBlocks()
    {
        Dictionary<BlockType, List<int>> candidates = [];
        List<Tile> blocks = mProlifeBlockCollector!.Collect(completed: false);
        // A cut only delays growth, as the turn count runs on. With an interval of 3 and a cut on
        // the third move, the plant can spread on the fourth if that leaves it whole.
        if (blocks.Count == 0)
            UpdateGoalComplete();
        else if (blocks.Count < BeforeCollectedCount)
            UpdateGoalScore(blocks.Count);
        else if (CumulativeTurnCount >= mProlifableCyclicTurn)
        {
            // Reset even when no cell turns out to be open, so the next try waits a full interval.
            CumulativeTurnCount = 0;
            ILookup<bool, Tile> watered = blocks.ToLookup(IsBelowDispensor);
            Survey(watered[false], candidates);
            // What a can keeps wet spreads last.
            if (candidates.Count == 0)
                Survey(watered[true], candidates);
        }
        return candidates;
    }

    private static void Survey(IEnumerable<Tile> blocks, Dictionary<BlockType, List<int>> candidates)
    {
        foreach (ProliferationBlock block in blocks.OfType<ProliferationBlock>())
            block.ProliferationNeighborTiles(candidates);
    }

    private static bool IsBelowDispensor(Tile block) =>
        block.GetExistUpperTile(isHigher: false, checkLockTransformBlock: false)?.GetBlockSubType() == BlockSubType.Dispensor;

    private void CheckGoalComplete()
    {
        if (mProlifeBlockCollector!.Collect(completed: false).Count == 0)
            UpdateGoalComplete();
    }

    private void UpdateGoalComplete()
    {
        if (mDestroyAllProlifeGoal is not { completed: false } goal)
            return;
        // Set before ShowLeft, which has the board update its goals and so must find this one
        // completed.
        goal.completed = goal.destroyedAllBlocks = true;
        ShowLeft(goal, 0);
    }

    private void UpdateGoalScore(int collectCount)
    {
        if (mDestroyAllProlifeGoal is { completed: false } goal)
            ShowLeft(goal, collectCount);
    }

    private void ShowLeft(DestroyAllProliferationGoal goal, int count)
    {
        CurrentBoard.CurrentPuzzleScreen()?.GetGoalElement(goal.collect)?.SetCollectAmount(count);
        CurrentBoard.UpdateGoals();
    }

    /// <summary>
    /// Null when the stage has no such goal; the plant still spreads, and the goal updates are
    /// skipped.
    /// </summary>
    private DestroyAllProliferationGoal? GetDestroyAllProlifeGoal() =>
        CurrentBoard.CurrentGameState?.TryGoalCollectable(mLevelSpawner.blockID, mLevelSpawner.blockID, out CollectBlockGoal? goal) == true
            ? goal as DestroyAllProliferationGoal : null;
}
