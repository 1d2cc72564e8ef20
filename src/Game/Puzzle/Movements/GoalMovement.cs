using Game.Puzzle.Pieces;

namespace Game.Puzzle.Movements;

/// <summary>A hop in an arc up to a goal, on which the piece grows smaller.</summary>
public sealed class GoalMovement : TileMovement
{
    public float mGoalScale = 0.47f;
    public float mGoalDelay = 0.15f;

    /// <summary>Sets how steep the arc is.</summary>
    public float mTime = 0.8f;

    /// <param name="goalPosition">In the same space as the node's own position.</param>
    public void Move(Vector2 goalPosition, Action? callback)
    {
        Rise();
        Run(Hop(goalPosition, callback));
    }

    private IEnumerator<Wait> Hop(Vector2 goal, Action? callback)
    {
        Tile?.PlayAnimation(BlockAnimType.Goal, BlockAnchor.Left);
        yield return Wait.Seconds(mGoalDelay);
        Vector2 start = Node.Position, startScale = Node.Scale;
        float length = Math.Max(0.01f, Vector2.Distance(start, goal));
        // The top lies a little above the higher end, so that every arc has a way up and a way down.
        float rise = Math.Max(goal.Y, start.Y) + 0.01f * length - start.Y;
        float gravity = (3 + App.Rng.Int(2)) * rise / (mTime * mTime);
        float up = MathF.Sqrt(2 * gravity * rise);
        float flight = (up + MathF.Sqrt(Math.Max(0, up * up - 2 * gravity * (goal.Y - start.Y)))) / gravity;
        Tween way = Change(Node, passed =>
        {
            float t = passed * flight;
            Vector2 at = new(start.X + (goal.X - start.X) * passed, start.Y + up * t - gravity * t * t / 2);
            float near = Math.Clamp(1 - Vector2.Distance(goal, at) / length, 0, 1);
            Node.Position = at;
            Node.Scale = startScale * (1 + near * (mGoalScale - 1));
        }, flight);
        yield return Wait.For(way);
        Node.Scale = startScale;
        callback?.Invoke();
    }
}
