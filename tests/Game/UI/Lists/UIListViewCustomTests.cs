/*
 * Checks where a scrolling list puts its rows and how many it keeps. The constructor builds a view
 * with 50 rows, and the tests scroll it or change it and measure the rows from a node that doesn't
 * scroll. Up is positive: the view reaches from 200 down to -200 and shows four rows of 100.
 */
namespace Tests.Game.UI.Lists;

/// <summary>Rows of 200 × 100 below a sign of 60 in a view of 400.</summary>
public sealed class UIListViewCustomTests : AppTest
{
    private readonly ScrollView view;
    private readonly UIListViewCustom list;
    private readonly Area sign;
    private readonly Node home;

    public UIListViewCustomTests()
    {
        home = new Node("home", app.Root);
        Node node = new("list", home);
        node.Add<Panel>().Clip = Rect.Around(Vector2.Zero, new Vector2(200, 400));
        view = node.Add<ScrollView>();
        Node row = new("row", node);
        row.Add<Area>().Size = new Vector2(200, 100);
        sign = new Node("sign", home).Add<Area>();
        sign.Size = new Vector2(200, 60);
        list = node.Add<UIListViewCustom>();
        (list.mScrollView, list.mItem) = (view, row);
        // View and row template have to be set before Init, and the count comes after it.
        list.Init();
        list.SetItemCount(50);
    }

    [Fact]
    public void TheSignScrollsWithTheRows()
    {
        list.ShowAddObject(sign, isShow: true);
        // The sign takes the 60 units from 200 to 140, and the first row begins below it.
        Assert.Equal((200, 140), (sign.Bounds(home).Top, sign.Bounds(home).Bottom));
        Assert.Equal(140, RowAt(0).Top);

        view.MoveTo(list.GetFocusPos(7));
        Assert.Equal(200, RowAt(7).Top);
        view.MoveTo(list.GetFocusPos(49));
        // The last row can't be brought to the top, as nothing follows it. It ends at the lower
        // edge instead.
        Assert.Equal(-200, RowAt(49).Bottom);
        view.MoveTo(list.GetFocusPos(0));
        Assert.Equal(200, sign.Bounds(home).Top);

        list.ShowAddObject(sign, isShow: false);
        Assert.False(sign.Node.Active);
        Assert.Equal(200, RowAt(0).Top);
    }

    [Fact]
    public void ASmallerListNeedsMoreRowsAndKeepsThem()
    {
        int rows = list.ScrollShowMaxItemCount;
        list.UpdateScale(0.5f);
        int more = list.ScrollShowMaxItemCount;
        list.UpdateScale(1);
        // At half size the rows are 50 high, so eight fit instead of four. The four added ones are
        // kept when the size returns.
        Assert.Equal((rows + 4, rows + 4), (more, list.ScrollShowMaxItemCount));
        Assert.Equal(200, RowAt(0).Top);
        view.MoveTo(list.GetFocusPos(30));
        Assert.Equal(200, RowAt(30).Top);
    }

    [Fact]
    public void OneRowIsInTheMiddle()
    {
        Dictionary<string, int> told = [];
        list.mCenterScale = 1;
        list.mCallbackCenter = (row, place) => told[row.Name] = place;
        list.SetFocusImmediate(10, backwards: false);
        // Row 10 is at the top, so row 11 ends exactly in the middle, at 0. Moving by 20 puts it
        // from 80 to -20, and the middle lies clearly within it.
        view.MoveBy(new Vector2(0, -20));
        Assert.Equal("11", Assert.Single(told, row => row.Value == 0).Key);
        Assert.Equal(list.ScrollShowMaxItemCount, told.Count);
        Assert.Equal(view.Node.Position, list.mPrevPos);
    }

    /// <summary>
    /// Four rows fill the view, so 46 is the highest index that can be first. Counted from the end,
    /// 6 gives 46 - 6 = 40, and 99 stops at 0.
    /// </summary>
    [Theory]
    [InlineData(3, false, 3)]
    [InlineData(99, false, 46)]
    [InlineData(0, true, 46)]
    [InlineData(6, true, 40)]
    [InlineData(99, true, 0)]
    public void AnIndexCanBeCountedFromBothEnds(int index, bool backwards, int first)
    {
        list.SetFocusImmediate(index, backwards);
        Assert.Equal(200, RowAt(first).Top);
    }

    [Fact]
    public void RowsCanBeFilledOneByOne()
    {
        List<int> filled = [];
        list.OnUpdateItem = (index, _) => filled.Add(index);
        // The first row is filled at once, and each frame after that fills one more.
        list.Run(list.RefreshRoutine());
        Assert.Equal([0], filled);
        app.Step(list.ScrollShowMaxItemCount);
        Assert.Equal(Enumerable.Range(0, list.ScrollShowMaxItemCount), filled);
    }

    [Fact]
    public void ItStaysWhereItIsDraggedToAndBeginsWhereItIsTold()
    {
        list.SetAlwaysDragable();
        // Two rows are shorter than the view, which would leave nothing to scroll, yet dragging
        // has to stay possible.
        list.SetItemCount(2);
        Assert.True(view.Enabled);
        view.MoveBy(new Vector2(0, -70));
        list.Refresh();
        app.StepFor(1);
        // 200 - 70 = 130: neither the refresh nor the second that passes pulls the list back. The
        // start position below then moves it by 20 more.
        Assert.Equal(130, RowAt(0).Top);
        list.SetInitPos(new Vector2(0, -20));
        Assert.Equal(110, RowAt(0).Top);
    }

    /// <summary>
    /// Measured from home, because the list's own node moves when it is scrolled.
    /// </summary>
    private Rect RowAt(int index) => list.GetItemObject(index)!.Get<Area>()!.Bounds(home);
}
