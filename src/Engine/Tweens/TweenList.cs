namespace Engine.Tweens;

/// <summary>All running tweens. In each frame the values are written first, then callbacks come in start order.</summary>
public sealed class TweenList
{
    private readonly List<Tween?> running = [];
    private readonly List<(Tween Tween, Action? Call)> calls = [];
    private readonly Clocks clocks;
    private int lastId;

    internal TweenList(Clocks clocks, Scheduler scheduler)
    {
        this.clocks = clocks;
        Scheduler = scheduler;
    }

    internal Scheduler Scheduler { get; }

    public Tween? Find(int id)
    {
        foreach (Tween? tween in running)
        {
            if (tween is { Running: true } && tween.Id == id)
                return tween;
        }
        return null;
    }

    internal int NextId() => ++lastId;

    internal void Add(Tween tween)
    {
        running.Add(tween);
        tween.Owner.CountTween(1);
    }

    internal void CallAfterValues(Tween tween, Action call) => calls.Add((tween, call));

    internal void Update()
    {
        int count = running.Count;
        if (count == 0 && calls.Count == 0)
            return;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Tween? tween = running[i];
            if (tween is not { Running: true })
                continue;
            if (tween.Advance(clocks.Now(tween.Clock)))
            {
                tween.Release();
                calls.Add((tween, null));
            }
            else
            {
                running[kept++] = tween;
            }
        }
        running.RemoveRange(kept, count - kept);
        CallBack(0);
    }

    internal void KillOf(Component owner)
    {
        for (int i = 0; i < running.Count; i++)
        {
            if (running[i] is { Running: true } tween && tween.Owner == owner)
                tween.Kill();
        }
    }

    /// <summary>The earliest end on one clock, or none.</summary>
    internal long? NextEnd(Clock clock)
    {
        long? next = null;
        foreach (Tween? tween in running)
        {
            if (tween is { Running: true } && tween.Clock == clock)
                next = Math.Min(next ?? long.MaxValue, tween.NextDue);
        }
        return next;
    }

    internal int PendingCalls => calls.Count;

    /// <summary>Runs the calls collected since there were as many as given.</summary>
    internal void CallBack(int from)
    {
        for (int i = from; i < calls.Count; i++)
        {
            (Tween tween, Action? call) = calls[i];
            Scheduler.Activity++;
            if (call != null)
                tween.Guard(call);
            else
                tween.CallEnded();
        }
        calls.RemoveRange(from, calls.Count - from);
    }
}
