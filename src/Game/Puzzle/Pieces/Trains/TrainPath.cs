namespace Game.Puzzle.Pieces.Trains;

/// <summary>The places that a car of a train passes on its way, one for each cell.</summary>
public sealed class TrainPath
{
    private const float SECONDS_PER_CELL = 0.45f;

    public readonly List<Vector2> path = [];

    public bool IsAny() => path.Count > 0;

    /// <summary>In seconds.</summary>
    public float MoveTime() => path.Count * SECONDS_PER_CELL;
}
