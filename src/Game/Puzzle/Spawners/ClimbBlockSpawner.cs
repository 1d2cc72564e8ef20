using Game.Puzzle.Board;
using Game.Puzzle.Collectors;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Spawners;

/// <summary>Sends climbers up the board from below, one wave after the other.</summary>
public sealed class ClimbBlockSpawner(PuzzleBoard puzzleBoard) : DynamicBlockSpawner(puzzleBoard)
{
    private const string hookIconResName = "puzzle_nubbet_hook_Icon";

    /// <summary>How far below its cell a climber comes into sight, in cells.</summary>
    private const int START_BELOW = 2;

    private ClimbLevelSpawner mLevelSpawner = null!;
    private EqualBlockCollector mBlockCollector = null!;
    private bool isRestored;

    /// <summary>The board's move when the last wave came, or went.</summary>
    public int mLastSpawnTurnNumber { get; private set; }

    /// <summary>The climbers of the present wave.</summary>
    public List<ClimbHeadBlock> ClimbBlocks { get; } = [];

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        base.Initialize(level, spawner, index);
        mLevelSpawner = (ClimbLevelSpawner)spawner;
        mBlockCollector = new EqualBlockCollector(CurrentBoard, mLevelSpawner.blockID, isBaseID: false);
        AllocSpawnBlockPool(mLevelSpawner.blockID, mLevelSpawner.activityLimitCount);
        if (mLevelSpawner.isStarted)
            Keep(CurrentBoard.GetEvent<LevelLoadedEvent>()?.AddListener(OnLevelWasLoad));
        Keep(CurrentBoard.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelPostRearranged));
    }

    public override bool InitializeFromCache(Level level, LevelSpawner spawner, int index, SpawnerCache? cache)
    {
        // Read before the spawner fills the record anew.
        int[] cells = cache is ClimbSpawnerCache record ? [.. record.climbTiles] : [];
        mLastSpawnTurnNumber = (cache as ClimbSpawnerCache)?.lastSpawnTurnNumber ?? 0;
        isRestored = base.InitializeFromCache(level, spawner, index, cache);
        foreach (int cell in cells)
        {
            if (CurrentBoard.GetTile(TileLayer.Upper, cell % level.width, cell / level.width) is not ClimbHeadBlock head)
                continue;
            ClimbBlocks.Add(head);
            head.SetBlockSpawnerFromCache(this);
        }
        return isRestored;
    }

    public override void CreateCache() => mSpawnerCache = new ClimbSpawnerCache(this);

    public override void Destroy()
    {
        base.Destroy();
        ClimbBlocks.Clear();
    }

    public override ObjectPoolBase? AllocSpawnBlockPool(int blockID, int poolCount)
    {
        if (GameTableManager.Instance.GetBlockData(blockID) is not { } head)
            return null;
        CurrentBoard.GetTilePools()?.AddPool(poolCount, hookIconResName);
        base.AllocSpawnBlockPool(head.refID, poolCount * mCurrentLevel!.height);
        return base.AllocSpawnBlockPool(blockID, poolCount);
    }

    public override bool IsAvailable() => ClimbBlocks.Count == 0
        && CurrentBoard.CurrentTurnAccumulNumber - mLastSpawnTurnNumber >= mLevelSpawner.spawnTurnCount
        && HasRoomForMore() && !IsGameEnd();

    public Node? GetHookObject() => CurrentBoard.GetTilePools()?.GetPoolOrAddObject(hookIconResName);

    /// <summary>A climber is gone. After the last of a wave the pause before the next one begins.</summary>
    public void OnBlockDestory(ClimbHeadBlock climbBlock)
    {
        if (ClimbBlocks.Remove(climbBlock) && ClimbBlocks.Count == 0)
            mLastSpawnTurnNumber = CurrentBoard.CurrentTurnAccumulNumber;
    }

    /// <summary>A climber has reached its next cell; after the last of the wave the pieces may fall.</summary>
    public void ApplyGravityWaitAsync(ClimbHeadBlock headBlock)
    {
        if (ClimbBlocks.Count > 0 && ClimbBlocks[^1] == headBlock)
            CurrentBoard.StartApplyGravityWaitAsync();
    }

    private bool HasRoomForMore() => mBlockCollector.Collect(completed: false).Count < mLevelSpawner.activityLimitCount;

    private void OnLevelWasLoad(Level level)
    {
        // A stored stage has its climbers, or had none for a reason: it was won, or the next wave comes with a move.
        if (!isRestored && ClimbBlocks.Count == 0)
            CreateTilesWasRearranged();
    }

    private void OnLevelPostRearranged(bool isPerformMove)
    {
        if (isPerformMove && IsAvailable() && CreateTilesWasRearranged())
            mLastSpawnTurnNumber = CurrentBoard.CurrentTurnAccumulNumber;
    }

    /// <summary>Starts a wave. True when it found any column to look at.</summary>
    private bool CreateTilesWasRearranged()
    {
        if (GetGroupRanges(GetGroupID()) is not { } range)
            return false;
        List<int> cells = [.. range];
        CurrentBoard.App.Rng.Shuffle(cells);
        bool isStarted = false;
        int placed = 0;
        foreach (int cell in cells)
        {
            if (placed >= mLevelSpawner.spawnTileCount || !HasRoomForMore())
                break;
            isStarted = true;
            if (CreateClimber(cell % mCurrentLevel!.width))
                placed++;
        }
        return isStarted;
    }

    private bool CreateClimber(int x)
    {
        List<int> rows = GetSpawnableTileColumn(x);
        if (rows.Count < 2 || CurrentBoard.GetTilePos(x, rows[0]) is not { } position
            || CurrentBoard.CreateTileFromIndex(x, rows[0], mLevelSpawner.blockID, playSpawn: false) is not ClimbHeadBlock head)
            return false;
        head.SetPosition(position - new Vector2(0, START_BELOW * CurrentBoard.GetTileSize()));
        ClimbBlocks.Add(head);
        head.SetBlockSpawner(this);
        head.CreateHookAndTailTiles(rows[1..]);
        head.MoveTileToCreatePosition(position);
        return true;
    }

    /// <summary>The rows of a column from the bottom up; none when something bars the way.</summary>
    private List<int> GetSpawnableTileColumn(int x)
    {
        Level level = mCurrentLevel!;
        List<int> rows = [];
        int top = level.GetFirstColumn(x);
        for (int y = level.height - 1; y >= top && top >= 0; y--)
        {
            if (level.IsHole(x, y))
            {
                if (rows.Count > 0)
                    return [];
            }
            else if (CurrentBoard.GetTile(TileLayer.Upper, x, y).GetAvailableTile() != null
                || CurrentBoard.GetCenterAvailableTile(x, y)?.IsHoleLike() == true)
            {
                return [];
            }
            else
            {
                rows.Add(y);
            }
        }
        return rows;
    }
}
