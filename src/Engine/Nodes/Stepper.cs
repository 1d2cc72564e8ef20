/*
 * Takes components from being shown to having their hooks called. Add queues them, RunStart calls
 * the start hook and sorts them into one list per overridden hook, and the other Run methods go
 * through those lists. Each entry holds the Showing number it was added with; once that differs,
 * the entry is stale and is dropped when its list next runs.
 */
namespace Engine.Nodes;

/// <summary>Starts newly shown components and then calls their per-frame hooks, in order of starting.</summary>
internal sealed class Stepper(App app)
{
    private readonly record struct Entry(Component Component, int Showing)
    {
        public bool IsCurrent => Component.Showing == Showing;
    }

    private readonly List<Entry> starting = [];
    private readonly List<Entry> fixedSteps = [];
    private readonly List<Entry> frames = [];
    private readonly List<Entry> lateFrames = [];

    public void Add(Component component)
    {
        if (StepsOf.Class(component.GetType()) != Steps.None)
            starting.Add(new Entry(component, component.Showing));
    }

    public void RunStart()
    {
        // Components that a start hook adds land behind this count, so they survive the removal
        // below and wait for the next call.
        int count = starting.Count;
        for (int i = 0; i < count; i++)
        {
            Entry entry = starting[i];
            if (!entry.IsCurrent)
                continue;
            Component component = entry.Component;
            Steps steps = StepsOf.Class(component.GetType());
            if (!component.HasStarted)
            {
                component.HasStarted = true;
                if (steps.HasFlag(Steps.Start))
                    component.CallStart();
            }
            // The start hook may itself have changed Showing, and a stale entry must not reach the
            // lists.
            if (!entry.IsCurrent)
                continue;
            if (steps.HasFlag(Steps.Fixed))
                fixedSteps.Add(entry);
            if (steps.HasFlag(Steps.Frame))
                frames.Add(entry);
            if (steps.HasFlag(Steps.Late))
                lateFrames.Add(entry);
        }
        starting.RemoveRange(0, count);
    }

    public void RunFixed() => Run(fixedSteps, static it => it.CallFixedStep());
    public void RunFrame() => Run(frames, static it => it.CallFrame());
    public void RunLate() => Run(lateFrames, static it => it.CallLateFrame());

    /// <summary>Whether any component has to take its steps in the next frame.</summary>
    public bool IsBusy() => starting.Count > 0 || IsBusy(fixedSteps) || IsBusy(frames) || IsBusy(lateFrames);

    private static bool IsBusy(List<Entry> list)
    {
        foreach (Entry entry in list)
        {
            if (entry.IsCurrent && entry.Component is { Enabled: true, Idle: false })
                return true;
        }
        return false;
    }

    private void Run(List<Entry> list, Action<Component> call)
    {
        int count = list.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            Entry entry = list[i];
            if (!entry.IsCurrent)
                continue;
            // Current entries slide forward in their order: if the second and fourth of five are
            // stale, kept ends at 3 and the last two places are cut.
            list[kept++] = entry;
            Component component = entry.Component;
            // A disabled component keeps its place, so it goes on without a new start once
            // enabled.
            if (!component.Enabled)
                continue;
            if (!component.Idle)
                app.Scheduler.Activity++;
            call(component);
        }
        list.RemoveRange(kept, count - kept);
    }
}
