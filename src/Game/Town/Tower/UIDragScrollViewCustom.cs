namespace Game.Town.Tower;

/// <summary>
/// Takes every touch on the town that nothing in it wants: one finger moves it, either up and down or sideways; two
/// fingers, the wheel and the second mouse button zoom.
/// </summary>
public sealed class UIDragScrollViewCustom : TouchArea
{
    private const float SHAPE = Screen.DESIGN_HEIGHT / Screen.DESIGN_WIDTH;
    private const float WHEEL_AXIS = 0.1f;

    public UIScrollViewCustom? mScrollView;

    /// <summary>What is scaled.</summary>
    public Node? mScaleRoot;
    public float mBaseScale = 1;
    public float mMaxScale = 1.5f;
    public float mMinScale = 0.3f;

    /// <summary>Up to this much above the smallest scale the town counts as zoomed out.</summary>
    public float mScaleLowLimit = 1.2f;

    /// <summary>How much the scale changes with a unit of the wheel's axis, and with a unit of the way of a finger.</summary>
    public float mWheelMultiplier = 0.5f;
    public float mPinchMultiplier = 0.002f;

    /// <summary>Half of the country beside the tower. No window shows more of it.</summary>
    public float mCountry = 3100;

    private bool mIsDecidedDirection;
    private bool isZooming;
    private Tween? flight;
    private Action? arrived;

    /// <summary>Whether the last drag went sideways.</summary>
    public bool mIsScrollingHorizon { get; private set; }

    /// <summary>On weak machines floors change by buttons only.</summary>
    [NotAuthored] public bool IsUnableToMoveVertically { get; set; }

    /// <summary>Called when the last finger leaves the town.</summary>
    [NotAuthored] public Action? mCallbackReleaseTouch { get; set; }

    /// <summary>Called whenever the scale has changed.</summary>
    [NotAuthored] public Action? mCallbackZoom { get; set; }

    public float CurScale => mScaleRoot?.Scale.X ?? 0;
    public bool IsScaleLow => mScaleRoot != null && CurScale <= MinScale * mScaleLowLimit;
    public float MinScale => Math.Max(mMinScale, App.Screen.Whole.Width / 2 / mCountry);
    public float BaseScale => Math.Max(mBaseScale * ScreenFactor, MinScale * mScaleLowLimit * 1.05f);
    public float MaxScale => Math.Max(mMaxScale * ScreenFactor, BaseScale);

    /// <summary>Whether the town moves for another reason than that somebody wants to see another part of it.</summary>
    public bool IsFlying => isZooming || flight is { Running: true };

    /// <summary>The place of the tower in the middle of the view.</summary>
    public Vector2 Center => CurScale == 0 ? Vector2.Zero : -(mScrollView?.Node.Position ?? Vector2.Zero) / CurScale;

    protected override bool TakesDrags => true;
    protected override Rect Box => App.Screen.Whole;

    // A taller screen shows the town larger, a wider one smaller.
    private float ScreenFactor => App.Screen.Units.Y / App.Screen.Units.X / SHAPE;

    /// <summary>Zooms to a scale around the middle of the view.</summary>
    public void ZoomScale(float scale) => LookAt(Center, scale);

    public void ZoomMinScale() => ZoomScale(MinScale);

    /// <summary>Zooms by notches of the wheel.</summary>
    public void Turn(float notches)
    {
        StopFlight();
        mScrollView?.StopSpring();
        ZoomScale(CurScale + notches * WHEEL_AXIS * mWheelMultiplier);
        mScrollView?.LetGo();
    }

    /// <summary>Zooms while a place of the tower comes to the middle of the view. The callback comes in any case, once.</summary>
    public void ZoomScaleAni(float scale, float seconds, Vector2 place, Action? callback = null)
    {
        StopFlight();
        mScrollView?.StopSpring();
        if (mScrollView == null || mScaleRoot == null || seconds <= 0)
        {
            LookAt(place, scale);
            callback?.Invoke();
            return;
        }
        (Vector2 from, float fromScale) = (Center, CurScale);
        arrived = callback;
        flight = Change(mScaleRoot, at => LookAt(Vector2.Lerp(from, place, at), fromScale + (scale - fromScale) * at), seconds)
            .Ease(Ease.InOutQuad).Ended(() => Once.Call(ref arrived));
    }

    /// <summary>Shows a place of the tower in the middle of the view at a scale, as far as the town's ends let it.</summary>
    public void LookAt(Vector2 place, float scale)
    {
        if (mScaleRoot == null || mScrollView == null)
            return;
        float before = CurScale;
        scale = Math.Clamp(scale, MinScale, MaxScale);
        mScaleRoot.Scale = new Vector2(scale);
        if (scale != before)
            mCallbackZoom?.Invoke();
        isZooming = true;
        mScrollView.MoveTo(-place * scale);
        mScrollView.Restrict();
        isZooming = false;
        if (scale != before)
            UIEvent.Invoke<EventFloorZoom>(new BoolEventData(scale > before));
    }

    protected override void OnPress(Press press)
    {
        base.OnPress(press);
        if (press.Button != PointerButton.Main)
            return;
        mIsDecidedDirection = false;
        mScrollView?.Grab();
    }

    protected override void OnDrag(Press press)
    {
        base.OnDrag(press);
        // Whoever moves a town that is on its way keeps it where it is. A mere touch would leave it askew.
        StopFlight();
        if (!Pinches(press))
            Scroll(press);
    }

    protected override void OnRelease(Press press)
    {
        base.OnRelease(press);
        if (press.Button != PointerButton.Main || App.Input.Presses.Any(other => other.Button == PointerButton.Main))
            return;
        mScrollView?.LetGo();
        mCallbackReleaseTouch?.Invoke();
    }

    protected override bool OnWheel(float notches)
    {
        Turn(notches);
        return true;
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        StopFlight();
    }

    /// <summary>The way of a second finger, or of the second mouse button, zooms: away from the other, or from the middle.</summary>
    private bool Pinches(Press press)
    {
        Press? other = App.Input.Presses.FirstOrDefault(one => one != press && one.Button == PointerButton.Main);
        if (press.Button != PointerButton.Secondary && other == null)
            return false;
        // A finger that only rests while the other moves must not tap when it is lifted.
        other?.Use();
        Vector2 from = press.Button == PointerButton.Secondary ? Vector2.Zero : other!.Position;
        float wider = Vector2.Distance(press.Position, from) - Vector2.Distance(press.Position - press.Delta, from);
        ZoomScale(CurScale + wider * App.UNITS_PER_WORLD * mPinchMultiplier);
        return true;
    }

    private void Scroll(Press press)
    {
        Vector2 way = press.Delta * App.UNITS_PER_WORLD;
        if (mScrollView == null || press.Button != PointerButton.Main)
            return;
        if (!mIsDecidedDirection)
        {
            Vector2 all = press.Position - press.Start;
            mIsDecidedDirection = true;
            mIsScrollingHorizon = Math.Abs(all.X) > Math.Abs(all.Y);
            mScrollView.Movement = mIsScrollingHorizon ? Movement.Horizontal : Movement.Vertical;
        }
        if (mIsScrollingHorizon || !IsUnableToMoveVertically)
            mScrollView.Drag(way);
    }

    private void StopFlight()
    {
        flight?.Kill();
        Once.Call(ref arrived);
    }
}
