/*
 * Extends the piece record with an obstacle's step and counts and a boss's full shield; the
 * records of more special obstacles build on it.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Bosses;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Resume;

public class ObstacleTileCache : TileCache
{
    public int transStep = 1;

    /// <summary>Only bosses have one.</summary>
    public int maxShield = 1;

    public int[] counts = [];

    public ObstacleTileCache() { }

    public ObstacleTileCache(ObstacleBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        // The array is taken as Counts returns it; no copy is made here.
        if (tile is ObstacleBlock obstacle)
            (transStep, counts) = (obstacle.CurrentTransStep, obstacle.Counts);
        if (tile is BossBlock boss)
            maxShield = boss.MaxShield;
    }
}
