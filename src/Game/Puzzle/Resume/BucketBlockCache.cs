/*
 * Adds a bucket's CollectCount to the obstacle record, read anew at each Update; for another tile
 * the number stays as it was.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Resume;

public sealed class BucketBlockCache : ObstacleTileCache
{
    /// <summary>Pieces that the bucket still wants.</summary>
    public int collectCount;

    public BucketBlockCache() { }

    public BucketBlockCache(BucketBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        if (tile is BucketBlock bucket)
            collectCount = bucket.CollectCount;
    }
}
