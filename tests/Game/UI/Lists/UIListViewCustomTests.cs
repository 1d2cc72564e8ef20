namespace Game.Tests.UI.Lists;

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
        list.Init();
        list.SetItemCount(50);
    }

    [Fact]
    public void TheSignScrollsWithTheRows()
    {
        list.ShowAddObject(sign, isShow: true);
        Assert.Equal((200, 140), (sign.Bounds(home).Top, sign.Bounds(home).Bottom));
        Assert.Equal(140, RowAt(0).Top);

        view.MoveTo(list.GetFocusPos(7));
        Assert.Equal(200, RowAt(7).Top);
        view.MoveTo(list.GetFocusPos(49));
        Assert.Equal(-200, RowAt(49).Bottom);
        view.MoveTo(list.GetFocusPos(0));
        Assert.Equal(200, sign.Bounds(home).Top);

        list.ShowAddObject(sign, isShow: false);
        Assert.False(sign.Node.Active);
        Assert.Equal(200, RowAt(0).Top);
    }

    private Rect RowAt(int index) => list.GetItemObject(index)!.Get<Area>()!.Bounds(home);
}
