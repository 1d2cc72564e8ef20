namespace Game.Puzzle.Levels;

/// <summary>A piece of track.</summary>
public sealed class TrainRailTile : ObstacleTile
{
    /// <summary>The track is still missing and is laid during play.</summary>
    public bool isDynamic;
}
