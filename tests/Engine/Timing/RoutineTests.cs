/*
 * Fixes the order in which routines, delayed calls, tweens and conditions go on, and how they end.
 * Each test starts work on a Worker, steps the app and compares one log. Routines are local
 * iterators that write to that log, and their finally blocks show when they are let go. Failures
 * reported by the app land in it too, so their place among the other entries is tested. A plain
 * Step lasts 20 milliseconds.
 */
namespace Tests.Engine.Timing;

public sealed class RoutineTests : AppTest
{
    private readonly Worker worker;
    private readonly List<string> log = [];

    public RoutineTests()
    {
        // Keeps the text before the first colon, so the details of an exception don't matter to
        // the comparison.
        app.LogSink = (_, line) => log.Add(line.Split(':')[0]);
        worker = new Node("worker", app.Root).Add<Worker>();
    }

    [Fact]
    public void RunsAtOnceToItsFirstRealWait()
    {
        IEnumerator<Wait> Child()
        {
            log.Add("child");
            // Already true, so the child goes on within Run. It is finished when the parent waits
            // for it, and that wait doesn't pause either; Wait.Frame is the first that does.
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

        // Started before the timed wait, yet expected after it, so the order can't come from the
        // order of starting.
        worker.Run(After(Wait.Until(() => !slide.Running), "condition"));
        worker.Run(After(Wait.Seconds(0.1f), "wait"));
        while (log.Count < 3)
            app.Run(frame);

        Assert.Equal(["tween 1", $"wait {app.Frame}", $"condition {app.Frame}"], log);
        // Lengths are in microseconds, and this rounds 100,000 up to whole frames: 7 of 16,000, 5
        // of 20,000 and 4 of 33,000.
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
                // Ends this routine from inside itself. The slice still runs to its next yield,
                // then the finally block runs and nothing after that yield does.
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
        // A delayed call isn't a routine in this respect: it comes although the worker is hidden
        // by then.
        worker.After(0.1f, () => log.Add("delayed call"));
        app.Step(10);

        Assert.Null(handle);
        Assert.Equal(["finished its slice", "let go", "delayed call"], log);
        // On a hidden component Run gives back a routine that isn't running.
        Assert.False(worker.Run(Closing()).Running);
    }

    [Fact]
    public void HiddenRoutinesDontGoOnBecauseOthersWereStopped()
    {
        IEnumerator<Wait> Child()
        {
            yield return Wait.Seconds(1);
        }

        IEnumerator<Wait> Parent(Routine child)
        {
            yield return Wait.For(child);
            log.Add("went on while hidden");
        }

        worker.Run(Parent(worker.Run(Child())));
        // Hiding stops the child and the parent. The child's end must not wake the parent that
        // waits for it, whichever is stopped first.
        worker.Node.Active = false;

        Assert.Empty(log);
    }

    [Fact]
    public void TheNextFrameIsNotThisOne()
    {
        IEnumerator<Wait> Steps()
        {
            log.Add($"{app.Frame}");
            yield return Wait.Frame;
            log.Add($"{app.Frame}");
        }

        // Posted so that the routine starts inside frame 1. Its wait must not be met later in that
        // same frame, but in frame 2.
        app.Post(() => worker.Run(Steps()));
        app.Step(3);

        Assert.Equal(["1", "2"], log);
    }

    [Fact]
    public void WaitsOfAllClocksComeInTheOrderInWhichTheyEnd()
    {
        worker.After(0.09f, () => log.Add("game 90"));
        worker.After(0.03f, () => log.Add("wall 30"), clock: Clock.Wall);
        worker.After(0.06f, () => log.Add("ui 60"), clock: Clock.Ui);
        worker.After(0.03f, () => log.Add("game 30"));
        // One long frame in which all four fall due. They are sorted by their end across the
        // clocks, and the two that end at 30 come in the order they were asked for.
        app.Run(100_000);

        Assert.Equal(["wall 30", "game 30", "ui 60", "game 90"], log);
    }

    [Fact]
    public void WhatFailsWhileWaitingLetsGoOfItsHolds()
    {
        IEnumerator<Wait> Holding()
        {
            try
            {
                // A condition that throws is logged and counts as met, so the routine goes on to
                // its timed wait, all within Run.
                yield return Wait.Until(() => throw new InvalidOperationException());
                log.Add("went on");
                yield return Wait.Seconds(1);
            }
            finally
            {
                log.Add("let go");
            }
        }

        worker.Run(Holding());
        // Ends the routine in its second wait, which must still run the finally block after the
        // earlier failure.
        worker.Node.Destroy();

        Assert.Equal(["The condition of a waiting routine failed; the routine goes on", "went on", "let go"], log);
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
            // Waiting for a routine ends when that routine fails, too; the failure itself goes to
            // the log and not to the waiting one.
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
        // Ten steps are 0.2 seconds, plenty for the Ui clock, while game time stands still.
        app.Step(10);
        Assert.Equal(["ui"], log);
        app.TimeScale = 1;
        // Five steps make just the 0.1 seconds of game time that were still missing in full.
        app.Step(5);
        Assert.Equal(["ui", "game"], log);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1 / 3f)]
    [InlineData(1.7f)]
    public void SkippingQuietFramesPlaysTheSameGame(float timeScale)
    {
        // Plays the same seed twice, once frame by frame and once jumping to the next frame with
        // something due. Both logs carry frame numbers, times and positions, so a jump that lands
        // a frame off or sums up time differently shows. StepToNext has to find something due
        // until the end.
        Assert.Equal(Play(app => app.Step()), Play(app => Assert.True(app.StepToNext())));

        List<string> Play(Action<App> step)
        {
            using App app = App.Headless(5);
            app.TimeScale = timeScale;
            List<string> log = [];
            Worker worker = new Node("worker", app.Root).Add<Worker>();
            // Turns all the time, but must not count as something due, or no frame could be
            // skipped.
            worker.Rotate(worker.Node, 90, 0.7f).Loop();
            bool open = false;

            IEnumerator<Wait> Steps()
            {
                for (int i = 0; i < 8; i++)
                {
                    // Rounds 2 and 5 wait on the Ui clock and the others on the game clock, so
                    // under a changed TimeScale both are mixed.
                    yield return Wait.Seconds(app.Rng.Float(0, 0.5f), i % 3 == 2 ? Clock.Ui : Clock.Game);
                    log.Add($"{app.Frame} {app.Now()} {app.Delta()}");
                    yield return Wait.FixedStep;
                    log.Add($"{app.Frame} {app.Now()}");
                    Tween tween = worker.Move(worker.Node, new Vector2(i, 0), 0.13f).Ended(() => open = true);
                    // Only the tween's end opens this, so a jump to that end has to look at the
                    // conditions as well.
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

    [Fact]
    public void NothingIsDueInAWorldThatOnlyTurns()
    {
        worker.Rotate(worker.Node, 90, 1).Loop();
        app.Step();
        // An endless tween has no end to jump to, so false tells the caller that nothing is
        // coming.
        Assert.False(app.StepToNext());
    }

    [Fact]
    public void AConditionChangedBetweenFramesIsNoticed()
    {
        bool open = false;

        IEnumerator<Wait> Waiting()
        {
            yield return Wait.Until(() => open);
            log.Add("open");
        }

        worker.Run(Waiting());
        // Runs until nothing is due, with the routine still waiting for its condition.
        while (app.StepToNext())
        {
        }
        // Changed from outside without any notice to the app, so StepToNext has to ask the
        // condition again instead of relying on its last answer.
        open = true;

        Assert.True(app.StepToNext());
        Assert.Equal(["open"], log);
    }

    private sealed class Worker : Component;
}
