namespace Game.Puzzle.Movements;

/// <summary>Steps once round a ring of places, starting after one of them and ending on it.</summary>
public sealed class SliderMovement : TileMovement
{
    private const float STEP_TIME = 0.15f;

    public void Move(IReadOnlyList<Node> list, int num, Action? callback)
    {
        Rise();
        Vector2[] way = [.. Enumerable.Range(1, list.Count).Select(i => Node.Parent!.ToLocal(list[(num + i) % list.Count].WorldPosition))];
        Run(Step(way, callback));
    }

    private IEnumerator<Wait> Step(Vector2[] way, Action? callback)
    {
        foreach (Vector2 point in way)
            yield return Wait.For(Move(Node, point, STEP_TIME, Space.Local));
        callback?.Invoke();
    }
}
