/*
 * Drops one set block into free cells of its group until the phase's quota or the limit of pieces
 * present is reached. Initialize prepares the collector, the pool, the cell list and, if the level
 * wants them, the signs; CreateTiles then shuffles the cells and fills them while IsAvailable
 * holds. Both running counts go into the record made by CreateCache and come back through
 * InitializeFromCache.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Collectors;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Spawners;

/// <summary>Drops one kind of piece among the others: few at a time, and only so many in a phase.</summary>
public sealed class AssignmentSpawner(PuzzleBoard puzzleBoard) : DynamicBlockSpawner(puzzleBoard)
{
    private const string spawnerIconResName = "puzzle_spawner_icon";

    /// <summary>How far the sign hangs above its cell, in cells.</summary>
    private const float ICON_RISE = 0.82f;

    /// <summary>The signs by their cell.</summary>
    private readonly Dictionary<int, TileSpawnerIcon> mSpawnerIconObjects = [];

    private List<int> mCurrentGroupRanges = [];
    private EqualBlockCollector mBlockCollector = null!;
    private AssignmentLevelSpawner mLevelSpawner = null!;

    /// <summary>Pieces dropped in this phase.</summary>
    public int CurrentSpawnedCount { get; private set; }
    public int CurrentAccumulateCount { get; private set; }

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        base.Initialize(level, spawner, index);
        mLevelSpawner = (AssignmentLevelSpawner)spawner;
        mBlockCollector = new EqualBlockCollector(CurrentBoard, mLevelSpawner.blockID, isBaseID: false);
        // Half the limit, rounded down: a limit of 5 asks for 2 pieces, a limit of 1 for none.
        AllocSpawnBlockPool(mLevelSpawner.blockID, mLevelSpawner.activityLimitCount / 2);
        // A copy, because CreateTiles sorts and shuffles it in place; a missing group gives an
        // empty list and so no drops.
        mCurrentGroupRanges = [.. GetGroupRanges(GetGroupID()) ?? []];
        if (mLevelSpawner.showIcon)
            CreateIconObjects(mCurrentGroupRanges);
    }

    public override bool InitializeFromCache(Level level, LevelSpawner spawner, int index, SpawnerCache? cache)
    {
        // A record of another kind, or none, leaves both counts as they are.
        if (cache is AssignementSpawnerCache record)
        {
            CurrentSpawnedCount = record.spawnedCount;
            CurrentAccumulateCount = record.accumulateCount;
        }
        return base.InitializeFromCache(level, spawner, index, cache);
    }

    public override void CreateCache() => mSpawnerCache = new AssignementSpawnerCache(this);

    public override void Destroy()
    {
        foreach (TileSpawnerIcon icon in mSpawnerIconObjects.Values)
        {
            icon.Destroy();
            icon.Node.ReturnOrDestroy();
        }
        // Emptied so that no later drop makes a returned sign nod.
        mSpawnerIconObjects.Clear();
    }

    public override bool IsAccumulateEmptyTiles() => true;

    /// <summary>
    /// The first test covers the whole phase, the second what the collector finds now: with a quota
    /// of 10 and a limit of 3, 7 dropped and 2 found allow one more.
    /// </summary>
    public override bool IsAvailable() =>
        CurrentSpawnedCount < mLevelSpawner.maxSpawnCount && CollectBlockCount() < mLevelSpawner.activityLimitCount;

    public override bool CreateTiles()
    {
        bool created = false;
        // Always from the same order, or a stage that goes on another day would differ.
        mCurrentGroupRanges.Sort();
        CurrentBoard.App.Rng.Shuffle(mCurrentGroupRanges);
        foreach (int cell in mCurrentGroupRanges)
        {
            // Asked again for each cell, since each drop uses up some of the quota.
            if (!IsAvailable())
                break;
            // Cells are numbered row by row: at width 9, cell 21 is x 3, y 2.
            int x = cell % mCurrentLevel!.width, y = cell / mCurrentLevel.width;
            // The piece is made last, so a cell that is taken or has no position creates nothing.
            if (!IsFreeCell(x, y) || CurrentBoard.GetTilePos(x, y) is not { } position
                || CurrentBoard.CreateTileFromIndex(x, y, mLevelSpawner.blockID, playSpawn: false) is not { } tile)
                continue;
            DropIn(tile, x, y, position);
            mSpawnerIconObjects.GetValueOrDefault(cell)?.Nod();
            CurrentSpawnedCount++;
            // Grows by chargingNumber and not by one: three drops at 5 add 15.
            CurrentAccumulateCount += mLevelSpawner.chargingNumber;
            created = true;
        }
        return created;
    }

    public int CollectBlockCount() => mBlockCollector.Collect(completed: false).Count;

    /// <summary>Shows above each cell what will drop there.</summary>
    public void CreateIconObjects(List<int> groupRanges)
    {
        // Without a pool there are no signs, yet pieces still drop, as CreateTiles skips the nod
        // for a cell without one.
        if (CurrentBoard.GetTilePools()?.AddPool(groupRanges.Count, spawnerIconResName) is not { } pool)
            return;
        // A repeated cell would overwrite its first sign in the map, and Destroy would then miss
        // that one.
        foreach (int cell in groupRanges.Distinct())
        {
            int x = cell % mCurrentLevel!.width, y = cell / mCurrentLevel.width;
            if (mCurrentLevel.IsHole(x, y) || CurrentBoard.GetTilePos(x, y) is not { } position || pool.GetObject() is not { } icon)
                continue;
            icon.Name = $"{spawnerIconResName} ({x} {y})";
            icon.WorldPosition = position + new Vector2(0, ICON_RISE * CurrentBoard.GetTileSize());
            mSpawnerIconObjects[cell] = icon.GetOrAddComponent<TileSpawnerIcon>();
            mSpawnerIconObjects[cell].Initialize(this, mLevelSpawner.blockID);
        }
    }
}
