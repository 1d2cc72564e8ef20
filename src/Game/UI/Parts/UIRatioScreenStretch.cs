namespace Game.UI.Parts;

/// <summary>
/// Lets chosen parts of a window use the room that a screen has beyond 9:16. It always starts from what the
/// template says, so any number of changes add up to nothing.
/// </summary>
public sealed class UIRatioScreenStretch : Component
{
    /// <summary>Grow on all sides.</summary>
    public Panel[] mStrechScroll = [];

    /// <summary>Grow to the sides and downwards.</summary>
    public Panel[] mStrechScrollHalfBottom = [];

    /// <summary>Grow to the sides and go down with the lower edge.</summary>
    public Panel[] mStrechScrollAnchorBottom = [];

    public Widget[] mStrechBottom = [];
    public Widget[] mStrechWidht = [];
    public Node[] mAnchorLeft = [];
    public Node[] mAnchorRight = [];

    /// <summary>For a window whose frame is as wide everywhere.</summary>
    public bool mKeepsWidth;

    private readonly Dictionary<Component, Vector2> sizes = [];
    private readonly Dictionary<Node, Vector2> places = [];

    public Vector2 mStrectchValue { get; private set; }

    public void PlayStrech()
    {
        Record();
        mStrectchValue = UIUtils.GetScreenSizeStretchValue();
        float x = mKeepsWidth ? 0 : mStrectchValue.X, y = mStrectchValue.Y;
        foreach (Panel panel in mStrechScroll)
            Stretch(panel, new Vector2(2 * x, 2 * y), 0);
        foreach (Panel panel in mStrechScrollHalfBottom)
            Stretch(panel, new Vector2(2 * x, y), -y / 2);
        foreach (Widget widget in mStrechBottom)
            Stretch(widget, new Vector2(2 * x, y));
        foreach (Panel panel in mStrechScrollAnchorBottom)
            Stretch(panel, new Vector2(2 * x, 0), -y);
        foreach (Widget widget in mStrechWidht)
            Stretch(widget, new Vector2(2 * x, 0));
        foreach (Node node in mAnchorLeft)
            node.Position = places[node] - new Vector2(x, 0);
        foreach (Node node in mAnchorRight)
            node.Position = places[node] + new Vector2(x, 0);
    }

    protected override void OnCreated()
    {
        Own(App.Screen.Resized.Add(PlayStrech), forLife: true);
        PlayStrech();
    }

    private void Record()
    {
        if (sizes.Count + places.Count > 0)
            return;
        foreach (Panel panel in mStrechScroll.Concat(mStrechScrollHalfBottom).Concat(mStrechScrollAnchorBottom))
        {
            sizes[panel] = panel.Clip.Size;
            places[panel.Node] = panel.Node.Position;
        }
        foreach (Widget widget in mStrechBottom.Concat(mStrechWidht))
            sizes[widget] = widget.Size;
        foreach (Node node in mAnchorLeft.Concat(mAnchorRight))
            places[node] = node.Position;
    }

    private void Stretch(Panel panel, Vector2 more, float up)
    {
        panel.Clip = Rect.Around(Vector2.Zero, sizes[panel] + more);
        panel.ClipOffset = Vector2.Zero;
        panel.Node.Position = places[panel.Node] + new Vector2(0, up);
    }

    private void Stretch(Widget widget, Vector2 more)
    {
        Vector2 size = sizes[widget] + more;
        widget.Size = new Vector2(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
    }
}
