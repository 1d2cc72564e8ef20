namespace Game.Puzzle.Levels;

/// <summary>A bucket and what it wants.</summary>
public sealed class BucketTile : ObstacleTile
{
    public int collectBlock;

    /// <summary>Pieces that it still wants.</summary>
    public int collectCount;

    /// <summary>Takes every variant of the piece.</summary>
    public bool isBase = true;

    /// <summary>Buckets tip over in this order.</summary>
    public int collectOrder;
}
