namespace Game.Puzzle.Movements;

/// <summary>Goes from point to point, each in the same time.</summary>
public sealed class PathMovement : TileMovement
{
    /// <param name="paths">In world space.</param>
    public void Move(IReadOnlyList<Vector2> paths, float time, Action? callback) =>
        Run(Follow([.. paths.Select(Node.Parent!.ToLocal)], time / Math.Max(1, paths.Count), callback));

    private IEnumerator<Wait> Follow(IReadOnlyList<Vector2> points, float seconds, Action? callback)
    {
        foreach (Vector2 point in points)
            yield return Wait.For(Move(Node, point, seconds, Space.Local).Ease(Ease.InQuad));
        callback?.Invoke();
    }
}
