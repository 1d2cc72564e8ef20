using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Movements;

/// <summary>The flight of a missile: it takes off by its animation, then follows its nose and bends towards the goal.</summary>
public sealed class GuidedMovement : TileMovement
{
    private const string TAKE_OFF_STATES = "Explosion Guided_";
    private const float LONGEST_TAKE_OFF = 1.5f;
    private const float TURN_TIME = 0.24f;

    // Never straight up or down: from a nose that points away from the goal there is no nearer way round.
    private const float NOSE_UP = -15, NOSE_DOWN = 165;

    // In units of the board, which may grow or shrink while the missile flies. It is always crossed in the same time.
    private const float SPEED = 2880;
    private const float ARRIVED = 77;
    private const float ARRIVAL_SCALE = 1.1f;

    public float rotateSpeed = 1100;

    /// <summary>What is added to the speed, from the start of the way to its end.</summary>
    public Curve mAccelateSpeedCurve = new((0, 0), (1, 0.6f));

    /// <summary>On the board.</summary>
    private Vector2 mGoalPosition;
    private float mGoalMagnitude;
    private double mGoalTime;
    private bool mIsMovement;
    private bool mLerpVelocity;
    private Action? mGoalCallback;
    private Vector2 mLocalScale;
    private Mover mRigidbody = null!;

    /// <summary>What is left of the way.</summary>
    private Vector2 Way => mGoalPosition - Node.Parent!.ToLocal(mRigidbody.Node.WorldPosition);

    protected override bool Idle => !mIsMovement;

    /// <param name="goalPosition">In world space.</param>
    /// <param name="lerpVelocity">False for a goal next door, which leaves no room for a bend.</param>
    public void Move(Vector2 goalPosition, bool lerpVelocity, Action? callback)
    {
        Rise();
        mGoalPosition = Node.Parent!.ToLocal(goalPosition);
        mLerpVelocity = lerpVelocity;
        mGoalCallback = callback;
        mRigidbody = Node.Get<Mover>(Search.BelowWithHidden) ?? Node.Add<Mover>();
        mRigidbody.Ground = Node.Parent;
        Run(TakeOff());
    }

    protected override void OnFixedStep()
    {
        if (!mIsMovement)
            return;
        Node body = mRigidbody.Node;
        Vector2 way = Way;
        float distance = way.Length();
        if (distance < ARRIVED)
        {
            Arrive();
            return;
        }
        Vector2 direction = way / distance;
        float share = Math.Clamp(distance / mGoalMagnitude, 0, 1);
        if (App.Now() < mGoalTime)
        {
            Vector2 up = Up(body);
            mRigidbody.TurnRate = (up.X * direction.Y - up.Y * direction.X) * rotateSpeed;
            if (mLerpVelocity)
                direction = Vector2.Lerp(direction, up, share);
            mRigidbody.Velocity = direction * SPEED * (1 + mAccelateSpeedCurve.At(1 - share));
        }
        else
        {
            // It has circled long enough and now goes straight.
            mRigidbody.TurnRate = 0;
            body.Rotation = float.RadiansToDegrees(-MathF.Atan2(direction.X, direction.Y));
            mRigidbody.Velocity = direction * SPEED;
        }
        body.Scale = Vector2.Lerp(new Vector2(ARRIVAL_SCALE), mLocalScale, share);
    }

    /// <summary>A missile that something else takes out of the air is awaited by its own explosion.</summary>
    protected override void OnHidden() => Arrive();

    private IEnumerator<Wait> TakeOff()
    {
        if (Tile is { Animator: { } animator } tile)
        {
            var missile = tile as MissileBomb;
            BlockAnchor direction = missile?.GetGuidedBlockDirType() ?? BlockAnchor.Left;
            tile.PlayAnimation(BlockAnimType.Goal, direction);
            Tween turn = Rotate(mRigidbody.Node, direction == BlockAnchor.Bottom ? NOSE_DOWN : NOSE_UP, TURN_TIME);
            bool isOff = false;
            double limit = App.Now() + LONGEST_TAKE_OFF;
            while (App.Now() < limit)
            {
                bool takesOff = animator.State.StartsWith(TAKE_OFF_STATES, StringComparison.Ordinal);
                if (takesOff && !isOff)
                    missile?.PlayExplosionTrail();
                else if (isOff && !takesOff)
                    break;
                isOff |= takesOff;
                if (takesOff && animator.Time >= 1)
                    break;
                yield return Wait.Frame;
            }
            turn.Kill(finish: true);
            animator.Enabled = false;
        }
        Node body = mRigidbody.Node;
        mLocalScale = body.Scale;
        mGoalMagnitude = Math.Max(ARRIVED, Way.Length());
        mGoalTime = App.Now() + mGoalMagnitude / SPEED + 0.1f;
        mIsMovement = true;
    }

    private void Arrive()
    {
        mIsMovement = false;
        mRigidbody?.Stop();
        Once.Call(ref mGoalCallback);
    }

    private static Vector2 Up(Node body)
    {
        Vector2 up = body.ToWorld(Vector2.UnitY) - body.WorldPosition;
        return up == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(up);
    }
}
