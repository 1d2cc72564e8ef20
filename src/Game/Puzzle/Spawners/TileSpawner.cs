using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Spawners;

/// <summary>Where new pieces come from. Each record of the level has a spawner, which works on one group of cells.</summary>
public abstract class TileSpawner(PuzzleBoard puzzleBoard)
{
    private const int PRIORITY_WITHOUT_RECORD = 10;

    private readonly List<IDisposable> listeners = [];

    protected Level? mCurrentLevel;
    public SpawnerCache? mSpawnerCache;

    /// <summary>The spawner's number within its level.</summary>
    public int Index { get; private set; }
    public PuzzleBoard CurrentBoard { get; } = puzzleBoard;
    public LevelSpawner? CurrentLevelSpawner { get; private set; }

    /// <summary>The spawner that belongs to a record; none for a record that names no kind.</summary>
    public static TileSpawner? CreateSpawner(PuzzleBoard puzzleBoard, LevelSpawner? levelSpawner) => levelSpawner switch
    {
        ColorLevelSpawner => new ColorBlockSpawner(puzzleBoard),
        AssignmentLevelSpawner => new AssignmentSpawner(puzzleBoard),
        ClimbLevelSpawner => new ClimbBlockSpawner(puzzleBoard),
        RandomLevelSpawner => new RandomBlockSpawner(puzzleBoard),
        ProliferationLevelSpawner => new ProliferationSpawner(puzzleBoard),
        TrainRailLevelSpawner => new TrainRailSpawner(puzzleBoard),
        GeneratorLevelSpawner => new GeneratorBlockSpawner(puzzleBoard),
        _ => null,
    };

    public static List<TileSpawner>? CreateSpawnersFromLevel(Level level, PuzzleBoard puzzleBoard) =>
        CreateSpawners(level, puzzleBoard, null);

    /// <summary>The same for a stage that goes on: each spawner finds its record by group and number, or starts afresh.</summary>
    public static List<TileSpawner>? CreateSpawnersFromCache(Level level, PuzzleBoard puzzleBoard, LevelCache levelCache) =>
        CreateSpawners(level, puzzleBoard, levelCache);

    public virtual void Initialize(Level level, LevelSpawner spawner, int index)
    {
        Index = index;
        mCurrentLevel = level;
        CurrentLevelSpawner = spawner;
        if (mSpawnerCache == null)
            CreateCache();
    }

    public virtual bool InitializeFromCache(Level level, LevelSpawner spawner, int index, SpawnerCache? cache)
    {
        mSpawnerCache = cache;
        Initialize(level, spawner, cache?.index ?? index);
        return cache != null;
    }

    public virtual void CreateCache() => mSpawnerCache = new SpawnerCache(this);

    /// <summary>Lets go of the board when the level closes.</summary>
    public virtual void Destroy()
    {
        foreach (IDisposable listener in listeners)
            listener.Dispose();
        listeners.Clear();
    }

    /// <summary>Whether the board must count the cells that explosions empty.</summary>
    public virtual bool IsAccumulateEmptyTiles() => false;

    /// <summary>Makes sure that refills needn't create objects.</summary>
    public virtual ObjectPoolBase? AllocSpawnBlockPool(int blockID, int poolCount) =>
        GameTableManager.Instance.GetBlockData(blockID) is { } row
            ? CurrentBoard.GetTilePools()?.AddPool(poolCount, row.resource)
            : null;

    /// <summary>Creates pieces now; true when there was at least one.</summary>
    public abstract bool CreateTiles();

    public abstract bool IsAvailable();

    public List<int>? GetGroupRanges(int groupID) =>
        mCurrentLevel?.spawnerGroups.GetValueOrDefault(groupID) is { Count: > 0 } cells ? cells : null;

    public int GetGroupID() => CurrentLevelSpawner?.groupID ?? 0;
    public int GetPriority() => CurrentLevelSpawner?.priority ?? PRIORITY_WITHOUT_RECORD;
    public SpawnerCache? GetCache() => mSpawnerCache;

    /// <summary>Ties a subscription to the spawner.</summary>
    protected void Keep(IDisposable? listener)
    {
        if (listener != null)
            listeners.Add(listener);
    }

    /// <summary>Whether nothing more may arrive: the stage is over, or about to be won.</summary>
    protected bool IsGameEnd() => CurrentBoard.IsStageEnd() || CurrentBoard.CurrentlyAwarding();

    private static List<TileSpawner>? CreateSpawners(Level level, PuzzleBoard puzzleBoard, LevelCache? levelCache)
    {
        if (level.spawners.Count == 0)
            return null;
        List<TileSpawner> spawners = [];
        foreach (LevelSpawner record in level.spawners)
        {
            if (CreateSpawner(puzzleBoard, record) is not { } spawner)
                continue;
            int index = spawners.Count;
            if (levelCache == null)
                spawner.Initialize(level, record, index);
            else
                spawner.InitializeFromCache(level, record, index, levelCache.GetSpawner(record.groupID, index));
            spawners.Add(spawner);
        }
        return spawners;
    }
}
