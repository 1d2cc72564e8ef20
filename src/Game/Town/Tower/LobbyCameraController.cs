namespace Game.Town.Tower;

/// <summary>
/// Lets a view be moved with one finger and zoomed with two or with the wheel. It glides to where it is wanted and never
/// leaves its area. What begins on the interface is none of its business.
/// </summary>
public sealed class LobbyCameraController : Component
{
    /// <summary>World units for a drag over the whole screen.</summary>
    public const float PanSpeed = 16;

    /// <summary>Change of the view's size for a unit of two fingers' distance, and for a unit of the wheel.</summary>
    public const float ZoomSpeedTouch = 0.2f;
    public const float ZoomSpeedMouse = 7.5f;

    /// <summary>How much of the way is left behind in a second, for the place and for the size.</summary>
    public float mPanSmooth = 12.5f;
    public float mZoomSmooth = 10;

    /// <summary>The smallest and the largest size.</summary>
    public Vector2 mZoomBounds = new(10, 85);

    /// <summary>What the view stays in.</summary>
    public Widget? mBoxCollider;

    private View? mCamera;
    private float mCurrentZoom = 1;
    private Vector2 mCurrentMovePos;
    private readonly List<Finger> fingers = [];
    private Vector2? lastPan;
    private float? lastSpread;

    protected override void OnCreated()
    {
        mCamera = Node.Get<View>();
        mCurrentZoom = mCamera?.Size ?? 1;
        mCurrentMovePos = Node.WorldPosition;
    }

    protected override void OnFrame()
    {
        if (mCamera == null)
            return;
        Feel(mCamera);
        Pan(fingers is [var finger] ? finger.Place : null);
        Spread(fingers is [var one, var other] ? Vector2.Distance(one.Place, other.Place) : null);
        ZoomCamera(App.Input.Wheel, ZoomSpeedMouse);
        Glide(mCamera, App.Delta());
    }

    /// <summary>Finds out where on the screen the fingers are. Only one that has moved is told anew: the world glides below it.</summary>
    private void Feel(View camera)
    {
        fingers.RemoveAll(finger => !App.Input.Presses.Contains(finger.Press));
        foreach (Press press in App.Input.Presses)
        {
            if (press.Area != null || press.Button != PointerButton.Main)
                continue;
            int at = fingers.FindIndex(finger => finger.Press == press);
            if (at < 0)
                fingers.Add(new Finger(press, press.Position, camera.FromWorld(press.Position)));
            else if (fingers[at].World != press.Position)
                fingers[at] = new Finger(press, press.Position, camera.FromWorld(press.Position));
        }
    }

    private void Pan(Vector2? place)
    {
        if (place is { } now && lastPan is { } before && now != before)
            mCurrentMovePos = Node.WorldPosition + (before - now) / App.Screen.Units * PanSpeed;
        lastPan = place;
    }

    private void Spread(float? distance)
    {
        if (distance is { } now && lastSpread is { } before)
            ZoomCamera(now - before, ZoomSpeedTouch);
        lastSpread = distance;
    }

    private void ZoomCamera(float offset, float speed)
    {
        if (offset != 0)
            mCurrentZoom = Math.Clamp(mCamera!.Size - offset * speed, mZoomBounds.X, mZoomBounds.Y);
    }

    private void Glide(View camera, float seconds)
    {
        if (camera.Size != mCurrentZoom)
            camera.Size = float.Lerp(camera.Size, mCurrentZoom, Math.Clamp(seconds * mZoomSmooth, 0, 1));
        Vector2 place = Vector2.Lerp(Node.WorldPosition, mCurrentMovePos, Math.Clamp(seconds * mPanSmooth, 0, 1));
        if (mBoxCollider is { } area)
        {
            Rect box = area.Box.Through(area.Node.WorldMatrix);
            Vector2 half = new Vector2(App.Screen.Units.X / App.Screen.Units.Y, 1) * camera.Size;
            // An area smaller than the view holds it at its lower edge.
            place = Vector2.Max(Vector2.Min(place, box.Max - half), box.Min + half);
        }
        if (place != Node.WorldPosition)
            Node.WorldPosition = place;
    }

    private readonly record struct Finger(Press Press, Vector2 World, Vector2 Place);
}
