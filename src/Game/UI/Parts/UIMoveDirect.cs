namespace Game.UI.Parts;

public enum CurveWay
{
    Left,
    Right,
    Random,
}

/// <summary>Flies an object along a bow to its goal, on real time, and reports its arrival once.</summary>
public sealed class UIMoveDirect : Component
{
    private static readonly Vector2 AboveGoal = new(0, 20);

    /// <summary>The share of the straight way that is done, over the time of the flight. So run all curves.</summary>
    [Required]
    public Curve? mAniSpeed;

    /// <summary>How much of the bow there is.</summary>
    [Required]
    public Curve? mAniCurve;

    [Required]
    public Curve? mScaleCurveX;

    [Required]
    public Curve? mScaleCurveY;

    [Required]
    public Curve? mAniAlpha;

    /// <summary>Takes the scale and the opacity.</summary>
    [Required]
    public Widget? mStartSprite;

    /// <summary>Seconds in which the object only shows itself.</summary>
    public float mDurationAppear;
    public float mDuration_Move = 1;
    public Node? mTrFrom;
    public Node? mTrGoal;
    public CurveWay mCurveWay = CurveWay.Random;

    /// <summary>How far the bow reaches to the side. Equal values leave nothing to chance.</summary>
    public float mMinCurveValue = 20;
    public float mMaxCurveValue = 70;

    private Vector2 mVecFrom;
    private Vector2 mVecGoal;
    private Vector2 mVecStraight;
    private Vector2 mVecBow;
    private float mDelta;
    private bool flies;
    private Action? mCallback;

    public float mDuration => mDurationAppear + mDuration_Move;

    /// <summary>Both places are in the world.</summary>
    public void StartDirect(Vector2 vecFrom, Vector2 vecGoal, Action? callback)
    {
        Node.WorldPosition = vecFrom;
        mVecFrom = Node.Position;
        mVecGoal = Node.Parent!.ToLocal(vecGoal);
        mTrFrom = mTrGoal = null;
        mCallback = callback;
        StartDirect();
    }

    public void StartDirect(Node? trFrom, Node? trGoal, Action? callback)
    {
        mTrFrom = trFrom;
        mTrGoal = trGoal;
        mCallback = callback;
        StartDirect();
    }

    public void StartDirect()
    {
        Enabled = true;
        if (Node.ActiveInTree)
            TakeOff();
        else
            Node.Active = true;
    }

    protected override void OnShown()
    {
        if (Enabled)
            TakeOff();
    }

    protected override void OnFrame()
    {
        if (!flies)
            return;
        mDelta += App.Delta(Clock.Ui);
        if (mDelta >= mDuration)
            Node.Active = false;
        else if (mDelta >= mDurationAppear)
            Fly((mDelta - mDurationAppear) / mDuration_Move);
    }

    protected override void OnHidden()
    {
        if (!flies)
            return;
        flies = false;
        Node.Position = mVecGoal;
        Once.Call(ref mCallback);
    }

    private void TakeOff()
    {
        Node parent = Node.Parent!;
        if (mTrFrom.Live is { } from)
            mVecFrom = parent.ToLocal(from.WorldPosition);
        if (mTrGoal.Live is { } goal)
            mVecGoal = parent.ToLocal(goal.WorldPosition) + AboveGoal;
        Node.Position = mVecFrom;
        mDelta = 0;
        flies = true;
        mVecStraight = mVecGoal - mVecFrom;
        bool isLeft = mCurveWay == CurveWay.Left || (mCurveWay == CurveWay.Random && App.Rng.Int(2) == 0);
        Vector2 side = isLeft ? new Vector2(-mVecStraight.Y, mVecStraight.X) : new Vector2(mVecStraight.Y, -mVecStraight.X);
        float length = side.Length();
        if (length <= 1e-5f)
            mVecBow = Vector2.Zero;
        else
            mVecBow = side / length * (mMinCurveValue < mMaxCurveValue ? App.Rng.Float(mMinCurveValue, mMaxCurveValue) : mMaxCurveValue);
    }

    private void Fly(float share)
    {
        if (mAniSpeed == null || mAniCurve == null || mScaleCurveX == null || mScaleCurveY == null || mAniAlpha == null)
            return;
        Node.Position = mVecFrom + mVecStraight * Math.Clamp(mAniSpeed.At(share), 0, 1) + mVecBow * mAniCurve.At(share);
        if (mStartSprite.Live is not { } sprite)
            return;
        sprite.Node.Scale = new Vector2(mScaleCurveX.At(share), mScaleCurveY.At(share));
        sprite.Alpha = mAniAlpha.At(share);
    }
}
