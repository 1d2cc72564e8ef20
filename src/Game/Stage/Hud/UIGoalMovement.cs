namespace Game.Stage.Hud;

/// <summary>The flight of one collected piece.</summary>
public sealed class UIGoalMovement : Component
{
    private const float RISE = 0.32f;
    private const float LAND = 0.35f;
    private const float LATEST = 0.4f;

    /// <summary>How long before the goal the piece begins to shrink.</summary>
    private const float APPROACH = 0.45f;
    private const float ARC_TIME = 0.65f;
    private const float SPEED = 1100;
    private const float LONGEST = 0.4f;
    private const string STEP = "GoalStep";

    private Animator? mAnimator;

    /// <summary>Flies in an arc to a goal that hangs above.</summary>
    /// <param name="goalPosition">Beside the copy, and asked for all the way: the window may change its shape meanwhile.</param>
    /// <param name="arrived">The piece has reached it.</param>
    /// <param name="gone">The copy is no longer needed.</param>
    public void Move(Func<Vector2> goalPosition, Action arrived, Action gone) => Start(FlyInArc(goalPosition, arrived, gone));

    /// <summary>Flies straight to a piece on the board.</summary>
    /// <param name="goalPosition">As above.</param>
    /// <param name="arrived">The piece has what it collects.</param>
    /// <param name="gone">The copy is no longer needed.</param>
    public void MoveForBlockTarget(Func<Vector2> goalPosition, float delay, Action arrived, Action gone) =>
        Start(FlyStraight(goalPosition, delay, arrived, gone));

    private void Start(IEnumerator<Wait> flight)
    {
        StopAll();
        mAnimator = Node.Get<Animator>(Search.Below);
        Run(flight);
    }

    private IEnumerator<Wait> FlyInArc(Func<Vector2> goalPosition, Action arrived, Action gone)
    {
        Vector2 start = Node.Position;
        mAnimator?.Set(STEP, 1);
        yield return Wait.Seconds(RISE);
        // Each flies its own way; a board's worth of pieces would else move as one block.
        Rng looks = new((ulong)App.Frame * 7919 + (ulong)Math.Abs(start.X * 31 + start.Y));
        yield return Wait.Seconds(looks.Float(0, LATEST));
        Vector2 goal = goalPosition();
        float height = goal.Y - start.Y;
        if (height <= 0)
        {
            // An arc only leads upwards.
            yield return Wait.For(StraightTo(goalPosition));
        }
        else
        {
            float gravity = looks.Int(3, 5) * height / (ARC_TIME * ARC_TIME);
            float rise = MathF.Sqrt(2 * gravity * height);
            float duration = rise / gravity;
            Tween flight = Change(Node, share =>
            {
                float time = share * duration;
                Node.Position = (goalPosition() - goal) * share + new Vector2(
                    start.X + (goal.X - start.X) * share, start.Y + rise * time - gravity * time * time / 2);
            }, duration);
            After(Math.Max(0, duration - APPROACH), () => mAnimator?.Set(STEP, 2));
            yield return Wait.For(flight);
        }
        mAnimator?.Set(STEP, 3);
        arrived();
        yield return Wait.Seconds(LAND);
        gone();
    }

    private IEnumerator<Wait> FlyStraight(Func<Vector2> goalPosition, float delay, Action arrived, Action gone)
    {
        if (delay > 0)
        {
            mAnimator?.Enabled = false;
            yield return Wait.Seconds(delay);
            mAnimator?.Enabled = true;
        }
        mAnimator?.Set(STEP, 1);
        yield return Wait.Seconds(RISE);
        yield return Wait.For(StraightTo(goalPosition));
        mAnimator?.Set(STEP, 3);
        arrived();
        yield return Wait.Seconds(LAND);
        gone();
    }

    private Tween StraightTo(Func<Vector2> goalPosition)
    {
        mAnimator?.Set(STEP, 2);
        Vector2 start = Node.Position;
        return Change(Node, share => Node.Position = Vector2.Lerp(start, goalPosition(), share),
            Math.Min(Vector2.Distance(start, goalPosition()) / SPEED, LONGEST)).Ease(Ease.InOutQuad);
    }
}
