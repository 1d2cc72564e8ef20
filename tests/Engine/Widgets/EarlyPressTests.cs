/*
 * Checks when a button that has just appeared, rests or is locked begins to take presses. Each
 * test brings the button into such a state, and most leave the timing to AssertHopsAfter, which
 * taps too early, waits for the hop and taps again. Squash shows the state: below 1 the button
 * gives way, above 1 it hops, and 1 is its normal shape.
 */
namespace Tests.Engine.Widgets;

/// <summary>What takes no press yet gives way all the same, and hops as soon as the next one counts.</summary>
public sealed class EarlyPressTests : AppTest
{
    private readonly TouchArea below;
    private readonly TouchArea button;
    private int clicks;

    public EarlyPressTests()
    {
        below = Make<TouchArea>(depth: 0);
        button = Make<Button>(depth: 1);
        button.Node.Active = false;
        button.Clicked.Add(() => clicks++);
    }

    [Fact]
    public void WhatIsDearWaitsUntilTheFingerHasRested()
    {
        Touch.Tap(default);
        (button.Node.Active, button.Dear) = (true, true);
        // The wait is measured from the early tap in AssertHopsAfter, not from the moment the
        // button appeared, one second before.
        app.StepFor(1);
        AssertHopsAfter(1.5f);
    }

    [Fact]
    public void WhatADoubleClickHasBroughtWaitsUntilItWasSeen()
    {
        // The first tap brings the button up under the finger, so the second one, 0.1 seconds
        // later, must not click it.
        below.Clicked.Add(() => button.Node.Active = true);
        Touch.Tap(default);
        app.StepFor(0.1f);
        AssertHopsAfter(0.25f);
    }

    [Fact]
    public void WhatIsToldToRestDoesSo()
    {
        button.Node.Active = true;
        button.Rest(0.8f);
        AssertHopsAfter(0.8f);
    }

    [Fact]
    public void WhatIsLockedWaitsForTheLock()
    {
        button.Node.Active = true;
        IDisposable untouched = app.Input.Lock(this);
        button.After(3, untouched.Dispose);
        AssertHopsAfter(3);
    }

    [Fact]
    public void NothingHopsBelowAWindowThatHasComeMeanwhile()
    {
        button.Node.Active = true;
        button.Rest(0.5f);
        Touch.Tap(default);
        app.StepFor(0.2f);
        // Lies above the button before its 0.5 seconds are over, so the hop must not come, and the
        // button returns to its shape.
        Make<TouchArea>(depth: 2);
        Assert.False(app.StepUntil(() => button.Node.Squash > 1, 2));
        Assert.Equal(1, button.Node.Squash);
    }

    /// <summary>Presses too early, and again when the button seems to be ready.</summary>
    private void AssertHopsAfter(float seconds)
    {
        Touch.Tap(default);
        // Stops 0.1 seconds before the time, when the button must still be pressed in. The hop
        // then has 0.25 seconds to come, so it may be at most 0.15 late.
        app.StepFor(seconds - 0.1f);
        Assert.InRange(button.Node.Squash, 0.9f, 0.99f);
        Assert.True(app.StepUntil(() => button.Node.Squash > 1, 0.25f));
        Assert.Equal(0, clicks);

        Touch.Tap(default);
        Assert.Equal(1, clicks);
        app.StepFor(1);
        Assert.Equal(1, button.Node.Squash);
    }

    /// <summary>
    /// The areas have the same size and place, so depth alone decides which of them a tap meets.
    /// </summary>
    private T Make<T>(int depth) where T : TouchArea, new()
    {
        Node node = new("area", app.Root);
        Area box = node.Add<Area>();
        (box.Size, box.Depth) = (new(200, 200), depth);
        return node.Add<T>();
    }
}
