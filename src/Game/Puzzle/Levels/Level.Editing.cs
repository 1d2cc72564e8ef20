namespace Game.Puzzle.Levels;

// Changes to the design of a board. The board itself never makes any.
public sealed partial class Level
{
    private static readonly TileLayer[] BlockLayers = [TileLayer.Center, TileLayer.Upper, TileLayer.Lower, TileLayer.Lowest];

    public bool AddTile(TileLayer layer, LevelTile? tile)
    {
        if (GetTileLayer(layer) is not { } tiles)
            return false;
        tiles.Add(tile);
        return true;
    }

    /// <summary>Puts a record into a cell. A hole takes everything else out of it.</summary>
    public bool SetTile(TileLayer layer, int index, LevelTile? tile)
    {
        if (GetTileLayer(layer) is not { } tiles || index < 0 || index >= tiles.Count)
            return false;
        if (tile is HoleTile)
        {
            RemoveTileGoalpost(index);
            RemoveTileSpanwerGroup(index, 0);
            Clear(index, TileLayer.Upper, TileLayer.Lower, TileLayer.Lowest);
        }
        tiles[index] = tile;
        return true;
    }

    public bool SetEmptyTile(int index)
    {
        if (!IsInOfRange(index))
            return false;
        Clear(index, [.. BlockLayers, TileLayer.Row, TileLayer.Column]);
        return true;
    }

    /// <summary>Clears a cell on one layer, or on all but the walls.</summary>
    public bool RemoveTileLayer(TileLayer layer, int index)
    {
        if (!IsInOfRange(index))
            return false;
        Clear(index, layer == TileLayer.All ? BlockLayers : [layer]);
        return true;
    }

    /// <summary>Lets a group of spawners drop into a cell; a group below 1 stands for none.</summary>
    public void SetTileSpawnerGroup(int index, int group)
    {
        if (IsHole(index) || group < 1)
        {
            RemoveTileSpanwerGroup(index, 0);
            return;
        }
        if (!spawnerGroups.TryGetValue(group, out var cells))
            spawnerGroups[group] = cells = [];
        cells.AddIfNotContains(index);
    }

    /// <summary>Takes a cell out of a group, or out of all for a group below 1. Groups left without cells go too.</summary>
    public void RemoveTileSpanwerGroup(int index, int group)
    {
        foreach (var (id, cells) in spawnerGroups.ToArray())
        {
            if (group >= 1 && id != group)
                continue;
            bool removed = cells.Remove(index);
            if (cells.Count == 0 && (removed || group < 1))
                spawnerGroups.Remove(id);
        }
    }

    /// <summary>Makes the group, if it is missing, drop into the whole top row.</summary>
    public void SetDefaultSpawnerGroup(int groupID) => spawnerGroups.TryAdd(groupID, [.. Enumerable.Range(0, width)]);

    public void SetTileGoalpost(int index)
    {
        if (IsHole(index))
            RemoveTileGoalpost(index);
        else
            goalposts.AddIfNotContains(index);
    }

    public void RemoveTileGoalpost(int index) => goalposts.Remove(index);

    private void Clear(int index, params TileLayer[] layers)
    {
        foreach (TileLayer layer in layers)
        {
            if (GetTile(layer, index) != null)
                tileLayers[layer][index] = null;
        }
    }
}
