/*
 * Checks single UI parts on the plain app of WindowTest: a flying object, localized labels,
 * windows that stretch with the screen, item icons and pivot sprites. Each test builds its nodes
 * in code, assigns the fields that a template would fill, drives the part by steps, resizes or
 * direct calls, and compares the resulting positions, sizes or texts.
 */
namespace Tests.Game.UI.Parts;

public sealed class PartsTests : WindowTest
{
    [Fact]
    public void AFlightArrivesOnceHoweverOftenTheObjectIsHidden()
    {
        int arrivals = 0;
        Node coin = new("coin", app.Root);
        UIMoveDirect flight = coin.Add<UIMoveDirect>();
        flight.mAniSpeed = flight.mAniCurve = flight.mScaleCurveX = flight.mScaleCurveY = flight.mAniAlpha = new Curve((0, 0), (1, 1));
        flight.mStartSprite = coin.Add<Area>();
        flight.mDurationAppear = 0.2f;
        // With the time scale at zero the flight must still move, so it can't depend on scaled
        // time.
        app.TimeScale = 0;

        flight.StartDirect(Vector2.Zero, app.Root.ToWorld(new Vector2(300, 400)), () => arrivals++);
        app.Step(35);
        // After 35 frames the coin is still under way to X = 300; the next 30 have to bring it
        // there.
        Assert.InRange(coin.Position.X, 50, 280);
        app.Step(30);
        // Showing and hiding the coin after its arrival must not call back a second time.
        coin.Active = true;
        coin.Active = false;

        Assert.Equal(new Vector2(300, 400), coin.Position);
        Assert.Equal(1, arrivals);
    }

    [Fact]
    public void HiddenLabelsLearnAnotherLanguageAtOnce()
    {
        UICustomLabel label = new Node("label", app.Root).Add<UICustomLabel>();
        label.mStringKey = 100000089;
        Assert.Equal("Quit?", label.Text);
        label.Node.Active = false;
        UICustomLabel written = new Node("label", app.Root).Add<UICustomLabel>();
        written.mStringKey = 100000089;
        // A text set by hand wins over the key, so the change of language below must leave it
        // alone.
        written.Text = "Hetty";

        // The Korean table is mounted first and the language chosen before the table is loaded,
        // since the file's name depends on the language. The hidden label is then read without
        // being shown again.
        app.Assets.MountBuiltIn(new AssetTexts { ["tables/text_system_kr.csv"] = "index,text\n100000089,나갈까요?" });
        LocailManager.Instance.ChangeLanguage(LanguageType.Korean);
        GameTableManager.Instance.LoadReourceLocailTable();
        LocailManager.Instance.LoadFont();

        Assert.Equal("나갈까요?", label.Text);
        Assert.Equal("Hetty", written.Text);
    }

    [Fact]
    public void WindowsStretchFromTheirTemplateEachTime()
    {
        Node root = new("window");
        Panel list = new Node("list", root) { Position = new Vector2(0, 10) }.Add<Panel>();
        list.Clip = Rect.Around(Vector2.Zero, new Vector2(900, 1000));
        UIRatioScreenStretch stretch = root.Add<UIRatioScreenStretch>();
        stretch.mStrechScrollHalfBottom = [list];
        stretch.mAnchorLeft = [new Node("left", root) { Position = new Vector2(-500, 0) }];
        // The window is put together outside the tree and joins it only when its lists of
        // stretched parts are assigned.
        root.SetParent(app.Root);

        app.Screen.Resize(1080, 2400);
        // This screen shows 240 more at each end. The list takes the lower 240 and its middle
        // sinks by half of that, from 10 to -110, so its top edge stays at 510.
        Assert.Equal(1240, list.Clip.Height, 0.01f);
        Assert.Equal(-110, list.Node.Position.Y, 0.01f);

        app.Screen.Resize(1536, 2048);
        // The width gains 180 on both sides, 900 + 360 = 1260. The height is 1000 again and not
        // 1240, because each resize starts from the template's values and not from the last
        // result.
        Assert.Equal(new Vector2(1260, 1000), list.Clip.Size);
        Assert.Equal(-680, stretch.mAnchorLeft[0].Position.X);
    }

    [Fact]
    public void AFramedWindowGrowsBothWaysWithMoreRowsInIt()
    {
        Node window = new("window");
        Area frame = new Node("frame", window).Add<Area>();
        frame.Size = new Vector2(1000, 1500);
        Node foot = new("foot", window) { Position = new Vector2(0, -750) };
        Node list = new("list", window);
        list.Add<Panel>().Clip = Rect.Around(Vector2.Zero, new Vector2(900, 1000));
        ScrollView view = list.Add<ScrollView>();
        UIListView rows = list.Add<UIListView>();
        Node row = new("row", list);
        row.Add<Area>().Size = new Vector2(900, 100);
        (rows.mScrollView, rows.mItem) = (view, row);
        UIRatioScreenStretch stretch = window.Add<UIRatioScreenStretch>();
        (stretch.mIsFramed, stretch.mStrechScrollHalfBottom, stretch.mStrechBottom, stretch.mAnchorBottom) = (true, [list.Get<Panel>()!], [frame], [foot]);
        window.SetParent(app.Root);
        rows.Init();
        rows.SetItemCount(50);
        view.MoveTo(rows.GetFocusPos(20));
        float top = frame.Bounds(app.Root).Top;

        app.Screen.Resize(1080, 2400);
        Rect tall = frame.Bounds(app.Root);
        // A framed window shares the 240 between both ends: its top goes from 750 to 870 and its
        // bottom from -750 to -870, and the foot goes along with the bottom edge.
        Assert.Equal((top + 120, -top - 120), (tall.Top, tall.Bottom));
        Assert.Equal(tall.Bottom, app.Root.ToLocal(foot.WorldPosition).Y, 0.01f);
        Assert.Equal(rows.GetFocusPos(20), list.Position);
        // Rows are 100 high, so a clip of 1000 shows ten of them from item 20 on. Item 31 lies in
        // the room that was added.
        Assert.True(rows.GetItemObject(31) is { Active: true });

        app.Screen.Resize(1920, 1080);
        // A wide screen gives a framed window nothing, so it returns to its template size while
        // the list keeps its place at item 20.
        Assert.Equal(new Vector2(1000, 1500), frame.Size);
        Assert.Equal(rows.GetFocusPos(20), list.Position);
    }

    [Theory]
    [InlineData(5, "Special")]
    [InlineData(6, "")]
    public void AnItemIsShownInTheLookOfItsKind(int item, string look)
    {
        app.Assets.Mount(new AssetTexts
        {
            ["tables/item.csv"] = "index,invenType,package,icon\n5,Special,1,icon_gift",
        });
        GameTableManager.Instance.AddTable<ItemTable>("item.csv");
        Node root = new("item", app.Root);
        UIStandardItem icon = root.Add<UIStandardItem>();
        // One part for each kind but None, named after it, so the names of the active children
        // tell which look was chosen.
        icon.mItemList = [.. Enum.GetValues<ItemType>().Where(type => type != ItemType.None)
            .Select(type => new Node($"{type}", root).Add<UIStandardItemBase>())];
        icon.mCollider = root.Add<TouchArea>();

        icon.SetItem(item, isShowShadow: true);

        // Item 6 isn't in the table and must leave no look active. Two looks at once would show up
        // as two names.
        Assert.Equal(look, string.Join(' ', root.Children.Where(child => child.Active).Select(child => child.Name)));
    }

    [Fact]
    public void PivotSpritesTakeAnEvenSizeOnTheirPoint()
    {
        // 31 × 17 is rounded up to 32 × 18. The sprite's own pivot (1, 0) puts the box left of the
        // point and above it, while the custom pivot (1, 1) puts it left and below.
        SpriteInfo die = new("die", "atlas/odd.png", new PixelRect(0, 0, 31, 17), new Vector2(31, 17), default, new Vector2(1, 0));
        app.Assets.Mount(new AssetTexts { ["atlas/odd.csv"] = SpriteTable.Write([die]) });
        UISpritePivot chosen = new Node("chosen", app.Root).Add<UISpritePivot>();
        chosen.mPivotCustom = Vector2.One;
        chosen.Image = "die";
        UI2DSpritePivot own = new Node("own", app.Root).Add<UI2DSpritePivot>();
        own.nextSprite = "die";
        app.Step();

        chosen.MakePixelPerfect();
        own.MakePixelPerfect();

        Assert.Equal(new Rect(-32, -18, 32, 18), chosen.Box);
        Assert.Equal(new Rect(-32, 0, 32, 18), own.Box);
    }
}
