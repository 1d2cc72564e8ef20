using System.Numerics;

namespace Engine.Nodes;

/// <summary>Behaviour on a node. The hooks are called in the order in which they stand here.</summary>
public abstract class Component : ILiving
{
    private List<Routine>? routines;
    private List<Delayed>? delayed;
    private List<(IDisposable Thing, bool ForLife)>? owned;
    private int tweens;

    public Node Node { get; internal set; } = null!;
    public App App => Node.App;

    /// <summary>A disabled component keeps its place and hooks, but takes no steps.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            EnabledChanged();
        }
    } = true;

    public bool Exists { get; internal set; }

    internal bool Created { get; set; }
    internal bool Shown { get; set; }
    /// <summary>Created, but not yet told that it is shown.</summary>
    internal bool IsNew { get; set; }
    internal bool HasStarted { get; set; }
    internal bool IsEnding { get; set; }

    /// <summary>Changes with every showing and hiding, so that a list of steps knows its stale entries.</summary>
    internal int Showing { get; set; }

    protected virtual void OnCreated() { }
    protected virtual void OnShown() { }
    protected virtual void OnStart() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnHidden() { }
    protected virtual void OnDestroyed() { }

    /// <summary>
    /// Whether the per-frame steps have nothing to do until something else happens.
    /// A game played without a picture then skips the frames between.
    /// </summary>
    protected internal virtual bool Idle => false;

    /// <summary>Whether a member's value only follows from others: a copy then works it out anew.</summary>
    protected internal virtual bool IsDerived(string member) => false;

    public Routine Run(IEnumerator<Wait> steps)
    {
        Routine routine = new(App.Scheduler, this, steps);
        if (!Shown)
            return routine;
        (routines ??= []).Add(routine);
        routine.Start();
        return routine;
    }

    /// <summary>Calls later, also when hidden by then. A pending call of the same key is replaced.</summary>
    public IDisposable After(float seconds, Action call, string? key = null, Clock clock = Clock.Game)
    {
        if (key != null)
            CallOff(key);
        Delayed later = new(this, call, key);
        if (!Exists)
            return later;
        (delayed ??= []).Add(later);
        App.Scheduler.Add(later, seconds, clock);
        return later;
    }

    public void CallOff(string key) => delayed?.Find(other => other.Key == key)?.Dispose();

    public Tween Move(Node target, Vector2 to, float seconds, Space space = Space.World) =>
        Play(new MoveTween(this, target, to, seconds, space));

    public Tween MoveX(Node target, float to, float seconds, Space space = Space.World) =>
        Play(new MoveTween(this, target, new Vector2(to, 0), seconds, space, onlyX: true));

    public Tween Rotate(Node target, float to, float seconds) => Play(new RotateTween(this, target, to, seconds));

    public Tween Resize(Node target, Vector2 to, float seconds) => Play(new ScaleTween(this, target, to, seconds));

    public Tween Shake(
        Node target, float strength, float seconds, int jolts = 10, bool fades = true, float spread = 90) =>
        Play(new ShakeTween(this, target, strength, seconds, jolts, fades, spread));

    /// <summary>Follows the points at constant speed; each is reported when the node stands on it.</summary>
    public Tween Follow(
        Node target, IReadOnlyList<Vector2> points, float seconds, Action<int>? reached = null, Space space = Space.World) =>
        Play(new PathTween(this, target, points, seconds, reached, space));

    /// <summary>Hands the progress, from 0 to 1, to a setter.</summary>
    public Tween Change(Node? target, Action<float> write, float seconds) =>
        Play(new ChangeTween(this, target, write, seconds));

    /// <summary>Ties a subscription, lock or hold to this component: it is let go when the component is hidden, or destroyed.</summary>
    public T Own<T>(T thing, bool forLife = false) where T : IDisposable
    {
        if (Exists && (forLife || Shown))
            (owned ??= []).Add((thing, forLife));
        else
            thing.Dispose();
        return thing;
    }

    /// <summary>Ends the component's routines, delayed calls and tweens.</summary>
    public void StopAll()
    {
        StopRoutines();
        if (delayed != null)
        {
            while (delayed.Count > 0)
                delayed[^1].Dispose();
        }
        if (tweens > 0 || App.Tweens.PendingCalls > 0)
            App.Tweens.KillOf(this);
    }

    internal void StopRoutines()
    {
        if (routines == null || routines.Count == 0)
            return;
        Routine[] all = routines.ToArray();
        // They may wait for each other, and must not go on because one of them was stopped.
        foreach (Routine routine in all)
            routine.Doom();
        foreach (Routine routine in all)
            routine.Stop();
    }

    internal void LetGo(bool all)
    {
        if (owned == null || owned.Count == 0)
            return;
        List<(IDisposable Thing, bool ForLife)> things = owned;
        owned = null;
        foreach ((IDisposable thing, bool forLife) in things)
        {
            if (all || !forLife)
                Guard("release", _ => thing.Dispose());
            else
                (owned ??= []).Add((thing, forLife));
        }
    }

    private protected virtual void EnabledChanged() { }

    internal void Forget(Routine routine) => routines?.Remove(routine);
    internal void Forget(Delayed call) => delayed?.Remove(call);
    internal void CountTween(int change) => tweens += change;

    internal void CallCreated() => Guard("creation", static it => it.OnCreated());
    internal void CallShown() => Guard("showing", static it => it.OnShown());
    internal void CallStart() => Guard("start", static it => it.OnStart());
    internal void CallFixedStep() => Guard("fixed step", static it => it.OnFixedStep());
    internal void CallFrame() => Guard("frame", static it => it.OnFrame());
    internal void CallLateFrame() => Guard("late frame", static it => it.OnLateFrame());
    internal void CallHidden() => Guard("hiding", static it => it.OnHidden());
    internal void CallDestroyed() => Guard("end", static it => it.OnDestroyed());

    // A hook that fails must not keep the others from running.
    private void Guard(string hook, Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception error)
        {
            Log.Error($"The {hook} of {GetType().Name} on '{Node.Name}' failed", error);
        }
    }

    private static T Play<T>(T tween) where T : Tween
    {
        tween.Run();
        return tween;
    }
}
