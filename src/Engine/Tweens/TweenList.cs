/*
 * Each Update advances the running tweens by their own clocks and packs the unfinished ones to the
 * front of the list. Starts and ends met on the way are queued in one list of calls, which
 * CallBack then empties. Killing a tween only clears its Running flag, so its entry stays until
 * the next Update and searches must check that flag.
 */
namespace Engine.Tweens;

/// <summary>All running tweens. In each frame the values are written first, then callbacks come in start order.</summary>
public sealed class TweenList
{
    private readonly List<Tween> running = [];
    /// <summary>
    /// A null Call stands for the tween's end, so its Ended callbacks are looked up only when its
    /// turn comes.
    /// </summary>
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
        foreach (Tween tween in running)
        {
            if (tween.Running && tween.Id == id)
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
        // Tweens added while values are written lie beyond this count; they are kept and first
        // advance in the next Update.
        int count = running.Count;
        if (count == 0 && calls.Count == 0)
            return;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Tween tween = running[i];
            if (!tween.Running)
                continue;
            if (Advance(tween))
            {
                tween.Release();
                calls.Add((tween, null));
            }
            else
            {
                // Keeps start order without a second list: if the second of three ends, the third
                // moves to index 1 and one entry is cut off.
                running[kept++] = tween;
            }
        }
        running.RemoveRange(kept, count - kept);
        CallBack(0);
    }

    /// <summary>A setter that fails ends its own tween, which still calls back.</summary>
    private bool Advance(Tween tween)
    {
        try
        {
            return tween.Advance(clocks.Now(tween.Clock));
        }
        catch (Exception error)
        {
            Log.Error($"A tween of {tween.Owner.GetType().Name} on '{tween.Owner.Node.Name}' failed", error);
            return true;
        }
    }

    internal void KillOf(Component owner)
    {
        // Tweens that ended in this frame no longer run, but their queued calls must still be
        // silenced.
        foreach ((Tween tween, _) in calls)
        {
            if (tween.Owner == owner)
                tween.Silence();
        }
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
        foreach (Tween tween in running)
        {
            // One that is repeated until killed has no end to wait for.
            if (tween.Running && tween.Clock == clock && tween.NextDue is var due and < long.MaxValue)
                next = Math.Min(next ?? due, due);
        }
        return next;
    }

    internal int PendingCalls => calls.Count;

    /// <summary>Runs the calls collected since there were as many as given.</summary>
    internal void CallBack(int from)
    {
        // The count is read anew each round because a callback may queue more. A tween killed with
        // finish inside a callback runs and removes just its own calls, from its higher index on.
        for (int i = from; i < calls.Count; i++)
        {
            (Tween tween, Action? call) = calls[i];
            if (tween.IsSilent)
                continue;
            Scheduler.Activity++;
            if (call != null)
                tween.Guard(call);
            else
                tween.CallEnded();
        }
        calls.RemoveRange(from, calls.Count - from);
    }
}
