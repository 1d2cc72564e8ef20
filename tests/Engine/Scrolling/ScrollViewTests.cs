/*
 * Drives a ScrollView by touches and by springs and reads the result from the Y of its node, which
 * moves with the rows while the window stays put. The rows reach from 300 down to -700 and the
 * window from 300 to -300, so Y rests between 0 at the top and 400 at the end. The constructor
 * builds this list afresh for each test.
 */
namespace Tests.Engine.Scrolling;

/// <summary>A window of 400 by 600 onto ten rows of 100.</summary>
public sealed class ScrollViewTests : AppTest
{
    private readonly ScrollView view;
    private readonly List<int> clicks = [];

    public ScrollViewTests()
    {
        var node = new Node("list", app.Root);
        node.Add<Panel>().Clip = Rect.Around(Vector2.Zero, new(400, 600));
        view = node.Add<ScrollView>();
        for (int i = 0; i < 10; i++)
        {
            // The loop variable is shared by all closures; without a copy every row would report
            // 10.
            int row = i;
            var child = new Node($"{i}", node) { Position = new(0, 250 - 100 * i) };
            child.Add<Area>().Size = new(400, 100);
            child.Add<Button>().Clicked.Add(() => clicks.Add(row));
        }
    }

    [Fact]
    public void ATapClicksTheRowAndADragScrolls()
    {
        // Ten units still count as a tap; the 150 below count as a scroll and must not click.
        Touch.Drag(view.Node.Find("3")!, new(0, 10));
        Assert.Equal([3], clicks);

        Touch.Drag(view.Node.Find("3")!, new(0, 150));

        Assert.Equal([3], clicks);
        Assert.InRange(view.Node.Position.Y, 130, 170);
        // The clip area is given in the node's own space, so it has to move against the node for
        // the window to stand still.
        Assert.Equal(0, view.Panel!.ClipArea.Center.Y + view.Node.Position.Y, tolerance: 0.01f);
    }

    [Fact]
    public void AGapBetweenRowsCanBeDraggedToo()
    {
        view.Node.Find("3")!.Destroy();

        // From -50, the middle of the destroyed row 3, where no row's Area takes the touch.
        Touch.Drag(view.Node.ToWorld(new(0, -50)), view.Node.ToWorld(new(0, 50)));

        Assert.True(view.Node.Position.Y > 50);
    }

    [Fact]
    public void AThrowGoesOnAndComesToRestWithinTheRows()
    {
        int stops = 0;
        view.Stopped.Add(() => stops++);

        Touch.Drag(view.Node.Find("4")!, new(0, 250), seconds: 0.1f);
        float released = view.Node.Position.Y;
        Assert.True(app.StepUntil(() => stops > 0, seconds: 10));

        Assert.True(view.Node.Position.Y > released);
        // The throw would carry on past the last row, but 400 is as far as the rows reach.
        Assert.Equal(400, view.Node.Position.Y, tolerance: 1);
        // Another 50 steps show that Stopped is raised once and not again while at rest.
        app.Step(50);
        Assert.Equal(1, stops);
    }

    [Fact]
    public void PastTheEndItSpringsBack()
    {
        Touch.Drag(view.Node.Find("0")!, new(0, -200), seconds: 0.5f);
        Assert.True(view.Node.Position.Y < -50);

        app.Step(150);

        Assert.Equal(0, view.Node.Position.Y);
    }

    [Fact]
    public void APressEndsASpringAndCallsItsOwner()
    {
        int calls = 0;
        view.SpringTo(new(0, 300), strength: 10, () => calls++);
        app.Step(3);

        Touch.Hold(Vector2.Zero);

        // The owner is called although the spring was cut short, so whoever waits for its end
        // isn't left waiting.
        Assert.Equal(1, calls);
        float stopped = view.Node.Position.Y;
        app.Step(20);
        Assert.Equal((1, stopped), (calls, view.Node.Position.Y));
    }

    [Fact]
    public void ASpringArrivesWhileHidden()
    {
        int calls = 0;
        view.SpringTo(new(0, 300), strength: 10, () => calls++);
        app.Step(3);

        view.Node.Active = false;
        app.Step(200);

        Assert.Equal((1, 300), (calls, view.Node.Position.Y));
        Assert.Null(view.Spring);
    }

    [Fact]
    public void ACallbackThatWasTakenOverIsNotCalledAsWell()
    {
        int calls = 0;
        var spring = view.SpringTo(new(0, 300), strength: 10, () => calls++);

        // Takes the callback out of the spring, which still runs to its goal; calling it is now up
        // to the taker.
        var taken = spring.TakeFinished();
        app.Step(200);

        Assert.Equal(0, calls);
        Assert.Equal(300, view.Node.Position.Y);
        taken!();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void ASpringWorksOnADisabledListAndInAStandingGame()
    {
        app.TimeScale = 0;
        view.Enabled = false;
        List<float> places = [];
        view.Moved.Add(() => places.Add(view.Node.Position.Y));

        // A disabled list ignores the finger, so the moves recorded later come from the spring
        // alone.
        Touch.Drag(view.Node.Find("3")!, new(0, 100));
        Assert.Empty(places);
        view.SpringTo(new(0, 100), strength: 8);
        app.Step(200);

        Assert.Equal(100, places[^1]);
        // Every reported place is a whole number, also on the way.
        Assert.All(places, place => Assert.Equal(MathF.Round(place), place));
    }

    [Fact]
    public void ShortContentStaysInsideTheWindow()
    {
        for (int i = 2; i < 10; i++)
            view.Node.Find($"{i}")!.Destroy();

        Assert.Equal(Vector2.Zero, view.Overshoot());
        // Two rows fill 200 of the 600, so they may move from 0 down to -400. Overshoot gives the
        // way back into that range: -100 from 100, and 100 from -500.
        Assert.Equal(new(0, -100), view.Overshoot(new(0, 100)));
        Assert.Equal(new(0, 100), view.Overshoot(new(0, -500)));
    }
}
