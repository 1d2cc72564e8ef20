using System.Numerics;

namespace Engine.Tests.Timing;

public sealed class RoutineTests : IDisposable
{
    private readonly App app = App.Headless();
    private readonly Worker worker;
    private readonly List<string> log = [];

    public RoutineTests()
    {
        app.LogSink = (_, line) => log.Add(line.Split(':')[0]);
        worker = new Node("worker", app.Root).Add<Worker>();
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void RunsAtOnceToItsFirstRealWait()
    {
        IEnumerator<Wait> Child()
        {
            log.Add("child");
            yield return Wait.Until(() => true);
            log.Add("no wait yet");
        }

        IEnumerator<Wait> Parent()
        {
            yield return Wait.For(worker.Run(Child()));
            log.Add("parent");
            yield return Wait.Frame;
            log.Add("next frame");
        }

        worker.Run(Parent());
        Assert.Equal(["child", "no wait yet", "parent"], log);
        app.Step();
        Assert.Equal("next frame", log[^1]);
    }

    [Theory]
    [InlineData(16_000)]
    [InlineData(20_000)]
    [InlineData(33_000)]
    public void OfEqualLengthsTheTweenEndsFirstThenWaitsThenConditions(long frame)
    {
        Node tile = new("tile", app.Root);
        Tween slide = worker.Move(tile, new Vector2(1, 0), 0.1f, Space.Local).Ended(() => log.Add($"tween {tile.Position.X}"));

        IEnumerator<Wait> After(Wait wait, string name)
        {
            yield return wait;
            log.Add($"{name} {app.Frame}");
        }

        worker.Run(After(Wait.Until(() => !slide.Running), "condition"));
        worker.Run(After(Wait.Seconds(0.1f), "wait"));
        while (log.Count < 3)
            app.Run(frame);

        Assert.Equal(["tween 1", $"wait {app.Frame}", $"condition {app.Frame}"], log);
        Assert.Equal((100_000 + frame - 1) / frame, app.Frame);
    }

    [Fact]
    public void HidingEndsRoutinesButLetsTheRunningSliceFinish()
    {
        Routine? handle = null;

        IEnumerator<Wait> Closing()
        {
            try
            {
                yield return Wait.Frame;
                worker.Node.Active = false;
                handle = null;
                log.Add("finished its slice");
                yield return Wait.Frame;
                log.Add("never");
            }
            finally
            {
                log.Add("let go");
            }
        }

        handle = worker.Run(Closing());
        worker.After(0.1f, () => log.Add("delayed call"));
        app.Step(10);

        Assert.Null(handle);
        Assert.Equal(["finished its slice", "let go", "delayed call"], log);
        Assert.False(worker.Run(Closing()).Running);
    }

    [Fact]
    public void AFailureEndsOnlyThatRoutine()
    {
        IEnumerator<Wait> Failing()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException();
        }

        IEnumerator<Wait> Waiting()
        {
            yield return Wait.For(worker.Run(Failing()));
            log.Add("went on");
        }

        worker.Run(Waiting());
        app.Step(2);

        Assert.Equal(["A routine of Worker on 'worker' failed", "went on"], log);
    }

    [Fact]
    public void StandingGameTimeStopsTheBoardButNotTheWindows()
    {
        app.TimeScale = 0;
        worker.After(0.1f, () => log.Add("game"));
        worker.After(0.1f, () => log.Add("ui"), clock: Clock.Ui);
        app.Step(10);
        Assert.Equal(["ui"], log);
        app.TimeScale = 1;
        app.Step(5);
        Assert.Equal(["ui", "game"], log);
    }

    [Fact]
    public void SkippingQuietFramesPlaysTheSameGame()
    {
        Assert.Equal(Play(app => app.Step()), Play(app => Assert.True(app.StepToNext())));

        static List<string> Play(Action<App> step)
        {
            using App app = App.Headless(5);
            List<string> log = [];
            Worker worker = new Node("worker", app.Root).Add<Worker>();
            bool open = false;

            IEnumerator<Wait> Steps()
            {
                for (int i = 0; i < 8; i++)
                {
                    yield return Wait.Seconds(app.Rng.Float(0, 0.5f));
                    log.Add($"{app.Frame} {app.Now():0.00}");
                    Tween tween = worker.Move(worker.Node, new Vector2(i, 0), 0.13f).Ended(() => open = true);
                    yield return Wait.Until(() => open);
                    open = false;
                    log.Add($"{app.Frame} {worker.Node.WorldPosition.X:0.00}");
                }
                log.Add("end");
            }

            worker.Run(Steps());
            while (log.Count == 0 || log[^1] != "end")
                step(app);
            return log;
        }
    }

    private sealed class Worker : Component;
}
