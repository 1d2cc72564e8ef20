namespace Engine.Tweens;

/// <summary>
/// A value moved over time. It belongs to the component that started it: when its target is destroyed or
/// goes back to a pool it stops writing, but still ends on time and calls back.
/// </summary>
public abstract class Tween
{
    private readonly Node? target;
    private readonly int targetLife;
    private Ease ease;
    private List<Routine>? waiting;
    private Action? started;
    private Action? ended;
    private int loops = 1;
    private bool thereAndBack;
    private bool begun;
    private bool isSilent;
    private Tween? whole;

    private protected Tween(Component owner, Node? target, float seconds)
    {
        Owner = owner;
        this.target = target;
        targetLife = target?.Life ?? 0;
        Length = Clocks.Micros(Math.Max(0, seconds));
        Clock = (target ?? owner.Node).NearestClock;
        Tweens = owner.App.Tweens;
        Start = owner.App.Clocks.Now(Clock);
        Id = Tweens.NextId();
    }

    public int Id { get; }
    public bool Running { get; private set; }
    public float Seconds => Length / 1_000_000f;

    private protected Node Target => target!;
    internal Component Owner { get; }
    internal TweenList Tweens { get; }
    internal Clock Clock { get; }
    internal long Start { get; set; }
    internal long Length { get; private protected set; }
    internal long End => loops < 0 ? long.MaxValue : Start + Length * loops;

    /// <summary>When the tween next does more than write its value. Where it starts from is read in its first frame.</summary>
    internal virtual long NextDue => begun ? End : Start;

    /// <summary>Killed in the frame of its end, before its callbacks had their turn.</summary>
    internal bool IsSilent => isSilent || whole is { IsSilent: true };

    public Tween Ease(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Called when the movement begins; for a step of a sequence, when its turn has come.</summary>
    public Tween Started(Action call)
    {
        started += call;
        return this;
    }

    public Tween Ended(Action call)
    {
        ended += call;
        return this;
    }

    /// <summary>Repeats the movement; a negative count repeats it until killed.</summary>
    public Tween Loop(int times = -1, bool thereAndBack = false)
    {
        loops = times == 0 ? 1 : times;
        this.thereAndBack = thereAndBack;
        return this;
    }

    /// <summary>Stops here. Nothing is called back unless the movement is to finish first.</summary>
    public void Kill(bool finish = false)
    {
        if (!finish)
            Silence();
        if (!Running)
            return;
        if (!finish)
        {
            Release();
            return;
        }
        int calls = Tweens.PendingCalls;
        Guard(() =>
        {
            BeginOnce();
            WriteAt(1);
        });
        Release();
        Tweens.CallBack(calls);
        CallEnded();
    }

    internal void Run()
    {
        if (!Owner.Exists)
            return;
        isSilent = false;
        Running = true;
        Tweens.Add(this);
    }

    internal bool HasBegun => begun;
    private protected bool IsLinear => ease == default;

    internal void Silence() => isSilent = true;

    internal virtual bool HasCalls => started != null || ended != null;

    internal void AddWaiting(Routine routine) => (waiting ??= []).Add(routine);

    /// <summary>Writes the value of this moment. True when the movement is over.</summary>
    internal bool Advance(long now)
    {
        BeginOnce();
        long passed = now - Start;
        if (loops > 0 && passed >= Length * loops)
        {
            WriteAt(thereAndBack && loops % 2 == 0 ? 0 : 1);
            return true;
        }
        if (Length == 0)
            return false;
        long round = passed / Length;
        float t = (passed - round * Length) / (float)Length;
        WriteAt(thereAndBack && round % 2 == 1 ? 1 - t : t);
        return false;
    }

    /// <summary>Ends the bookkeeping and lets waiting routines go on.</summary>
    internal void Release()
    {
        if (!Running)
            return;
        Running = false;
        Tweens.Scheduler.Activity++;
        Owner.CountTween(-1);
        if (waiting == null)
            return;
        foreach (Routine routine in waiting)
            Tweens.Scheduler.TweenOver(routine, Clock, End);
        waiting = null;
    }

    internal void CallEnded() => Guard(ended);

    /// <summary>Takes the tween out of the running ones, for a sequence that plays it in its own time.</summary>
    internal void TakeOver(Tween sequence)
    {
        whole = sequence;
        if (Running)
        {
            Running = false;
            Owner.CountTween(-1);
        }
        begun = false;
    }

    internal void BeginOnce()
    {
        if (begun)
            return;
        begun = true;
        if (started != null)
            Tweens.CallAfterValues(this, started);
        if (CanWrite)
            Begin();
    }

    internal void WriteAt(float progress)
    {
        if (CanWrite)
            Write(ease.At(progress));
    }

    private protected bool CanWrite => target == null || (target.Exists && target.Life == targetLife);

    /// <summary>Reads what the movement starts from.</summary>
    private protected virtual void Begin() { }

    private protected abstract void Write(float progress);

    internal void Guard(Action? call)
    {
        try
        {
            call?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"A callback of a tween of {Owner.GetType().Name} on '{Owner.Node.Name}' failed", error);
        }
    }
}
