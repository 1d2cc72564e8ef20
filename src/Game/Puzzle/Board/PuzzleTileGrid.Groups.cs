using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// Tiles of one group go together, once the last of them has taken its final hit.
public sealed partial class PuzzleTileGrid
{
    /// <summary>The tiles of each group. A member that has had its final hit stays listed, but loses its flag.</summary>
    public readonly Dictionary<int, List<Tile>> tileGroups = [];

    public void AddGroupTileMember(Tile? tileObject)
    {
        if (tileObject.GetTile() is not { IsGroupTile: true } tile)
            return;
        if (tile.IsOwnGroup)
        {
            tile.AddFlag(TileFlags.GroupMember);
            return;
        }
        if (!tileGroups.TryGetValue(tile.GroupID, out List<Tile>? members))
            tileGroups[tile.GroupID] = members = [];
        if (members.Contains(tile))
            return;
        members.Add(tile);
        tile.AddFlag(TileFlags.GroupMember);
    }

    public void RemoveGroupTileMember(Tile? tileObject)
    {
        if (tileObject is { } tile && tile.HasFlag(TileFlags.GroupMember)
            && tileGroups.TryGetValue(tile.GroupID, out List<Tile>? members) && members.Contains(tile))
            tile.RemoveFlag(TileFlags.GroupMember);
    }

    public void RemoveGroupTileList(Tile? tileObject)
    {
        if (tileObject is { IsGroupTile: true } tile && tileGroups.TryGetValue(tile.GroupID, out List<Tile>? members))
            members.Remove(tile);
    }
}
