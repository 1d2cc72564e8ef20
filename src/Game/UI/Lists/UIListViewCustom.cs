namespace Game.UI.Lists;

/// <summary>
/// A list that can be zoomed, laid out from any place and dragged beyond its ends, with something above its first row that
/// scrolls along. It tells which row is in the middle.
/// </summary>
public sealed class UIListViewCustom : UIListView
{
    private const float FOCUS_STRENGTH = 8;
    private const int IN_MIDDLE = 0;
    private const int ELSEWHERE = -1;

    // For whoever scales the rows by what mCallbackCenter tells. It tells only while there is a scale for the middle.
    public float mCenterScale;
    public float mOuterScale;

    /// <summary>Stands for what is seen, in place of the panel's window.</summary>
    public Widget? mViewSizeCustom;

    private Node? mItemParent_custom;
    private Vector2 shift;
    private bool mIsAlwaysDragable;
    private float zoom = 1;

    /// <summary>Told of every row after each move: 0 for the one in the middle, -1 for all others.</summary>
    public Action<Node, int>? mCallbackCenter { get; set; }

    /// <summary>Where the list stood after its last move.</summary>
    public Vector2 mPrevPos { get; private set; }

    public Vector2 CenterScaleVec => new(mCenterScale);
    public Vector2 OuterScaleVec => new(mOuterScale);
    public override Node mItemParent => mItemParent_custom.Live ?? base.mItemParent;

    protected override bool IsAlwaysDragable => mIsAlwaysDragable;
    protected override Vector2 Shift => shift;

    /// <summary>Hangs the rows on another node below the scroll view. It counts from the next <see cref="UIListView.Init"/> on.</summary>
    public void SetCustomParent(Node parent) => mItemParent_custom = parent;

    public void SetAlwaysDragable() => mIsAlwaysDragable = true;

    /// <summary>Moves the first row, and all others with it.</summary>
    public void PlusInitPos(Vector2 way) => SetInitPos(shift + way);

    /// <param name="place">How far from the start of the view the first row lies.</param>
    public void SetInitPos(Vector2 place)
    {
        shift = place;
        Measure();
        Refresh();
    }

    /// <summary>The list is shown smaller or larger from now on. A small one needs more rows, which stay for the next time.</summary>
    public void UpdateScale(float scale)
    {
        zoom = scale;
        Measure();
        Refresh();
    }

    /// <summary>Slides to the line behind an index.</summary>
    public void SetFocus(int index) => mScrollView?.SpringTo(GetFocusPos(Math.Max(index, 0) + 1), FOCUS_STRENGTH);

    /// <summary>Stands at an index at once.</summary>
    /// <param name="backwards">Whether it is counted from the end of the list.</param>
    public void SetFocusImmediate(int focusIndex, bool backwards)
    {
        mScrollView?.StopSpring();
        mScrollView?.MoveTo(GetFocusPos(focusIndex, backwards));
    }

    /// <inheritdoc cref="SetFocusImmediate"/>
    public Vector2 GetFocusPos(int index, bool backwards) => backwards ? GetFocusPosFromEnd(Math.Max(index, 0)) : GetFocusPos(Math.Max(index, 0));

    public void DragToInitPos() => mScrollView?.SpringTo(Home, FOCUS_STRENGTH);

    /// <param name="added">A widget. It moves into the list.</param>
    public void ShowAddObject(Widget? added, bool isShow)
    {
        added.SetActiveSelf(isShow);
        if (added == null)
            return;
        Vector2 middle = LeaveRoom(isShow ? added.Size.Y : 0);
        if (added.Node.Parent != mItemParent)
            added.Node.SetParent(mItemParent);
        added.Node.Position = middle;
    }

    protected override Rect ViewOf(Panel panel)
    {
        Rect view = panel.Clip;
        float height = (mViewSizeCustom.Live?.Height ?? view.Height) / zoom;
        float top = mViewSizeCustom.Live is { } frame ? frame.Bounds(panel.Node).Top - panel.ClipOffset.Y : view.Top;
        Vector2 size = new(mViewSizeCustom.Live?.Width ?? view.Width, height);
        return new Rect(view.Center.X - size.X / 2, top - height, size.X, height);
    }

    protected override void OnMoved()
    {
        if (mCallbackCenter != null && mCenterScale != 0 && mScrollView is { Panel: { } panel } view)
        {
            Vector2 middle = view.Node.ToWorld(panel.ClipArea.Center);
            Node? nearest = Rows.Where(row => row.Active).MinBy(row => view.Movement == Movement.Horizontal
                ? Math.Abs(row.WorldPosition.X - middle.X)
                : Math.Abs(row.WorldPosition.Y - middle.Y));
            foreach (Node row in Rows)
                mCallbackCenter(row, row == nearest ? IN_MIDDLE : ELSEWHERE);
        }
        mPrevPos = mScrollView?.Node.Position ?? Vector2.Zero;
    }

    /// <summary>It only shows the place here.</summary>
    protected override void OnScrollBar() { }
}
