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

    /// <summary>Grow to the sides and downwards.</summary>
    public Widget[] mStrechBottom = [];
    public Widget[] mStrechWidht = [];
    public Node[] mAnchorLeft = [];
    public Node[] mAnchorRight = [];

    /// <summary>Go down with the lower edge.</summary>
    public Node[] mAnchorBottom = [];

    /// <summary>Stay halfway between what is above and the lower edge.</summary>
    public Node[] mAnchorMiddle = [];

    /// <summary>
    /// For a window in a frame, which is as wide everywhere: what grows downwards here lifts this node by half of that, so that
    /// the frame stays in the middle. Nothing goes by the edges of the screen, which are elsewhere while a window springs open.
    /// </summary>
    public bool mIsFramed;

    private readonly Dictionary<Component, Vector2> sizes = [];
    private readonly Dictionary<Node, Vector2> places = [];

    public Vector2? mStrectchValue { get; private set; }

    public void PlayStrech()
    {
        Vector2 value = UIUtils.GetScreenSizeStretchValue();
        if (mIsFramed)
            value.X = 0;
        if (mStrectchValue == value)
            return;
        if (mStrectchValue == null)
            Record();
        mStrectchValue = value;
        (float x, float y) = (value.X, value.Y);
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
        Move(mAnchorLeft, new Vector2(-x, 0));
        Move(mAnchorRight, new Vector2(x, 0));
        Move(mAnchorBottom, new Vector2(0, -y));
        Move(mAnchorMiddle, new Vector2(0, -y / 2));
        if (mIsFramed)
            Move([Node], new Vector2(0, y / 2));
    }

    protected override void OnCreated()
    {
        Own(App.Screen.Resized.Add(PlayStrech), forLife: true);
        PlayStrech();
    }

    private void Record()
    {
        foreach (Panel panel in mStrechScroll.Concat(mStrechScrollHalfBottom).Concat(mStrechScrollAnchorBottom))
        {
            sizes[panel] = panel.Clip.Size;
            places[panel.Node] = panel.Node.Position;
            if (panel.Node.Get<UIListView>() == null)
            {
                foreach (Node child in panel.Node.Children)
                    places[child] = child.Position;
            }
        }
        foreach (Widget widget in mStrechBottom.Concat(mStrechWidht))
        {
            sizes[widget] = widget.Size;
            places[widget.Node] = widget.Node.Position;
        }
        foreach (Node node in mAnchorLeft.Concat(mAnchorRight).Concat(mAnchorBottom).Concat(mAnchorMiddle).Append(Node))
            places[node] = node.Position;
    }

    private void Move(IEnumerable<Node> nodes, Vector2 way)
    {
        foreach (Node node in nodes)
            node.Position = places[node] + way;
    }

    /// <summary>Whatever has been scrolled to stays there, and what lies in it hangs from the upper edge.</summary>
    private void Stretch(Panel panel, Vector2 more, float up)
    {
        panel.Clip = Rect.Around(panel.Clip.Center, sizes[panel] + more);
        panel.Node.Position = places[panel.Node] + new Vector2(0, up) - panel.ClipOffset;
        if (panel.Node.Get<UIListView>() is { } list)
        {
            list.Fit();
            return;
        }
        Move(panel.Node.Children.Where(places.ContainsKey), new Vector2(0, more.Y / 2));
        if (panel.Node.Get<ScrollView>() is { } view)
        {
            view.InvalidateBounds();
            view.Restrict();
        }
    }

    private void Stretch(Widget widget, Vector2 more)
    {
        Vector2 size = sizes[widget] + more;
        widget.Size = new Vector2(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
        widget.Node.Position = places[widget.Node] - new Vector2(0, (1 - widget.Pivot.Y) * more.Y);
    }
}
