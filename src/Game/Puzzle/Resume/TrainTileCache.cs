/*
 * Adds a car's place in its train to the obstacle record: whether it leads, and its
 * AllocTailCount.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Trains;

namespace Game.Puzzle.Resume;

public sealed class TrainTileCache : ObstacleTileCache
{
    /// <summary>The car was the first of its train.</summary>
    public bool isHeadTrain;
    public int tailCount = 1;

    public TrainTileCache() { }

    public TrainTileCache(TrainBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        // Another tile leaves both as they were, false and 1 in a new record.
        if (tile is not TrainBlock car)
            return;
        isHeadTrain = car.IsHeadTrain();
        tailCount = car.AllocTailCount;
    }
}
