namespace Game.Puzzle.Levels;

/// <summary>A lock that opens and shuts.</summary>
public sealed class LockTransformTile : ObstacleTile
{
    public int startStep = 1;
}
