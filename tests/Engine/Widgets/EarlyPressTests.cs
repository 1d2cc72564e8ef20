namespace Tests.Engine.Widgets;

/// <summary>What takes no press yet shows that it felt the finger, and hops as soon as the next one counts.</summary>
public sealed class EarlyPressTests : AppTest
{
    private readonly Node below;
    private readonly Node button;
    private int clicks;

    public EarlyPressTests()
    {
        below = Make<TouchArea>("below");
        button = Make<Button>("button");
        button.Get<TouchArea>()!.Clicked.Add(() => clicks++);
        button.Active = false;
    }

    [Theory]
    [InlineData("its price is seen too late", 1.4f)]
    [InlineData("a double click brought it", 0.2f)]
    [InlineData("it was told to rest", 0.7f)]
    [InlineData("nothing may be touched", 0.9f)]
    public void TheHopTellsWhenThePressCounts(string why, float rest)
    {
        IDisposable? untouched = null;
        TouchArea area = button.Get<TouchArea>()!;
        if (why == "a double click brought it")
            below.Get<TouchArea>()!.Clicked.Add(() => button.Active = true);
        if (!why.Contains("may"))
            Touch.Tap(default);
        button.Active = true;
        if (why == "its price is seen too late")
            area.Dear = true;
        else if (why == "it was told to rest")
            area.Rest(0.8f);
        else if (why == "nothing may be touched")
            untouched = app.Input.Lock(this);
        app.StepFor(0.1f);

        Touch.Tap(default);
        app.StepFor(rest - 0.1f);
        Assert.True(button.Squash < 1);
        Assert.Equal(0, clicks);
        untouched?.Dispose();
        Assert.True(app.StepUntil(() => button.Squash > 1, 0.3f));

        Touch.Tap(default);
        Assert.Equal(1, clicks);
        app.StepFor(1);
        Assert.Equal(1, button.Squash);
    }

    [Fact]
    public void NothingHopsBelowAWindowThatHasComeMeanwhile()
    {
        button.Active = true;
        button.Get<TouchArea>()!.Rest(0.5f);
        Touch.Tap(default);
        app.StepFor(0.2f);
        Make<TouchArea>("window");
        Assert.False(app.StepUntil(() => button.Squash > 1, 2));
        Assert.Equal(1, button.Squash);
    }

    private Node Make<T>(string name) where T : Component, new()
    {
        Node node = new(name, app.Root);
        Area box = node.Add<Area>();
        (box.Size, box.Depth) = (new(200, 200), name.Length);
        node.Add<T>();
        return node;
    }
}
