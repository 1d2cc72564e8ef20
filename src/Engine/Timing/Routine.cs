namespace Engine.Timing;

/// <summary>A stepwise method of a component. It runs at once to its first real wait and ends when its owner is hidden.</summary>
public sealed class Routine
{
    private readonly Scheduler scheduler;
    private IEnumerator<Wait>? steps;
    private List<Routine>? waiting;
    private bool inSlice;
    private bool stopped;

    internal Routine(Scheduler scheduler, Component owner, IEnumerator<Wait> steps)
    {
        this.scheduler = scheduler;
        this.steps = steps;
        Owner = owner;
    }

    public bool Running { get; private set; }

    internal Component Owner { get; }

    /// <summary>Grows with every wait, so that an old entry in a queue is known to be stale.</summary>
    internal int Turn { get; private set; }

    /// <summary>Ends the routine here, running its finally blocks. A slice that stops its own routine still finishes.</summary>
    public void Stop()
    {
        if (!Running)
            return;
        stopped = true;
        if (!inSlice)
            Finish();
    }

    /// <summary>Keeps the routine from going on until it is stopped.</summary>
    internal void Doom() => stopped = true;

    internal void Start()
    {
        Running = true;
        Resume();
    }

    internal void Resume()
    {
        if (!Running || inSlice || stopped)
            return;
        Turn++;
        scheduler.Activity++;
        inSlice = true;
        try
        {
            while (steps!.MoveNext())
            {
                if (!stopped && !scheduler.Park(this, steps.Current))
                    continue;
                inSlice = false;
                if (stopped)
                    Finish();
                return;
            }
        }
        catch (Exception error)
        {
            Log.Error($"A routine of {Owner.GetType().Name} on '{Owner.Node.Name}' failed", error);
        }
        inSlice = false;
        Finish();
    }

    internal void AddWaiting(Routine parent) => (waiting ??= []).Add(parent);

    private void Finish()
    {
        Running = false;
        Turn++;
        try
        {
            steps!.Dispose();
        }
        catch (Exception error)
        {
            Log.Error($"A routine of {Owner.GetType().Name} on '{Owner.Node.Name}' failed while stopping", error);
        }
        // Who keeps the routine to see whether it still runs must not keep all that it worked with.
        steps = null;
        Owner.Forget(this);
        if (waiting == null)
            return;
        List<Routine> parents = waiting;
        waiting = null;
        foreach (Routine parent in parents)
            parent.Resume();
    }
}
