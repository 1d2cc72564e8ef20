namespace Game.UI.Lists;

/// <summary>
/// Shows a list of any length with a few row objects: those that leave the view on one side come back on the
/// other with another index. The owner fills a row whenever it is told to.
/// </summary>
public class UIListView : Component
{
    public enum ItemInitType
    {
        None,

        /// <summary>Fills the rows where they are.</summary>
        Refresh,

        /// <summary>Goes back to the start first.</summary>
        Reset,
    }

    /// <summary>The end past which the player drags.</summary>
    public enum Side
    {
        Top = 1,
        Left = 3,
        Right = 5,
        Bottom = 7,
    }

    private const float BACK_STRENGTH = 80;

    [Required]
    public ScrollView? mScrollView;

    /// <summary>Shows and changes how far the list is scrolled.</summary>
    public Slider? mScrollbar;

    /// <summary>The row that all others are copies of. An area on it says how much room one takes.</summary>
    [Required]
    public Node? mItem;

    /// <summary>Between the rows.</summary>
    public Vector2 mItemPadding;

    /// <summary>After the last row, so that it can be scrolled out from behind whatever covers the list's end.</summary>
    public float mRoomAtEnd;

    /// <summary>Lines beyond those that can be seen.</summary>
    public int mAddRowORColumn = 2;

    /// <summary>How far past an end the player has to drag before <see cref="mOnScrollOff"/> hears of it.</summary>
    public float mScrollOverValue = 50;

    private readonly List<string> names = [];
    private ListViewItem[] rows = [];
    private ListGrid grid;
    private Vector2 cellSize;
    private Vector2 home;
    private bool isHeard;
    private int mGetItemCount;

    /// <summary>Fills a row with what belongs to an index.</summary>
    public Action<int, Node>? OnUpdateItem { get; set; }
    public Action? OnStopMoving { get; set; }

    /// <summary>Told again and again while the player drags past an end, as for the next page.</summary>
    public Action<Side>? mOnScrollOff { get; set; }

    public int GetItemCount => mGetItemCount;

    /// <summary>How many row objects there are.</summary>
    public int ScrollShowMaxItemCount => rows.Length;
    public int GetRowCount => grid.IsHorizontal ? grid.PerLine : grid.Lines;
    public int GetColumnCount => grid.IsHorizontal ? grid.Lines : grid.PerLine;
    public Vector2 GetItemSize => grid.Cell - mItemPadding;

    /// <summary>From one cell to the next.</summary>
    public Vector2 TotalItemSize => grid.Cell;

    /// <summary>What the rows hang on.</summary>
    public virtual Node mItemParent => mScrollView.Live?.Node ?? Node;

    /// <summary>Where the scroll view stands at the start of the list.</summary>
    protected Vector2 Home => home;
    protected IEnumerable<Node> Rows => rows.Select(row => row.mGameObject);

    /// <summary>Whether the list can be dragged even when all of it is seen, and stays wherever it is dragged to.</summary>
    protected virtual bool IsAlwaysDragable => false;

    /// <summary>How far the whole grid is moved from where it would lie.</summary>
    protected virtual Vector2 Shift => Vector2.Zero;

    private float Offset => grid.Along((mScrollView.Live?.Node ?? Node).Position - home);
    private float Range => Math.Max(0, grid.ContentLength(mGetItemCount) - grid.ViewLength);

    /// <summary>Makes the rows. Without a size, that of the template is taken.</summary>
    public void Init(float itemSizeX = 0, float itemSizeY = 0, int addRowORColumn = 2)
    {
        foreach (ListViewItem row in rows)
            row.mGameObject.Destroy();
        rows = [];
        mAddRowORColumn = addRowORColumn;
        if (mScrollView.Live is not { Panel: not null } view || mItem.Live is not { } template)
            return;
        template.Active = false;
        // It may have been moved since, and be scrolled.
        home = view.Home;
        if (!isHeard)
        {
            isHeard = true;
            Own(view.Moved.Add(OnMove), forLife: true);
            Own(view.Stopped.Add(() => OnStopMoving?.Invoke()), forLife: true);
            if (mScrollbar != null)
                Own(mScrollbar.Changed.Add(OnScrollBar), forLife: true);
        }
        view.StopSpring();
        view.MoveTo(home);
        view.Extent = () => grid.Extent(mGetItemCount);
        cellSize = new Vector2(itemSizeX, itemSizeY);
        Measure();
        UpdateScroll();
    }

    /// <summary>Fills the room there is now, after the panel was made longer or shorter.</summary>
    public void Fit()
    {
        if (rows.Length == 0 || mScrollView.Live is not { } view)
            return;
        view.StopSpring();
        home = view.Home;
        Measure();
        view.InvalidateBounds();
        Refresh();
    }

    public void SetItemCount(int count, ItemInitType itemInitType = ItemInitType.Refresh)
    {
        mScrollView?.StopSpring();
        // Others have moved up under the finger that took one away.
        if (count < mGetItemCount)
        {
            foreach (TouchArea button in Rows.SelectMany(row => row.GetAll<TouchArea>(Search.BelowWithHidden)))
                button.Renew();
        }
        mGetItemCount = Math.Max(0, count);
        mScrollView?.InvalidateBounds();
        if (itemInitType == ItemInitType.Reset)
            ResetPosition();
        if (itemInitType != ItemInitType.None)
            Refresh();
    }

    /// <summary>Fills every row anew and brings the view back into range, which may take a moment.</summary>
    public void Refresh(Action? endCallBack = null)
    {
        foreach (ListViewItem row in rows)
            row.mIndex = -1;
        UpdateScroll();
        BringIntoRange(endCallBack);
    }

    /// <summary>The same, a row in each frame, for rows that take long to fill.</summary>
    public IEnumerator<Wait> RefreshRoutine()
    {
        foreach (ListViewItem row in rows)
        {
            Bind(row, row.mIndex);
            if (row.mGameObject.Active)
                yield return Wait.Frame;
        }
        BringIntoRange(endCallBack: null);
    }

    public void ResetPosition()
    {
        mScrollView?.Momentum = Vector2.Zero;
        mScrollView?.MoveTo(GetFocusPos(0));
    }

    /// <summary>Scrolls to an index; too large a one is the last.</summary>
    public void SetFocus(int index, float strength, Action? onFinished = null) =>
        mScrollView?.SpringTo(GetFocusPos(FocusIndexCheck(index)), strength, () =>
        {
            Refresh();
            onFinished?.Invoke();
        });

    /// <summary>The index itself, or the nearest that there is.</summary>
    public int FocusIndexCheck(int index) => Math.Clamp(index, 0, Math.Max(0, mGetItemCount - 1));

    /// <summary>Where the scroll view stands when it shows the line of an index.</summary>
    public Vector2 GetFocusPos(int index) => home + grid.Way(Math.Min(grid.OffsetOf(grid.LineOf(index)), Range));

    /// <summary>The row that shows an index now, if any.</summary>
    public Node? GetItemObject(int realIDX)
    {
        ListViewItem? row = realIDX < 0 || rows.Length == 0 ? null : rows[realIDX % rows.Length];
        return row?.mIndex == realIDX ? row.mGameObject : null;
    }

    /// <summary>The middle of an index's cell, in the space of the rows or in the world.</summary>
    public Vector2 GetIndexPos(int realIndex, bool isWorld = false)
    {
        Vector2 place = grid.PlaceOf(realIndex);
        return isWorld ? mItemParent.ToWorld(place) : place;
    }

    public float GetContentsSize() => grid.ContentLength(mGetItemCount);

    /// <summary>The same for an index that is counted from the end: 0 stands for the end itself.</summary>
    protected Vector2 GetFocusPosFromEnd(int index) => home + grid.Way(Math.Max(0, Range - grid.LineOf(index) * grid.Step));

    /// <summary>Leaves room before the first row, and tells where its middle lies among the rows.</summary>
    protected Vector2 LeaveRoom(float room)
    {
        grid = grid with { Head = room };
        mScrollView?.InvalidateBounds();
        Refresh();
        return grid.PlaceOf(0) + grid.Way((grid.Step + room) / 2);
    }

    /// <summary>Lays the grid out for what is seen now, with as many rows as that takes. Those that it took before stay.</summary>
    protected void Measure()
    {
        if (mScrollView.Live is not { Panel: { } panel } view || mItem.Live is not { } template)
            return;
        grid = new ListGrid(
            ViewOf(panel), panel.Softness, view.Movement == Movement.Horizontal, template.Get<Area>()?.Box ?? template.WidgetBounds(hidden: true),
            cellSize, mItemPadding, mAddRowORColumn)
        { Head = grid.Head, Tail = mRoomAtEnd, Shift = Shift };
        rows = [.. rows, .. Enumerable.Range(0, Math.Max(0, grid.RowCount - rows.Length)).Select(_ => new ListViewItem(template.Copy(mItemParent)))];
    }

    /// <summary>What is seen of the list.</summary>
    protected virtual Rect ViewOf(Panel panel) => panel.Clip;

    /// <summary>The list has moved, and its rows with it.</summary>
    protected virtual void OnMoved() { }

    /// <summary>The scroll bar was dragged.</summary>
    protected virtual void OnScrollBar()
    {
        if (mScrollbar == null)
            return;
        float share = grid.IsHorizontal ? mScrollbar.Value : 1 - mScrollbar.Value;
        mScrollView?.StopSpring();
        mScrollView?.MoveTo(home + grid.Way(share * Range));
    }

    public void AllItemInActive()
    {
        foreach (ListViewItem row in rows)
            row.mGameObject.Active = false;
    }

    protected override void OnCreated() => mItem.SetActiveSelf(false);

    /// <summary>Gives the rows that left the view their next index.</summary>
    private void UpdateScroll()
    {
        if (rows.Length == 0)
            return;
        int first = grid.FirstIndex(Offset, mGetItemCount);
        for (int i = 0; i < rows.Length; i++)
        {
            // A row always serves the indexes that leave the same rest, so none has to be searched for.
            int index = first + ((i - first) % rows.Length + rows.Length) % rows.Length;
            if (rows[i].mIndex != index)
                Bind(rows[i], index);
        }
    }

    private void Bind(ListViewItem row, int index)
    {
        row.mIndex = index;
        row.mGameObject.Name = NameOf(index);
        row.mGameObject.Position = grid.PlaceOf(index);
        if (index < mGetItemCount)
            OnUpdateItem?.Invoke(index, row.mGameObject);
        row.mGameObject.Active = index < mGetItemCount;
    }

    private string NameOf(int index)
    {
        while (names.Count <= index)
            names.Add($"{names.Count}");
        return names[index];
    }

    private void BringIntoRange(Action? endCallBack)
    {
        float inRange = IsAlwaysDragable ? Offset : Math.Clamp(Offset, 0, Range);
        if (mScrollView is { } view && Math.Abs(inRange - Offset) >= 1 && (Range == 0 || Offset > Range))
            view.SpringTo(home + grid.Way(inRange), BACK_STRENGTH, () => OnInRange(endCallBack));
        else
            OnInRange(endCallBack);
    }

    private void OnInRange(Action? endCallBack)
    {
        ShowOnScrollBar();
        mScrollView?.Enabled = Range > 0 || IsAlwaysDragable;
        mScrollbar?.Node.SetActiveSelf(Range > 0);
        endCallBack?.Invoke();
    }

    private void OnMove()
    {
        UpdateScroll();
        ShowOnScrollBar();
        OnMoved();
        if (mOnScrollOff == null)
            return;
        if (Offset < -mScrollOverValue)
            mOnScrollOff(grid.IsHorizontal ? Side.Left : Side.Top);
        else if (Offset > Range + mScrollOverValue)
            mOnScrollOff(grid.IsHorizontal ? Side.Right : Side.Bottom);
    }

    private void ShowOnScrollBar()
    {
        float share = Range > 0 ? Math.Clamp(Offset / Range, 0, 1) : 0;
        mScrollbar?.Show(grid.IsHorizontal ? share : 1 - share);
    }
}
