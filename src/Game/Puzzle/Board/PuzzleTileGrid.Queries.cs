using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// What stands in a cell, seen from above, and what lies between cells.
public sealed partial class PuzzleTileGrid
{
    /// <summary>The available tiles of a cell from the top down; none for a hole.</summary>
    public List<Tile>? GetAllLayerTiles(int x, int y)
    {
        if (currentLevel == null || currentLevel.IsHole(x, y))
            return null;
        List<Tile> tiles = [];
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            if (GetTile(layer, x, y).GetAvailableTile() is { } tile)
                tiles.Add(tile);
        }
        return tiles;
    }

    public Tile? GetTopLayerTile(int x, int y)
    {
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            if (GetTile(layer, x, y).GetAvailableTile() is { } tile)
                return tile;
        }
        return null;
    }

    /// <summary>The tile that the touch of a booster chooses.</summary>
    public Tile? GetTopLayerTileForBooster(int x, int y) =>
        GetTopmostUnderOpenCover(x, y) is { IsBoosterTarget: true } tile ? tile : null;

    /// <summary>The tile that a match of this colour in the same cell hits.</summary>
    public Tile? GetOverlapExplodeTile(BlockColor color, int x, int y)
    {
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            if (GetTile(layer, x, y).GetAvailableTile() is { } tile && tile.IsOverlapExplode(color))
                return tile;
        }
        return null;
    }

    /// <summary>The tile that a match of this colour in a neighbouring cell hits.</summary>
    public Tile? GetMatchExplodeTile(BlockColor color, int x, int y)
    {
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            if (GetTile(layer, x, y).GetAvailableTile() is { } tile && tile.IsMatchExplode(color))
                return tile;
        }
        return null;
    }

    /// <summary>The tile that a blast hits which goes through everything that can break.</summary>
    public Tile? GetPenetrateExplodeTile(int x, int y) =>
        GetTopmostUnderOpenCover(x, y) is { } tile && tile.HasFlag(TileFlags.Destructable) ? tile : null;

    /// <summary>The tile that an ordinary blast hits.</summary>
    public Tile? GetGeneralExplodeTile(int x, int y) =>
        GetPenetrateExplodeTile(x, y) is { } tile && tile.IsGeneralExplode() ? tile : null;

    /// <summary>The walls that a blast hits on its way into a cell, which lies in the given direction from the blast.</summary>
    public List<Tile>? GetGeneralExplodePartition(int x, int y, BlockAnchor direction)
    {
        if (direction == BlockAnchor.Center || GetIndex(x, y) < 0)
            return null;
        List<Tile> walls = [];
        if (direction.HasFlag(BlockAnchor.Left))
            AddBreakable(walls, GetTile(TileLayer.Column, x, y));
        else if (direction.HasFlag(BlockAnchor.Right))
            AddBreakable(walls, GetTile(TileLayer.Column, x - 1, y));
        if (direction.HasFlag(BlockAnchor.Top))
            AddBreakable(walls, GetTile(TileLayer.Row, x, y));
        else if (direction.HasFlag(BlockAnchor.Bottom))
            AddBreakable(walls, GetTile(TileLayer.Row, x, y - 1));
        return walls;
    }

    /// <summary>Whether a slot is free; with available, a tile that is just leaving counts as gone. A hole is never empty.</summary>
    public bool IsEmptyTile(TileLayer layer, int x, int y, bool available)
    {
        int index = GetIndex(x, y);
        if (index < 0 || currentLevel!.IsHole(index))
            return false;
        if (layer != TileLayer.All)
            return IsEmptySlot(layer, index, available) == true;
        bool hasSlot = false;
        foreach (TileLayer block in blockLayerTypes)
        {
            bool? isEmpty = IsEmptySlot(block, index, available);
            if (isEmpty == false)
                return false;
            hasSlot |= isEmpty == true;
        }
        return hasSlot;
    }

    public bool IsPartitionTile(TileLayer layer, int x, int y) => GetTile(layer, x, y) != null;

    /// <summary>Whether a wall stands on that side of the cell; a corner needs both of its walls.</summary>
    public bool IsWallTile(BlockAnchor anchor, int x, int y)
    {
        if (!hasWalls || GetIndex(x, y) < 0)
            return false;
        return anchor switch
        {
            BlockAnchor.TopLeft => IsWallTile(BlockAnchor.Top, x, y) && IsWallTile(BlockAnchor.Left, x, y),
            BlockAnchor.TopRight => IsWallTile(BlockAnchor.Top, x, y) && IsWallTile(BlockAnchor.Right, x, y),
            BlockAnchor.BottomLeft => IsWallTile(BlockAnchor.Bottom, x, y) && IsWallTile(BlockAnchor.Left, x, y),
            BlockAnchor.BottomRight => IsWallTile(BlockAnchor.Bottom, x, y) && IsWallTile(BlockAnchor.Right, x, y),
            _ when anchor.HasFlag(BlockAnchor.Right) => IsPartitionTile(TileLayer.Column, x, y),
            _ when anchor.HasFlag(BlockAnchor.Left) => IsPartitionTile(TileLayer.Column, x - 1, y),
            _ when anchor.HasFlag(BlockAnchor.Top) => IsPartitionTile(TileLayer.Row, x, y - 1),
            _ when anchor.HasFlag(BlockAnchor.Bottom) => IsPartitionTile(TileLayer.Row, x, y),
            _ => false,
        };
    }

    public bool IsLockTransformTile(int x, int y) =>
        GetTile(TileLayer.Upper, x, y).GetAvailableTile()?.GetBlockSubType() == BlockSubType.LockTransform;

    public bool IsLockTransformTileClosed(int x, int y) =>
        IsLockTransformTile(x, y) && !GetTile(TileLayer.Upper, x, y)!.IsOpenCover;

    public bool IsMoveableTile(int x, int y) => GetTile(TileLayer.Center, x, y).IsBlockMoveable();

    /// <summary>Whether a tile still falls or slides.</summary>
    public bool IsExistRearrangingTile()
    {
        foreach (Tile? tile in CenterLayer)
        {
            if (tile is { MoveSequence: not null } && tile.GetAvailableTile() != null && tile.IsRearranging)
                return true;
        }
        return false;
    }

    /// <summary>The uppermost available tile; an open lock on top is looked through.</summary>
    private Tile? GetTopmostUnderOpenCover(int x, int y)
    {
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            if (GetTile(layer, x, y).GetAvailableTile() is { } tile && !(layer == TileLayer.Upper && tile.IsOpenCover))
                return tile;
        }
        return null;
    }

    private static void AddBreakable(List<Tile> walls, Tile? wall)
    {
        if (wall.GetAvailableTile() is { } tile && tile.HasFlag(TileFlags.Destructable) && tile.IsGeneralExplode())
            walls.Add(tile);
    }

    /// <summary>None when the layer has no such slot.</summary>
    private bool? IsEmptySlot(TileLayer layer, int index, bool available)
    {
        if (GetTileLayer(layer) is not { } tiles || index >= tiles.Count)
            return null;
        return tiles[index] == null || (available && tiles[index].GetAvailableTile() == null);
    }
}
