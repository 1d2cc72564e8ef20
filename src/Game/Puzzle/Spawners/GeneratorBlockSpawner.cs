/*
 * Counts how often each generator fires and pays the charges out as clone blocks after the board
 * has been rearranged. Loading the level maps the generators by cell, each later firing adds a
 * charge to its cell, and the next post-rearrange event spends the charges on random open colour
 * blocks. One limit for the whole spawner caps the clones; when it is reached, the mapped
 * generators are terminated. In a resumed game the charges and the number already made come back
 * from the cache.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Spawners;

/// <summary>Turns colour blocks into what the charged generators make, once the board has settled.</summary>
public sealed class GeneratorBlockSpawner(PuzzleBoard puzzleBoard) : DynamicBlockSpawner(puzzleBoard)
{
    private readonly Dictionary<int, GeneratorBlock> mGenerators = [];
    private GeneratorLevelSpawner mLevelSpawner = null!;
    private BlockData mBlockData;
    private BlockData mCloneData;

    /// <summary>How often each generator has fired since it last made something, by its cell.</summary>
    public Dictionary<int, int> AvailableGeneratorIDs { get; private set; } = [];
    public int CurrentSpawnedCount { get; private set; }

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        base.Initialize(level, spawner, index);
        mLevelSpawner = (GeneratorLevelSpawner)spawner;
        // Without both block rows no listener is registered, so the spawner neither counts nor
        // creates anything.
        if (GameTableManager.Instance.GetBlockData(mLevelSpawner.blockID) is not { } block
            || GameTableManager.Instance.GetBlockData(block.cloneBlockID) is not { } clone)
            return;
        (mBlockData, mCloneData) = (block, clone);
        Keep(CurrentBoard.GetEvent<LevelLoadedEvent>()?.AddListener(OnLevelWasLoad));
        Keep(CurrentBoard.GetEvent<GeneratorSpawn>()?.AddListener(OnSpawn));
        Keep(CurrentBoard.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelPostRearranged));
    }

    public override bool InitializeFromCache(Level level, LevelSpawner spawner, int index, SpawnerCache? cache)
    {
        if (cache is GeneratorSpawnerCache record)
        {
            CurrentSpawnedCount = record.spawnedCount;
            // Copied, because the charges are cleared after each payout and the cache record must
            // keep its own.
            AvailableGeneratorIDs = new Dictionary<int, int>(record.availableGeneratorIDs);
        }
        return base.InitializeFromCache(level, spawner, index, cache);
    }

    public override void CreateCache() => mSpawnerCache = new GeneratorSpawnerCache(this);

    public override bool IsAvailable() =>
        AvailableGeneratorIDs.Count > 0 && CurrentSpawnedCount < mLevelSpawner.maxSpawnCount && !IsGameEnd();

    private void OnLevelWasLoad(Level level)
    {
        mGenerators.Clear();
        foreach (Tile? tile in CurrentBoard.CenterLayer)
        {
            if (tile.GetAvailableTile() is GeneratorBlock generator && generator.BlockID == mLevelSpawner.blockID)
                mGenerators[generator.GetCoord()] = generator;
        }
    }

    private void OnSpawn((int blockId, int coord) fired)
    {
        // Firings of other blocks, and of generators that are gone or no longer available, earn no
        // charge.
        if (fired.blockId == mLevelSpawner.blockID && GetAvailableGenratorBlock(fired.coord) != null)
            AvailableGeneratorIDs[fired.coord] = AvailableGeneratorIDs.GetValueOrDefault(fired.coord) + 1;
    }

    private void OnLevelPostRearranged(bool isPerformMove)
    {
        if (IsAvailable())
            CreateTilesWasRearranged();
    }

    private void CreateTilesWasRearranged()
    {
        foreach (int cell in AvailableGeneratorIDs.Keys)
            GetAvailableGenratorBlock(cell)?.OnGenerate();
        foreach ((int cell, int charges) in AvailableGeneratorIDs)
        {
            if (GetAvailableGenratorBlock(cell) == null)
                continue;
            // 2 charges of 3 clones each ask for 6, but with a limit of 10 and 6 already made only
            // 4 are left, so the quota is 4.
            int quota = Math.Min(charges * mBlockData.cloneBlockCount, mLevelSpawner.maxSpawnCount - CurrentSpawnedCount);
            // Collected anew for each generator, since the one before may have turned some of
            // these blocks into clones.
            foreach (Tile tile in CollectGenerateTiles())
            {
                if (quota <= 0)
                    break;
                // A failed creation uses up no quota; the next block is tried instead.
                if (!Replace(tile))
                    continue;
                CurrentSpawnedCount++;
                quota--;
            }
        }
        // Charges that found no block, or whose generator is gone, lapse here instead of waiting
        // for the next settling.
        AvailableGeneratorIDs.Clear();
        if (CurrentSpawnedCount < mLevelSpawner.maxSpawnCount)
            return;
        foreach (GeneratorBlock generator in mGenerators.Values)
            generator.Terminate();
    }

    private bool Replace(Tile tile)
    {
        int x = tile.mX, y = tile.mY;
        // Only the clone's own layer is emptied, so this removes the colour block itself only if
        // the clone lies on the centre layer.
        CurrentBoard.GetTile(mCloneData.layer, x, y).GetAvailableTile()?.Destroy(isExplosion: false, isScore: false);
        return CurrentBoard.CreateTileFromIndex(x, y, mCloneData.index) != null;
    }

    /// <summary>Every plain colour block that lies open, shuffled.</summary>
    private List<Tile> CollectGenerateTiles()
    {
        List<Tile> tiles = [];
        foreach (Tile? candidate in CurrentBoard.CenterLayer)
        {
            if (candidate.GetAvailableTile() is ColorBlock and not ColorChangeBlock and var block
                && CurrentBoard.IsAvailableColor(block.color) && !block.IsExistUpperTile(checkLockTransformBlock: false))
                tiles.Add(block);
        }
        CurrentBoard.App.Rng.Shuffle(tiles);
        return tiles;
    }

    private GeneratorBlock? GetAvailableGenratorBlock(int tileIndex) =>
        mGenerators.GetValueOrDefault(tileIndex) is { } generator && generator.IsAvailable() ? generator : null;
}
