namespace Game.Town.Tower;

/// <summary>
/// Moves the tower. Its ends are the street, which stays where it is in the picture, and the tip of the roof. Touches
/// come by way of <see cref="UIDragScrollViewCustom"/>.
/// </summary>
public sealed class UIScrollViewCustom : ScrollView
{
    /// <summary>How high above the lower edge of the picture the street begins.</summary>
    public float mStreet = 496;

    /// <summary>Room between the roof and the upper edge.</summary>
    public float mAir = 40;

    /// <summary>From the street to the tip of the roof, and from the middle to the outer wall, on the screen.</summary>
    [NotAuthored]
    public Vector2 TowerSize
    {
        get;
        set
        {
            field = value;
            InvalidateBounds();
        }
    }

    /// <summary>How much higher the street begins for now, because something stands before it.</summary>
    [NotAuthored]
    public float Rise
    {
        get;
        set
        {
            field = value;
            InvalidateBounds();
            Restrict();
        }
    }

    /// <summary>Where the node stands when the street is in its place, and when the roof is.</summary>
    public float Lowest => mStreet + Rise - Window.Height / 2;
    public float Highest => HighestFor(TowerSize.Y);

    public float HighestFor(float tower) => Math.Min(Lowest, Window.Height / 2 - mAir - tower);

    protected override bool TakesDrags => false;
    protected override Rect Box => default;

    private Rect Window => App.Screen.Whole;

    protected override bool OnWheel(float notches) => false;

    protected override void OnShown()
    {
        base.OnShown();
        Own(App.Screen.Resized.Add(Fit));
        Fit();
    }

    protected override Rect MeasureContent()
    {
        float side = Math.Max(Window.Width / 2, TowerSize.X);
        float street = mStreet + Rise;
        return new Rect(-side, -street, 2 * side, Math.Max(Window.Height, street + TowerSize.Y + mAir));
    }

    private void Fit()
    {
        Panel?.Clip = Window;
        Panel?.ClipOffset = -Node.Position;
        Restrict();
    }
}
