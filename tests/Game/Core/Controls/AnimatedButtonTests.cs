/*
 * Checks the delay and the lock of AnimatedButton, both counted in game time. A step is a fiftieth
 * of a second of it, so the clicks are placed by counting steps.
 */
namespace Tests.Game.Core.Controls;

public sealed class AnimatedButtonTests : AppTest
{
    private readonly AnimatedButton button;
    private int clicks;

    public AnimatedButtonTests()
    {
        button = new Node("button", app.Root).Add<AnimatedButton>();
        button.onClick.Add(() => clicks++);
    }

    [Fact]
    public void ClicksALittleLaterAndOnceInHalfASecondOfGameTime()
    {
        button.Click();
        app.Step(4);
        app.TimeScale = 0;
        app.Step(60);
        Assert.Equal(0, clicks);
        app.TimeScale = 1;
        app.Step(6);
        // Ten running steps, or 0.2 seconds, after the first click: too early, so it is ignored.
        button.Click();
        app.Step(10);
        Assert.Equal(1, clicks);

        app.Step(10);
        // By now 30 steps, or 0.6 seconds, have run since the first click.
        button.Click();
        app.Step(10);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void HidingDropsTheClickAndOpensTheButton()
    {
        button.Click();
        button.Node.Active = false;
        app.Step(10);
        button.Node.Active = true;
        Assert.Equal(0, clicks);

        // Without the reset by hiding, this click would come 0.2 seconds after the first and be
        // ignored.
        button.Click();
        app.Step(10);
        Assert.Equal(1, clicks);
    }
}
