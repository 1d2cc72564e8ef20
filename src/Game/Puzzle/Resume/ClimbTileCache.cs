/*
 * Keeps what a climbing head has beyond an obstacle: its end row, the rope left and the spawner it
 * belongs to.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Resume;

public sealed class ClimbTileCache : ObstacleTileCache
{
    /// <summary>The row where the climb ends.</summary>
    public int completColumn;
    public int spawnerGroup;
    public int spawnerIndex;

    /// <summary>The rows that the rope still crosses.</summary>
    public List<int> tailTiles = [];

    public ClimbTileCache() { }

    public ClimbTileCache(ClimbHeadBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        if (tile is not ClimbHeadBlock head)
            return;
        completColumn = head.CompletColumn;
        // Tail pieces that are no longer available are left out, so only their rows vanish from
        // the list.
        tailTiles = [.. head.TailTiles.Where(tail => tail.IsAvailable()).Select(tail => tail.mY)];
        // Without a spawner both numbers keep their former values, zero in a new record.
        if (head.ClimbSpawner is { } spawner)
            (spawnerGroup, spawnerIndex) = (spawner.GetGroupID(), spawner.Index);
    }
}
