/*
 * Sends touches and the back key through app.Input and checks who hears of them, mostly by
 * comparing names in a shared log. MakeArea builds the areas, whose click handlers write those
 * names, and lays them over each other at the middle, so depth, layer or state decides who is hit.
 * Touch plays whole gestures, while Input.Feed only queues raw events for the Step calls that
 * follow. Places are world positions or, through ToWorld, units of a node.
 */
namespace Tests.Engine.Touching;

/// <summary>From the hand to whatever lies under it.</summary>
public sealed class InputTests : AppTest
{
    private readonly List<string> log = [];

    [Fact]
    public void TheTopmostAreaIsClicked()
    {
        // The areas are made out of order, so that depth and not age must decide.
        var low = MakeArea("low", depth: 5);
        var high = MakeArea("high", depth: 7);
        MakeArea("middle", depth: 6);

        Assert.True(Touch.Click(high));
        // Click aims at the place of the low area, but the high one lies over it, gets the click
        // and logs it. That is the second "high".
        Assert.False(Touch.Click(low));
        high.Get<TouchArea>()!.Enabled = false;
        Touch.Click(low);

        Assert.Equal(["high", "high", "middle"], log);
    }

    /// <summary>A window opens under the hand, with its own button at the same place.</summary>
    [Theory]
    [InlineData(0.15f, 0, "play")]
    [InlineData(0.5f, 0, "play start")]
    [InlineData(0.15f, 60, "play start")] // a second finger, or a very quick hand
    public void ADoubleClickDoesNotPressWhatItHasBrought(float pause, float aside, string clicked)
    {
        var start = MakeArea("start", depth: 7);
        start.Active = false;
        MakeArea("play").Get<TouchArea>()!.Clicked.Add(() => start.Active = true);

        Touch.Tap(default);
        app.StepFor(pause);
        // An area reaches 100 units from its middle, so 60 aside is still on the new button. There
        // it counts as a fresh press after 0.15 s, while at the same place it takes the longer
        // pause.
        Touch.Tap(start.ToWorld(new(aside, 0)));

        Assert.Equal(clicked, string.Join(' ', log));
    }

    /// <summary>In its first pictures a window can't be seen, and on a slow machine they take long. What it will cover isn't pressed again.</summary>
    [Theory]
    [InlineData(0, false, "remove")]
    [InlineData(0.5f, false, "remove")]
    [InlineData(0.5f, true, "remove shade")]
    [InlineData(2, false, "remove remove")] // it stays as it is, and nobody is locked out
    public void ADoubleClickDoesNotReachBelowAWindowThatFadesIn(float pause, bool isSeen, string clicked)
    {
        // Inactive until "remove" is clicked, then there but invisible with alpha 0. Its layer
        // puts it over "remove" whatever the depths are.
        var window = new Node("window", app.Root) { Active = false };
        Panel panel = window.Add<Panel>();
        panel.Layer = Layer.Middle;
        panel.Alpha = 0;
        MakeArea("shade", parent: window);
        MakeArea("remove").Get<TouchArea>()!.Clicked.Add(() => window.Active = true);

        Touch.Tap(default);
        app.StepFor(pause);
        // After 0.5 s a visible window gets the tap itself, and an invisible one gets nothing but
        // still keeps it from "remove". After 2 s unseen it no longer does, and "remove" is
        // clicked again.
        panel.Alpha = isSeen ? 1 : 0;
        Touch.Tap(default);

        Assert.Equal(clicked, string.Join(' ', log));
    }

    /// <summary>He was clicking at something else when a price came to lie there. After a short rest he means it.</summary>
    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.7f, 0)]
    [InlineData(1.3f, 0)]
    [InlineData(1.6f, 5)]
    public void AFingerThatGoesOnClickingPaysForNothing(float pause, int paid)
    {
        var price = MakeArea("price", depth: 7);
        price.Get<TouchArea>()!.Dear = true;
        price.Active = false;
        MakeArea("story");
        // This tap clicks nothing because of the lock, which ends with the using. The price
        // appears only afterwards, under a hand that was already busy there.
        using (app.Input.Lock(this))
            Touch.Tap(default);
        price.Active = true;
        for (int i = 0; i < 5; i++)
        {
            // Each refused tap starts the rest anew: five taps 1.3 s apart take 6.5 s and still
            // pay nothing, while 1.6 s apart each one pays.
            app.StepFor(pause);
            // No finger stays quite still.
            Touch.Tap(price.ToWorld(new(i % 2 * 30, 0)));
        }
        Assert.Equal(paid, log.Count(it => it == "price"));

        // After a long enough rest the first tap pays, and so does the next one only 0.1 s later.
        // Hence two more, whatever was paid before.
        app.StepFor(1.6f);
        Touch.Tap(default);
        app.StepFor(0.1f);
        Touch.Tap(default);
        Assert.Equal(paid + 2, log.Count(it => it == "price"));
    }

    [Fact]
    public void WhoeverLooksForItWithTheBackKeyMeansIt()
    {
        var quit = MakeArea("quit", depth: 7);
        quit.Get<TouchArea>()!.Dear = true;
        quit.Active = false;
        app.Input.Back.Add(() => quit.Active = true);
        MakeArea("board");
        Touch.Tap(default);
        Touch.Back();
        // Half a second is enough here, although 0.7 s was too short for a dear area that appeared
        // without the back key.
        app.StepFor(0.5f);
        Touch.Tap(default);
        Assert.Equal(["board", "quit"], log);
    }

    [Fact]
    public void APanelCutsOffTouchesToo()
    {
        var panel = new Node("panel", app.Root);
        // The clip reaches 50 units from the middle and the area 100. So 40 is inside both, and 60
        // is on the area but cut off.
        panel.Add<Panel>().Clip = Rect.Around(Vector2.Zero, new(100, 100));
        var area = MakeArea("area", parent: panel);

        Touch.Tap(area.ToWorld(new(40, 0)));
        Touch.Tap(area.ToWorld(new(60, 0)));
        // So faint a panel passes no touches on, and the log keeps its single entry.
        panel.Get<Panel>()!.Alpha = 0.01f;
        Touch.Tap(area.ToWorld(new(40, 0)));

        Assert.Equal(["area"], log);
    }

    [Fact]
    public void PressAndReleaseOfOneFrameBothArrive()
    {
        Touch.Tap(new(0.25f, 0.5f));

        Assert.True(app.Input is { Pressed: true, Released: true, Held: false, TakenByUi: false });
        Assert.Equal(new(0.25f, 0.5f), app.Input.Position);
        app.Step();
        Assert.True(app.Input is { Pressed: false, Released: false });
    }

    [Fact]
    public void TwoTapsOfOneFrameAreTwoClicksInTwo()
    {
        MakeArea("area");
        for (int i = 0; i < 2; i++)
        {
            // Both taps wait in the queue before any frame runs. One step takes a press with its
            // release and leaves the second pair for the next, so no click is lost.
            app.Input.Feed(RawEvent.Down(default));
            app.Input.Feed(RawEvent.Up(default));
        }

        app.Step();
        Assert.Single(log);
        app.Step();
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void ASwipeWithinOneLongFrameIsSeenStepByStep()
    {
        app.Input.Feed(RawEvent.Down(default));
        app.Input.Feed(RawEvent.Move(new(50, 0)));
        app.Input.Feed(RawEvent.Up(new(100, 0)));

        List<(bool, bool, float)> seen = [];
        for (int i = 0; i < 3; i++)
        {
            app.Step();
            // The second frame is already at 100, where the finger is lifted, but the release
            // itself waits for the third. Rounding removes what the way from world to units adds.
            seen.Add((app.Input.Pressed, app.Input.Released, MathF.Round(app.Input.Position.X * App.UNITS_PER_WORLD)));
        }

        Assert.Equal([(true, false, 0), (false, false, 100), (false, true, 100)], seen);
    }

    [Fact]
    public void ADragKnowsEveryPlaceThatItPassed()
    {
        List<float[]> ways = [];
        MakeArea("area").Get<TouchArea>()!.Dragged.Add(press => ways.Add(InUnits(press.Way)));
        app.Input.Feed(RawEvent.Down(default));
        foreach (float x in (float[])[20, 50, 90])
            app.Input.Feed(RawEvent.Move(new(x, 0)));

        // One step for the press and one for the moves, which arrive together as a single drag.
        app.Step(2);
        Assert.Equal([0, 20, 50, 90], InUnits(app.Input.Way));
        app.Input.Feed(RawEvent.Up(new(120, 0)));
        app.Step(2);

        // The second way begins at 90, where the first ended, so the pieces join without a gap.
        // Once the finger is up, Way holds only the last place.
        Assert.Equal([[0, 20, 50, 90], [90, 120]], ways);
        Assert.Equal([120], InUnits(app.Input.Way));

        static float[] InUnits(IEnumerable<Vector2> way) => [.. way.Select(at => MathF.Round(at.X * App.UNITS_PER_WORLD))];
    }

    [Fact]
    public void NoClickComesFromInsideAnother()
    {
        var other = MakeArea("other").Get<TouchArea>()!;
        var area = MakeArea("area", depth: 1);
        // The inner click comes while the area's own is still being handled. It is dropped, so
        // "other" never logs.
        area.Get<TouchArea>()!.Clicked.Add(other.Click);

        Touch.Click(area);

        Assert.Equal(["area"], log);
    }

    [Fact]
    public void AShrinkingButtonIsStillClickedAtItsEdge()
    {
        var area = MakeArea("area");
        // Worked out before the area shrinks. At 0.9 it reaches only 90 units, so the release at
        // 98 falls outside and must count all the same.
        var edge = area.ToWorld(new(98, 0));

        Touch.Hold(edge);
        area.Scale = new(0.9f);
        Touch.Release(edge);

        Assert.Equal(["area"], log);
    }

    [Theory]
    [InlineData(11, 1)] // a shaky finger still clicks
    [InlineData(13, 0)] // a drag doesn't
    public void TwelveUnitsMakeADrag(float way, int clicks)
    {
        var area = MakeArea("area");

        Touch.Drag(area, new(way, 0));

        Assert.Equal(clicks, log.Count);
    }

    [Fact]
    public void AWindowThatOpensOverThePressTakesTheClickAway()
    {
        MakeArea("area");

        Touch.Hold(default);
        // The area was pressed but is no longer on top, and the window is on top but was never
        // pressed, so neither is clicked.
        MakeArea("window", depth: 1);
        Touch.Release(default);

        Assert.Empty(log);
        Assert.True(app.Input.TakenByUi);
    }

    [Fact]
    public void OnlyTheMainButtonClicks()
    {
        MakeArea("area");

        Touch.Tap(default, PointerButton.Secondary);

        Assert.Empty(log);
    }

    [Fact]
    public void ALockEndsWithItsKeyOrItsOwner()
    {
        var area = MakeArea("area");
        var owner = new Node("owner", app.Root).Add<Area>();

        app.Input.Lock("fade", owner);
        app.Input.Lock("reply");
        Touch.Click(area);
        // Ends "fade" through its owner, but "reply" has none and still holds. Only Unlock lets
        // the third click through.
        owner.Node.Active = false;
        Touch.Click(area);
        Assert.Empty(log);

        app.Input.Unlock("reply");
        Touch.Click(area);
        Assert.Equal(["area"], log);
    }

    [Fact]
    public void AnOldOwnerLeavesANewLockOfTheSameKey()
    {
        var owner = new Node("owner", app.Root).Add<Area>();
        app.Input.Lock("fade", owner);
        // Takes over the key without an owner, so the end of the first owner no longer unlocks it.
        app.Input.Lock("fade");

        owner.Node.Destroy();

        Assert.True(app.Input.Locks.Any);
    }

    [Fact]
    public void LocksStopTheBackKeyButNotTheFreeLayer()
    {
        app.Input.Back.Add(() => log.Add("back"));
        // Layers from Top on stay open to touches during a lock. The back key has no such
        // exception, so only the press after Unlock is logged.
        app.Input.Locks.FreeFrom = Layer.Top;
        var window = new Node("window", app.Root);
        window.Add<Panel>().Layer = Layer.Top;
        var retry = MakeArea("retry", parent: window);

        app.Input.Lock("reply");
        Touch.Back();
        Touch.Click(retry);
        app.Input.Unlock("reply");
        Touch.Back();

        Assert.Equal(["retry", "back"], log);
    }

    [Fact]
    public void PickFindsAChannelFromBelow()
    {
        // Made in an order that is neither up nor down, so the result must be sorted by Order: 1,
        // 5, 9. The cell lies there too, but on another channel.
        foreach (var (name, order, channel) in new[] { ("top", 9, 3), ("bottom", 1, 3), ("middle", 5, 3), ("cell", 7, 4) })
        {
            var node = new Node(name, app.Root) { Channel = channel };
            node.Add<SpriteRenderer>().Order = order;
            node.Add<HitArea>().Size = new(110, 110);
        }

        Assert.Equal(["bottom", "middle", "top"], Pick.All(Vector2.Zero, 3).Select(node => node.Name));
        Assert.Empty(Pick.All(new(0.1f, 0), 3));
    }

    /// <summary>
    /// Without a parent the area hangs on the root. The log handler is added first, ahead of any
    /// that a test adds.
    /// </summary>
    private Node MakeArea(string name, int depth = 0, Node? parent = null)
    {
        var node = new Node(name, parent ?? app.Root);
        var box = node.Add<Area>();
        box.Size = new(200, 200);
        box.Depth = depth;
        node.Add<TouchArea>().Clicked.Add(() => log.Add(name));
        return node;
    }
}
