/*
 * Scrolls a UIListView through up to 10,000 items and checks that a small set of row nodes serves
 * them. The constructor builds the list and hooks OnUpdateItem, which notes in shown the index
 * that a row node holds and counts the calls in bound. The tests then set an item count, move the
 * view directly or by SetFocus, and read the rows back through GetItemObject or those two fields.
 */
namespace Tests.Game.UI.Lists;

/// <summary>Rows of 100 × 50 in a view of 250 × 400: two to a line, eight lines seen and two to spare.</summary>
public sealed class UIListViewTests : AppTest
{
    private readonly Dictionary<Node, int> shown = [];
    private readonly ScrollView view;
    private readonly UIListView list;
    private int bound;

    public UIListViewTests()
    {
        // The list starts at (7, -30) and not at zero, so the positions expected below carry this
        // offset.
        Node node = new("list") { Position = new Vector2(7, -30) };
        Panel panel = node.Add<Panel>();
        panel.Clip = Rect.Around(Vector2.Zero, new Vector2(250, 400));
        view = node.Add<ScrollView>();
        Node row = new("row", node);
        row.Add<Area>().Size = new Vector2(100, 50);
        list = node.Add<UIListView>();
        list.mScrollView = view;
        list.mItem = row;
        node.SetParent(app.Root);
        list.OnUpdateItem = (index, thing) =>
        {
            shown[thing] = index;
            bound++;
        };
        // Init comes last, when the scroll view, the row template and the callback are in place.
        list.Init();
    }

    [Fact]
    public void AFewRowsServeTenThousand()
    {
        list.SetItemCount(10_000);
        Assert.Equal(20, list.ScrollShowMaxItemCount);
        Assert.Equal(20, bound);

        // 6300 steps of 40 make 252,000, which is past the end at 5000 lines * 50 - 400 = 249,600,
        // so index 9999 is reached. A step is shorter than a line, so no line is jumped over.
        for (int i = 0; i < 6300; i++)
        {
            view.MoveBy(new Vector2(0, 40));
            AssertFilled();
        }
        Assert.Equal(9999, shown.Values.Max());
        Assert.Equal(20, view.Node.Children.Count(child => child.Name != "row"));
        // That is about one call for each index: a row that stays in sight isn't bound again at
        // every move.
        Assert.InRange(bound, 9_990, 10_010);
    }

    [Fact]
    public void ScrollingAllocatesNothing()
    {
        list.SetItemCount(10_000);
        // Without the callback, the dictionary of this class can't add to the count. The first run
        // covers 6500 and the measured one 5200, so what is made on first use is there before
        // measuring begins.
        list.OnUpdateItem = null;
        Scroll(500);
        view.MoveTo(list.GetFocusPos(0));

        long before = GC.GetAllocatedBytesForCurrentThread();
        Scroll(400);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Scroll(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                view.MoveBy(new Vector2(0, 13));
                app.Step();
            }
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(120)]
    public void AnOddLastCellStaysEmptyAndTheViewStopsThere(float roomAtEnd)
    {
        list.mRoomAtEnd = roomAtEnd;
        list.Fit();
        // 31 items take 16 lines, with index 30 alone in the last. Y therefore ends at -30 + 800 -
        // 400 = 370, or at 490 with 120 of room.
        list.SetItemCount(31);
        list.SetFocus(99, 30);
        app.Step(100);

        Assert.Equal(new Vector2(7, -30 + 16 * 50 + roomAtEnd - 400), view.Node.Position);
        Assert.True(list.GetItemObject(30)!.Active);
        Assert.Null(list.GetItemObject(32));
        Assert.Equal(Vector2.Zero, view.Overshoot());
    }

    [Fact]
    public void AShorterListComesBackIntoRangeAndStandsStill()
    {
        list.SetItemCount(100);
        list.SetFocus(99, 30);
        app.Step(100);
        bool ended = false;

        // Five items take three lines, 150 of the 400 in view, so nothing is left to scroll and
        // the view is disabled at its start.
        list.SetItemCount(5, UIListView.ItemInitType.None);
        list.Refresh(() => ended = true);
        app.Step(50);

        Assert.True(ended);
        Assert.Equal(new Vector2(7, -30), view.Node.Position);
        Assert.False(view.Enabled);
        Assert.Equal(5, view.Node.Children.Count(child => child.Active));
    }

    [Fact]
    public void DraggingPastTheEndAsksForMore()
    {
        List<UIListView.Side> sides = [];
        list.SetItemCount(100);
        list.mOnScrollOff = sides.Add;
        view.MoveTo(list.GetFocusPos(99));
        // 49 past the end is still quiet, 51 is not.
        view.MoveBy(new Vector2(0, 49));
        Assert.Empty(sides);
        view.MoveBy(new Vector2(0, 2));
        view.MoveTo(list.GetFocusPos(0) - new Vector2(0, 60));
        Assert.Equal([UIListView.Side.Bottom, UIListView.Side.Top], sides);
    }

    /// <summary>Every cell that can be seen has a row with its index.</summary>
    private void AssertFilled()
    {
        float offset = Math.Min(view.Node.Position.Y + 30, 5000 * 50 - 400);
        for (int line = (int)(offset / 50); line * 50 < offset + 400; line++)
        {
            Node? row = list.GetItemObject(line * 2 + 1);
            Assert.True(row is { Active: true } && shown[row] == line * 2 + 1, $"line {line} is missing at {offset}");
        }
    }
}
