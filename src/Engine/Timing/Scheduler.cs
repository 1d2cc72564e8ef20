namespace Engine.Timing;

/// <summary>Holds what waits: routines and delayed calls, by due time, by frame and by condition.</summary>
internal sealed class Scheduler(Clocks clocks)
{
    private readonly struct Entry(object what, int turn)
    {
        public readonly object What = what;
        public readonly int Turn = turn;
    }

    private readonly PriorityQueue<Entry, (long Due, long Order)>[] timed = [new(), new(), new()];
    private readonly List<Entry> frame = [];
    private readonly List<Entry> frameEnd = [];
    private readonly List<Entry> fixedStep = [];
    private readonly List<Entry> running = [];
    private readonly List<(Entry Entry, Func<bool> Done)> conditions = [];
    private long order;
    private int nextFrame;

    /// <summary>Counts whatever happened: conditions need no test while it stands still.</summary>
    public long Activity { get; set; }

    /// <summary>Whether something must run in the very next frame.</summary>
    public bool DueNextFrame => frame.Count > 0 || frameEnd.Count > 0 || fixedStep.Count > 0;

    /// <summary>Code outside of the frames may have changed what a condition reads, so a quiet frame alone proves nothing.</summary>
    public bool ConditionsMayHold(bool wasQuiet)
    {
        if (!wasQuiet)
            return conditions.Count > 0;
        foreach ((Entry entry, Func<bool> done) in conditions)
        {
            if (IsCurrent(entry) && Holds(done))
                return true;
        }
        return false;
    }

    /// <summary>Lets the routine wait. False when there is nothing to wait for.</summary>
    public bool Park(Routine routine, Wait wait)
    {
        Entry entry = new(routine, routine.Turn);
        switch (wait.What)
        {
            case Wait.Kind.Frame:
                frame.Add(entry);
                return true;
            case Wait.Kind.FrameEnd:
                frameEnd.Add(entry);
                return true;
            case Wait.Kind.FixedStep:
                fixedStep.Add(entry);
                return true;
            case Wait.Kind.Time:
                AddTimed(entry, wait.Clock, clocks.Now(wait.Clock) + wait.Micros);
                return true;
            case Wait.Kind.Condition:
                var done = (Func<bool>)wait.On!;
                if (Holds(done))
                    return false;
                conditions.Add((entry, done));
                return true;
            case Wait.Kind.Child:
                if (wait.On is not Routine { Running: true } child)
                    return false;
                child.AddWaiting(routine);
                return true;
            default:
                if (wait.On is not Tween { Running: true } tween)
                    return false;
                tween.AddWaiting(routine);
                return true;
        }
    }

    /// <summary>A tween is over: its waiting routine goes on in this frame, at its place among the timed ones.</summary>
    public void TweenOver(Routine routine, Clock clock, long due) =>
        AddTimed(new Entry(routine, routine.Turn), clock, Math.Min(due, clocks.Now(clock)));

    public void Add(Delayed call, float seconds, Clock clock) =>
        AddTimed(new Entry(call, 0), clock, clocks.Now(clock) + Math.Max(0, Clocks.Micros(seconds)));

    public void RunFixed() => RunAll(fixedStep);

    public void RunFrameEnd() => RunAll(frameEnd);

    /// <summary>Who begins to wait for the next frame from now on doesn't mean this one.</summary>
    public void BeginFrame() => nextFrame = frame.Count;

    public void RunRoutines()
    {
        // Waits that begin during this phase are for later frames, or a wait for no time would never end.
        long newest = order;
        while (MostOverdue(newest) is { } queue)
            RunOne(queue.Dequeue());
        RunAll(frame, nextFrame);
        TestConditions();
    }

    /// <summary>The earliest due time of a clock, or none.</summary>
    public long? NextDue(Clock clock)
    {
        PriorityQueue<Entry, (long Due, long Order)> queue = timed[(int)clock];
        while (queue.TryPeek(out Entry entry, out (long Due, long Order) at))
        {
            if (IsCurrent(entry))
                return at.Due;
            queue.Dequeue();
        }
        return null;
    }

    private void AddTimed(Entry entry, Clock clock, long due) =>
        timed[(int)clock].Enqueue(entry, (due, ++order));

    /// <summary>The clock whose first entry has been due for longest; of equals the entry that came first.</summary>
    private PriorityQueue<Entry, (long Due, long Order)>? MostOverdue(long newest)
    {
        PriorityQueue<Entry, (long Due, long Order)>? first = null;
        (long Left, long Order) best = default;
        for (int i = 0; i < timed.Length; i++)
        {
            if (!timed[i].TryPeek(out _, out (long Due, long Order) at) || at.Order > newest)
                continue;
            (long Left, long Order) rank = (at.Due - clocks.Now((Clock)i), at.Order);
            if (rank.Left > 0 || (first != null && rank.CompareTo(best) > 0))
                continue;
            first = timed[i];
            best = rank;
        }
        return first;
    }

    private void RunAll(List<Entry> list, int count = int.MaxValue)
    {
        count = Math.Min(count, list.Count);
        if (count == 0)
            return;
        // A list of its own: what runs may add to the one it came from.
        int from = running.Count;
        for (int i = 0; i < count; i++)
            running.Add(list[i]);
        list.RemoveRange(0, count);
        for (int i = from; i < from + count; i++)
            RunOne(running[i]);
        running.RemoveRange(from, count);
    }

    private void RunOne(Entry entry)
    {
        if (!IsCurrent(entry))
            return;
        if (entry.What is Routine routine)
        {
            routine.Resume();
        }
        else
        {
            Activity++;
            ((Delayed)entry.What).Call();
        }
    }

    private void TestConditions()
    {
        int count = conditions.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            (Entry entry, Func<bool> done) = conditions[i];
            if (!IsCurrent(entry))
                continue;
            if (Holds(done))
                RunOne(entry);
            else
                conditions[kept++] = conditions[i];
        }
        conditions.RemoveRange(kept, count - kept);
    }

    private static bool Holds(Func<bool> done)
    {
        try
        {
            return done();
        }
        catch (Exception error)
        {
            Log.Error("The condition of a waiting routine failed; the routine goes on", error);
            return true;
        }
    }

    private static bool IsCurrent(Entry entry) => entry.What is Routine routine
        ? routine.Running && routine.Turn == entry.Turn
        : ((Delayed)entry.What).Pending;
}
