namespace Game.Puzzle.Levels;

/// <summary>A locomotive.</summary>
public sealed class TrainHeadTile : ObstacleTile
{
    /// <summary>Wagons behind it.</summary>
    public int tailCount = 1;
}
