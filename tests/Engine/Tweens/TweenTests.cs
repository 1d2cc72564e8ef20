/*
 * Checks when tweens and sequences move a node and when they call back, above all if something is
 * killed, recycled or fails on the way. The worker starts the tweens, the tile is what they
 * change, and handlers write to the log. A frame lasts 0.02 s, so 0.1 s takes five steps.
 */
namespace Tests.Engine.Tweens;

public sealed class TweenTests : AppTest
{
    private readonly Worker worker;
    private readonly Node tile;
    private readonly List<string> log = [];

    public TweenTests()
    {
        worker = new Node("worker", app.Root).Add<Worker>();
        tile = new Node("tile", app.Root);
    }

    [Fact]
    public void ARecycledTargetStaysPutButTheCallComesOnTime()
    {
        worker.Move(tile, new Vector2(5, 0), 0.1f, Space.Local).Ended(() => log.Add($"{app.Now():0.00}"));
        app.Step(2);
        // Recycled after two of five frames. From then on the tween must leave the tile alone, yet
        // its handler still comes at 0.10.
        tile.Recycle();
        tile.Active = true;
        tile.Position = new Vector2(-1, 0);
        app.Step(10);

        Assert.Equal(["0.10"], log);
        Assert.Equal(-1, tile.Position.X);
    }

    [Fact]
    public void ASequenceReadsEachStartWhenItsTurnComes()
    {
        // Inserted against the order of time: the move at 0.1 s comes first in the code but must
        // run second.
        new Sequence(worker)
            .Insert(0.1f, worker.Move(tile, new Vector2(0, -1), 0.1f, Space.Local).Started(() => log.Add("second")))
            .Insert(0, worker.Move(tile, new Vector2(3, 0), 0.1f, Space.Local).Ended(() => log.Add("first")))
            .Append(() => log.Add($"landed at {tile.Position.Y}"))
            .Play();
        app.Step(8);
        // After 0.16 s the second move is under way from X 3 back to 0. Had it read its start when
        // it was made, X would be 0 throughout.
        Assert.InRange(tile.Position.X, 0.1f, 2.9f);
        app.Step(8);

        Assert.Equal(["first", "second", "landed at -1"], log);
    }

    [Fact]
    public void KillingCallsNothingBackUnlessItFinishes()
    {
        Tween stopped = worker.Move(tile, Vector2.One, 1, Space.Local).Ended(() => log.Add("stopped"));
        app.Step();
        stopped.Kill();
        Sequence finished = new Sequence(worker)
            .Insert(0, worker.Move(tile, Vector2.One, 1, Space.Local)).Append(() => log.Add("step")).Ended(() => log.Add("all"));
        finished.Play();
        // No frame has run yet, so finishing has to put the tile at its goal and make the calls of
        // the steps before that of the whole.
        finished.Kill(finish: true);

        Assert.Equal(["step", "all"], log);
        Assert.Equal(Vector2.One, tile.Position);
    }

    [Fact]
    public void APathReportsEachPointInOrder()
    {
        // The parts are 1 and 3 long, so of 0.4 s the first takes 0.1 and the second 0.3. The
        // starting point is reported in the first frame.
        Vector2[] points = [new(0, 0), new(1, 0), new(1, 3)];
        worker.Follow(tile, points, 0.4f, i => log.Add($"{i} {app.Now():0.00}"), Space.Local);
        app.Step(20);

        Assert.Equal(["0 0.02", "1 0.10", "2 0.40"], log);
    }

    [Fact]
    public void ASetterThatFailsEndsItsOwnTweenOnly()
    {
        app.LogSink = (_, _) => { };
        worker.Change(null, _ => throw new InvalidOperationException(), 1).Ended(() => log.Add("failed"));
        worker.Move(tile, Vector2.One, 0.1f, Space.Local).Ended(() => log.Add("moved"));
        app.Step(5);

        Assert.Equal(["failed", "moved"], log);
    }

    [Fact]
    public void WhatIsKilledInTheFrameOfItsEndStaysSilent()
    {
        Worker other = new Node("other", app.Root).Add<Worker>();
        // Declared ahead so that the handler below can name it. It is set before the first step
        // runs that handler.
        Tween second = null!;
        worker.Move(tile, Vector2.One, 0.1f).Ended(() =>
        {
            log.Add("first");
            second.Kill();
            other.Node.Recycle();
        });
        second = worker.Rotate(tile, 90, 0.1f).Ended(() => log.Add("second"));
        other.Resize(tile, Vector2.One, 0.1f).Ended(() => log.Add("other"));
        app.Step(6);

        Assert.Equal(["first"], log);
    }

    [Fact]
    public void StepsOfASequenceCallBackInTheirOrderAndAgainWhenPlayedAgain()
    {
        Sequence sequence = new(worker);
        foreach ((string name, float seconds) in new[] { ("long", 0.1f), ("equal", 0.1f), ("short", 0.04f) })
            sequence.Insert(0, worker.Change(null, _ => { }, seconds).Ended(() => log.Add(name)));
        sequence.Play();
        // Six frames are 0.12 s, enough for the longest step. Steps that end together call back in
        // the order they were inserted.
        app.Step(6);
        sequence.Play();
        app.Step(6);

        Assert.Equal(["short", "long", "equal", "short", "long", "equal"], log);
    }

    private sealed class Worker : Component;
}
