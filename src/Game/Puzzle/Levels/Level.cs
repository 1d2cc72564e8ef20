using Game.Puzzle.Goals;

namespace Game.Puzzle.Levels;

/// <summary>The board of one phase as it was designed. Cells are counted row by row from the top left.</summary>
public sealed partial class Level
{
    /// <summary>The order in which a cell is searched from above.</summary>
    private static readonly TileLayer[] TopDown = [TileLayer.Upper, TileLayer.Center, TileLayer.Lower, TileLayer.Lowest];

    public int id;
    public string version = "0.0.1";
    public int width;
    public int height;
    public bool tileRegen = true;
    public bool existGeneratorBlock;

    /// <summary>Goal posts are shown. The grid sets it too when it meets something that must fall to one.</summary>
    public bool existGoalCollectBlock;
    public bool existProliferationBlock;

    /// <summary>One entry for each cell; lists may be short, and empty cells hold nothing.</summary>
    public Dictionary<TileLayer, List<LevelTile?>> tileLayers = [];

    /// <summary>The cells into which each group of spawners drops.</summary>
    public Dictionary<int, List<int>> spawnerGroups = [];
    public Dictionary<int, List<int>> trainRailGroups = [];
    public List<Goal> goals = [];
    public List<BlockColor> availableColors = [];

    /// <summary>Weights of the colours.</summary>
    public Dictionary<BlockColor, int> availableProbs = [];
    public List<LevelSpawner> spawners = [];

    /// <summary>Cells with a goal post; when empty, the whole bottom row has them.</summary>
    public List<int> goalposts = [];

    /// <summary>The cell's index, -1 outside the board.</summary>
    public int GetCoord(int x, int y) => IsInside(x, y) ? x + y * width : -1;

    public (int x, int y)? GetCoordToXY(int coord) =>
        coord >= 0 && coord < GetTileCount() ? (coord % width, coord / width) : null;

    public int GetTileCount() => width * height;

    public List<LevelTile?>? GetTileLayer(TileLayer layer) => tileLayers.GetValueOrDefault(layer);

    public LevelTile? GetTile(TileLayer layer, int index) =>
        GetTileLayer(layer) is { } tiles && index >= 0 && index < tiles.Count ? tiles[index] : null;

    public LevelTile? GetTile(TileLayer layer, int x, int y) => GetTile(layer, GetCoord(x, y));

    public LevelTile? GetTopLayerTile(int index)
    {
        foreach (TileLayer layer in TopDown)
        {
            if (GetTile(layer, index) is { } tile)
                return tile;
        }
        return null;
    }

    public bool IsInOfRange(int index) =>
        GetTileLayer(TileLayer.Center) is { } center && index >= 0 && index < center.Count;

    public bool IsHole(int index) => GetTile(TileLayer.Center, index) is { index: 0 };

    public bool IsHole(int x, int y) => !IsInside(x, y) || IsHole(x + y * width);

    public bool IsEmpty(TileLayer layer, int index) => GetTile(layer, index) == null;

    public bool IsGroup(int index)
    {
        if (IsHole(index))
            return false;
        foreach (TileLayer layer in tileLayers.Keys)
        {
            if (GetTile(layer, index) is { group: > 0 })
                return true;
        }
        return false;
    }

    public bool IsSpawner(int index)
    {
        if (IsHole(index))
            return false;
        foreach (List<int> cells in spawnerGroups.Values)
        {
            if (cells.Contains(index))
                return true;
        }
        return false;
    }

    public bool IsColorSpawner(int index)
    {
        if (IsHole(index))
            return false;
        foreach (var (group, cells) in spawnerGroups)
        {
            if (cells.Contains(index) && GetSpawnerFromGroup(group) != null)
                return true;
        }
        return false;
    }

    /// <summary>The group's spawner of colour pieces. Other kinds aren't asked for.</summary>
    public LevelSpawner? GetSpawnerFromGroup(int groupID)
    {
        // No lambda: every falling piece asks this.
        foreach (LevelSpawner spawner in spawners)
        {
            if (spawner.groupID == groupID && spawner is ColorLevelSpawner)
                return spawner;
        }
        return null;
    }

    public List<int>? GetTileSpawnerGroups(int index)
    {
        if (IsHole(index))
            return null;
        List<int> groups = [];
        foreach (var (group, cells) in spawnerGroups)
        {
            if (cells.Contains(index))
                groups.Add(group);
        }
        return groups;
    }

    public bool IsGoalpost(int index) => !IsHole(index) && goalposts.Contains(index);

    public List<int>? GetRailGroup(int group) => trainRailGroups.GetValueOrDefault(group);

    public bool IsAvailableColor(BlockColor color) => availableColors.Contains(color);

    /// <summary>The block ids of the level's colours.</summary>
    public List<int> GetAvailableColorIndies()
    {
        List<int> blocks = [];
        foreach (BlockColor color in availableColors)
        {
            if (GameTableManager.Instance.GetBlockIndexByColor(color) is { } block)
                blocks.AddIfNotContains(block);
        }
        return blocks;
    }

    /// <summary>The topmost row of a column that isn't a hole, -1 when there is none.</summary>
    public int GetFirstColumn(int x)
    {
        for (int y = 0; y < height; y++)
        {
            if (!IsHole(x, y))
                return y;
        }
        return -1;
    }

    /// <summary>
    /// The columns (x to y, without y) and rows (z to w, without w) that one rectangle of an explode range covers.
    /// </summary>
    public Vector4 GetGridCoordinate(Vector4 coordinate, int x, int y)
    {
        var (minX, maxX) = Span(x, (int)coordinate.X, (int)coordinate.Y, width);
        var (minY, maxY) = Span(y, (int)coordinate.Z, (int)coordinate.W, height);
        return new Vector4(minX, maxX, minY, maxY);
    }

    /// <summary>The cells that a blast reaches from a cell. Those that are named one by one may lie outside the board.</summary>
    public IEnumerable<(int x, int y)> GetRange(BlockExplodeRangeData range, int x, int y)
    {
        foreach (Vector4 rectangle in range.coordinate1 ?? [])
        {
            Vector4 span = GetGridCoordinate(rectangle, x, y);
            for (int column = (int)span.X; column < span.Y; column++)
            {
                for (int row = (int)span.Z; row < span.W; row++)
                    yield return (column, row);
            }
        }
        foreach (Vector2 offset in range.coordinate2 ?? [])
            yield return (x + (int)offset.X, y + (int)offset.Y);
    }

    /// <summary>Whether a picture to collect lies under the cell.</summary>
    public bool IsCollectInRange(int index)
    {
        if (IsHole(index) || GetTileLayer(TileLayer.Lowest) is not { } lowest || index < 0 || index >= lowest.Count)
            return false;
        foreach (LevelTile? tile in lowest)
        {
            if (tile is CollectTile collect && collect.IsCollectInRange(index, this))
                return true;
        }
        return false;
    }

    public void Reset()
    {
        foreach (Goal goal in goals)
            goal.Reset();
    }

    /// <summary>Lets every goal count all variants of its block.</summary>
    public void CheckGoalsBaseId()
    {
        foreach (CollectBlockGoal goal in goals.OfType<CollectBlockGoal>())
            goal.isBase = true;
    }

    private bool IsInside(int x, int y) => x >= 0 && x < width && y >= 0 && y < height;

    // A reach of 1 is the centre alone; below 0 it is everything.
    private static (int min, int max) Span(int at, int offset, int reach, int size)
    {
        if (reach < 0)
            return (0, size);
        int centre = Math.Clamp(at + offset, 0, size);
        return (Math.Clamp(centre - reach + 1, 0, size), Math.Clamp(centre + reach, 0, size));
    }
}
