using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Board;

// Making single tiles.
public sealed partial class PuzzleTileGrid
{
    private readonly List<BlockColor> eligible = [];

    /// <summary>An unused tile of a block: from its pool, if it may and has one, else a new one.</summary>
    public Tile? GetTileInstanceObject(int index, bool usePool) =>
        (usePool ? tilePools.GetPoolOrInstanceObject(index) : tilePools.GetInstanceObject(index))?.Get<Tile>();

    /// <summary>The tile that the level's record asks for, standing at its place but not yet in its slot.</summary>
    /// <exception cref="InvalidDataException">The content lacks that block. Without it the stage may have no way to be won.</exception>
    public Tile? CreateTileFromLevel(TileLayer layer, int x, int y)
    {
        if (currentLevel?.GetTile(layer, x, y) is not { } record || GetTileLayer(layer) == null)
            return null;
        if (record.IsHole() || record.IsDynamic())
            return null;
        Tile tile = MakeFromRecord(record, x, y) ?? throw new InvalidDataException(
            $"levels/{currentLevel.id}.json: block {record.index} at {x},{y} ({layer}) can't be made");
        if (!tile.HasFlag(TileFlags.Spawned))
            tile.Create(CurrentBoard, x, y, record.index, record.group, record.shield, layer);
        tile.SetPosition(GetTilePos(x, y)!.Value);
        return tile;
    }

    public Tile? CreateTileFromLevelCache(LevelCache levelCache, TileLayer layer, int x, int y, Vector2 position)
    {
        if (!levelCache.tiles.TryGetValue(layer, out Dictionary<int, TileCache>? records)
            || !records.TryGetValue(currentLevel!.GetCoord(x, y), out TileCache? record)
            || GameTableManager.Instance.GetBlockData(record.index) is not { } row
            || GetTileInstanceObject(record.index, row.poolCount > 0) is not { } tile)
            return null;
        tile.CreateFromCache(CurrentBoard, record);
        tile.SetPosition(position);
        if (tile.IsGroupTile)
        {
            AddGroupTileMember(tile);
            if (tile.IsDestuctable() && row.transitionStep > 0 && tile.IsFinalTransition())
                RemoveGroupTileMember(tile);
        }
        if (tile.GetBlockSubType() == BlockSubType.GoalCollect)
            currentLevel.existGoalCollectBlock = true;
        return tile;
    }

    /// <summary>A colour block that completes no match with the tiles to its left and above. Its place is the caller's business.</summary>
    public Tile? CreateRandomColorTileFromLevel(int x, int y, int group, int shield)
    {
        BlockColor color = DrawColor(x, y, isEligible: true);
        return GameTableManager.Instance.GetBlockDataByColor(color) is { } row
            ? CreateCenterTile(x, y, row.index, group, shield, row.poolCount > 0)
            : null;
    }

    public Tile? CreateRandomColorTile(int x, int y, int group, int shield, bool usePool, bool eligible) =>
        CreateTileFromColor(x, y, DrawColor(x, y, eligible), group, shield, usePool);

    public Tile? CreateTileFromColor(int x, int y, BlockColor color, int group, int shield, bool usedPool) =>
        GameTableManager.Instance.GetBlockIndexByColor(color) is { } index
            ? CreateCenterTile(x, y, index, group, shield, usedPool)
            : null;

    /// <summary>
    /// Puts a block into its cell at once. What stood there in the same layer goes without a chain reaction, unless the
    /// stage couldn't be won without it.
    /// </summary>
    public Tile? CreateTileFromIndex(int x, int y, int index, int group, bool usePool, bool playSpawn)
    {
        if (GetTilePos(x, y) is not { } position
            || GameTableManager.Instance.GetBlockData(index) is not { } row)
            return null;
        Tile? occupant = GetTile(row.layer, x, y);
        if (occupant.GetAvailableTile() is { IsIrreplaceable: true } || GetTileInstanceObject(index, usePool) is not { } tile)
            return null;
        if (occupant != null)
            CurrentBoard.DestroyTileNonRecursive(occupant, isScore: false, isShowFx: false);
        tile.Create(CurrentBoard, x, y, index, group, shield: 0, row.layer);
        tile.SetPosition(position);
        AddGroupTileMember(tile);
        SetTile(row.layer, tile, x, y, coordinate: true);
        if (playSpawn)
            tile.PlaySpawn(isShowFX: true, isPlayAnim: true);
        return tile;
    }

    /// <summary>Takes out the colours that would complete a line or square; true when some are left.</summary>
    public bool GetEligibleRandomColor(int x, int y, List<BlockColor> eligibleTiles)
    {
        Tile? left = GetTile(TileLayer.Center, x - 1, y);
        Tile? above = GetTile(TileLayer.Center, x, y - 1);
        if (left.IsEqualBlockColor(GetTile(TileLayer.Center, x - 2, y)))
            eligibleTiles.Remove(left.GetBlockColor());
        if (above.IsEqualBlockColor(GetTile(TileLayer.Center, x, y - 2)))
            eligibleTiles.Remove(above.GetBlockColor());
        Tile? corner = GetTile(TileLayer.Center, x - 1, y - 1);
        if (corner.IsEqualBlockColor(left) && corner.IsEqualBlockColor(above))
            eligibleTiles.Remove(corner.GetBlockColor());
        return eligibleTiles.Count > 0;
    }

    /// <summary>An effect of the board. Its sound and lifetime are the caller's choice.</summary>
    public Node? GetFxInstanceObject(int index, Vector2? position)
    {
        EffectManager effects = EffectManager.Instance;
        Node? effect = effects.GetPool(index) is { } pool
            ? pool.GetObject()
            : effects.CreateInstance(index, effects.mFxPools.Live?.Node);
        if (effect != null && position is { } place)
            effect.Position = place;
        return effect;
    }

    private Tile? MakeFromRecord(LevelTile record, int x, int y)
    {
        if (record.IsRandomTileColor())
            return CreateRandomColorTileFromLevel(x, y, record.group, record.shield);
        if (record is ColorTile color)
        {
            return GameTableManager.Instance.GetBlockDataByColor(color.color) is { } row
                ? GetTileInstanceObject(record.index, row.poolCount > 0)
                : null;
        }
        return GetTileInstanceObject(record.index, usePool: false);
    }

    private Tile? CreateCenterTile(int x, int y, int index, int group, int shield, bool usePool)
    {
        Tile? tile = GetTileInstanceObject(index, usePool);
        tile?.Create(CurrentBoard, x, y, index, group, shield, TileLayer.Center);
        return tile;
    }

    private BlockColor DrawColor(int x, int y, bool isEligible)
    {
        List<BlockColor> available = currentLevel!.availableColors;
        eligible.Clear();
        eligible.AddRange(available);
        if (isEligible && !GetEligibleRandomColor(x, y, eligible))
            eligible.AddRange(available);
        return eligible.Count > 0 ? eligible[App.Rng.Int(eligible.Count)] : BlockColor.Blue;
    }
}
