using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Spawners;

/// <summary>Hides a few pieces of one block among others while the board is built, and is quiet from then on.</summary>
public sealed class RandomBlockSpawner(PuzzleBoard puzzleBoard) : TileSpawner(puzzleBoard)
{
    private RandomLevelSpawner mLevelSpawner = null!;

    /// <summary>Cells that may still get a piece.</summary>
    private List<int> mRandomRanges = [];

    /// <summary>Blocks still to be placed, shuffled.</summary>
    private readonly List<int> mRandomBlocks = [];

    /// <summary>The spawners that place pieces during one build of the board.</summary>
    public static List<RandomBlockSpawner> CreateRandomBlockSpawners(Level level, PuzzleBoard puzzleBoard)
    {
        List<RandomBlockSpawner> spawners = [];
        for (int i = 0; i < level.spawners.Count; i++)
        {
            if (level.spawners[i] is not RandomLevelSpawner record)
                continue;
            RandomBlockSpawner spawner = new(puzzleBoard);
            spawner.Initialize(level, record, i + 1);
            spawners.Add(spawner);
        }
        return spawners;
    }

    /// <summary>The piece that one of the spawners puts here; none leaves the cell to the level.</summary>
    public static Tile? CreateTileFromRandomSpawner(List<RandomBlockSpawner> randomSpawners, TileLayer layer, int x, int y)
    {
        foreach (RandomBlockSpawner spawner in randomSpawners)
        {
            if (spawner.CreateRandomTileFromLevel(layer, x, y) is { } tile)
                return tile;
        }
        return null;
    }

    public override void Initialize(Level level, LevelSpawner spawner, int index)
    {
        mLevelSpawner = (RandomLevelSpawner)spawner;
        base.Initialize(level, spawner, index);
        CreateRandomBlockList();
    }

    public override bool CreateTiles() => false;
    public override bool IsAvailable() => false;

    private void CreateRandomBlockList()
    {
        mRandomBlocks.Clear();
        mRandomRanges = [.. GetGroupRanges(GetGroupID()) ?? []];
        List<int> others = mLevelSpawner.subBlockIDs;
        for (int i = 0; i < mRandomRanges.Count; i++)
        {
            int other = i - mLevelSpawner.mainBlockCount;
            if (other < 0)
                mRandomBlocks.Add(mLevelSpawner.mainBlockID);
            else if (others.Count > 0)
                mRandomBlocks.Add(others[(other + 1) % others.Count]);
        }
        CurrentBoard.App.Rng.Shuffle(mRandomBlocks);
    }

    private Tile? CreateRandomTileFromLevel(TileLayer layer, int x, int y)
    {
        int cell = x + y * mCurrentLevel!.width;
        // A block of another layer stays first in the list and waits for its turn at this cell.
        if (mRandomBlocks.Count == 0 || !mRandomRanges.Contains(cell) || mCurrentLevel.IsHole(x, y)
            || GameTableManager.Instance.GetBlockData(mRandomBlocks[0]) is not { } row || row.layer != layer
            || CurrentBoard.CurrentPuzzleGrid.GetTileInstanceObject(row.index, row.poolCount > 0) is not { } tile)
            return null;
        if (tile.IsDestroyed)
        {
            LevelTile? record = mCurrentLevel.GetTile(layer, x, y);
            tile.Create(CurrentBoard, x, y, row.index, record?.group ?? 0, record?.shield ?? 0, layer);
        }
        if (CurrentBoard.GetTilePos(x, y) is { } position)
            tile.SetPosition(position);
        mRandomBlocks.RemoveAt(0);
        mRandomRanges.Remove(cell);
        return tile;
    }
}
