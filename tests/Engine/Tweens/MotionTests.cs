/*
 * Plays a Motion there and back and checks when its callbacks come and what it does to its node.
 * The constructor makes the one that the tests share and stops it, so each begins from rest with
 * Restart. Callbacks write to the log, and its order and frame numbers are compared.
 */
namespace Tests.Engine.Tweens;

public sealed class MotionTests : AppTest
{
    private readonly List<string> log = [];
    private readonly Motion motion;

    public MotionTests()
    {
        motion = new Node("door", app.Root).Add<Motion>();
        motion.Stop();
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    [InlineData(0.7f)]
    [InlineData(1.4f)]
    public void EndsWithAWaitOfTheSameLength(float seconds)
    {
        motion.Seconds = seconds;
        motion.Restart(() => log.Add($"there {app.Frame}"));
        motion.After(seconds, () => log.Add($"wait {app.Frame}"));
        app.Step(100);
        long start = app.Frame;
        motion.PlayBack(() => log.Add($"back {app.Frame - start}"));
        app.Step(100);

        // A second has 50 frames, so 0.3 s gives 15. Rounding matters because a product just below
        // a whole number would lose a frame when cut.
        int frames = (int)MathF.Round(seconds * 50);
        Assert.Equal([$"there {frames}", $"wait {frames}", $"back {frames}"], log);
    }

    [Fact]
    public void StandsStillWithItsClock()
    {
        app.TimeScale = 0;
        motion.Restart(() => log.Add("there"));
        app.Step(50);

        Assert.Empty(log);
        Assert.True(motion.Playing);
        Assert.Equal(0, motion.Progress);
    }

    [Fact]
    public void AHandlerMaySendItBack()
    {
        // The handler starts the way back while the first end is still being reported. Each end
        // logs "ended" before its own callback runs.
        motion.Restart(() => motion.PlayBack(() => log.Add($"back {motion.Progress}")));
        motion.Ended.Add(() => log.Add("ended"));
        app.Step(50);

        Assert.Equal(["ended", "ended", "back 0"], log);
    }

    [Theory]
    [InlineData(typeof(Panel))]
    [InlineData(typeof(Picture))]
    public void FadesWhateverLiesOnItsNode(Type what)
    {
        Component faded = what == typeof(Panel) ? motion.Node.Add<Panel>() : motion.Node.Add<Picture>();
        motion.What = Motion.Kind.Alpha;
        (motion.From, motion.To, motion.Seconds) = (Vector2.One, Vector2.Zero, 1);

        motion.Restart();
        app.StepFor(0.5f);
        Assert.InRange(((Shaded)faded).AlphaInTree, 0.4f, 0.6f);
        app.StepFor(0.6f);
        Assert.False(((Shaded)faded).IsVisible);
    }
}
