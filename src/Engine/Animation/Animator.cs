using System.Reflection;

namespace Engine.Animation;

/// <summary>
/// Plays the clips of a state machine. Parameters take effect at the next animator step; showing starts
/// at the entry state with its first pose written, hiding forgets where it was.
/// </summary>
public sealed class Animator : Component
{
    private const int MOST_CHANGES_IN_A_STEP = 8;

    private AnimatorPlan? plan;
    private int[] values = [];
    private Dictionary<Clip, Action<float>[]>? writers;
    private int state;
    private long entered;
    private long? nextMoment;
    private int changes;
    private bool asked;
    private long askedAt;
    private bool restsAfterPose;
    private bool isLeaving;
    private bool runs;
    private long? held;
    private (int State, float Time)? first;

    /// <summary>The name of the state machine.</summary>
    [Required]
    public string Controller
    {
        get;
        set
        {
            bool ran = runs;
            Rest();
            field = value;
            plan = null;
            writers = null;
            if (ran)
                Begin();
        }
    } = "";

    /// <summary>Raised with the state's name: the old state is left before the next is entered.</summary>
    public Signal<string> Entered { get; } = new();
    public Signal<string> Left { get; } = new();
    public Signal<string> Updated { get; } = new();

    public string State => Plan?.States[state].Name ?? "";

    /// <summary>How much of the state's clip has played; 1 is once, and it runs on.</summary>
    public float Time => Plan == null ? 0 : Played / (float)Math.Max(1, Current.Clip.Length);

    /// <summary>When something more than a new pose is due, by the node's clock; null when nothing is.</summary>
    internal long? NextDue
    {
        get
        {
            if (!Enabled || plan == null)
                return null;
            if (asked || Updated.Count > 0)
                return 0;
            long next = NextMoment;
            if (next == long.MaxValue || Current.Speed <= 0)
                return null;
            // To the microsecond, or the moment would be noticed a frame late.
            double speed = Current.Speed;
            long passed = (long)(next / speed);
            while ((long)(passed * speed) < next)
                passed++;
            return entered + passed;
        }
    }

    private AnimatorPlan? Plan
    {
        get
        {
            if (plan == null && Controller.Length > 0)
            {
                plan = App.Service<AnimatorLibrary>().Get(Controller);
                ResetValues();
                state = plan?.Entry ?? 0;
            }
            return plan;
        }
    }

    private State Current => plan!.States[state];

    /// <summary>Up to where the clip's events were called.</summary>
    private long Called
    {
        get;
        set
        {
            field = value;
            nextMoment = null;
        }
    }

    /// <summary>When, in the clip's own time, something more than a new pose is due. Whole boards ask for it all the time.</summary>
    private long NextMoment => nextMoment ??= FindNextMoment();
    private long Now => App.Clocks.Now(Node.NearestClock);
    private long Played => held ?? (long)((Now - entered) * (double)Current.Speed);

    public void Set(string name, int value) => Write(name, value);
    public void Set(string name, bool value) => Write(name, value ? 1 : 0);

    public void Fire(string trigger)
    {
        if (Node.ActiveInTree)
            Write(trigger, 1);
    }

    public void Clear(string trigger) => Write(trigger, 0);

    /// <summary>Goes straight to a state, at a part of its clip between 0 and 1.</summary>
    public void Play(string state, float time = 0)
    {
        if (!Node.ActiveInTree || Plan is not { } known)
            return;
        int to = known.Find(state);
        if (to < 0)
            Log.Warn($"Animator {Controller} has no state '{state}'");
        else if (runs)
            Play(to, time);
        else
            first = (to, time);
    }

    protected override void OnShown() => Begin();

    protected override void OnHidden() => Rest();

    private protected override void EnabledChanged()
    {
        if (!runs)
            return;
        if (!Enabled)
        {
            held = Played;
        }
        else if (held is { } at)
        {
            held = null;
            entered = Now - Lasting(state, at);
        }
    }

    internal void Advance()
    {
        if (!Enabled || plan == null)
            return;
        if (App.IsHeadless && !asked && Updated.Count == 0 && (NextMoment == long.MaxValue || Played < NextMoment))
            return;
        asked = false;
        for (int i = 0; i < MOST_CHANGES_IN_A_STEP; i++)
        {
            int before = changes;
            CallEvents();
            if (!runs || changes != before)
                break;
            if (FindWay() is not { } way)
                break;
            Take(way);
        }
        if (!runs)
            return;
        if (Updated.Count > 0)
            Updated.Raise(State);
        bool hasEnded = !Current.Clip.Loops && Played >= Current.Clip.Length;
        if (!hasEnded || !restsAfterPose)
            WritePose();
        if (hasEnded && !restsAfterPose)
            App.Stir();
        restsAfterPose = hasEnded;
    }

    private void Begin()
    {
        if (Plan is not { } known)
            return;
        runs = true;
        changes++;
        held = Enabled ? null : 0;
        state = known.Entry;
        entered = Now;
        Called = -1;
        asked = true;
        App.Service<AnimatorLibrary>().Add(this);
        Entered.Raise(State);
        // Whoever was shown before this animator may have told it already what to play.
        if (runs && first is var (to, time))
            Play(to, time);
        first = null;
        if (runs)
            WritePose();
    }

    private void Rest()
    {
        first = null;
        if (!runs)
            return;
        runs = false;
        App.Service<AnimatorLibrary>().Remove(this);
        state = plan!.Entry;
        ResetValues();
    }

    private void Play(int to, float time)
    {
        long already = (long)(time * plan!.States[to].Clip.Length);
        int change = changes + 1;
        Enter(to, Now - Lasting(to, already));
        if (!runs || changes != change)
            return;
        Called = already;
        if (held != null)
            held = already;
        WritePose();
    }

    /// <summary>How long a state takes for a part of its clip.</summary>
    private long Lasting(int state, double part) => (long)(part / Math.Max(plan!.States[state].Speed, 0.001f));

    private void Take(Transition way)
    {
        long start = Now;
        // What follows a clip begins where the clip ended, not at the frame that noticed.
        if (way.After is { } after)
        {
            if (entered + Lasting(state, after * Current.Clip.Length) is var due && (way.When.Length == 0 || askedAt <= due))
                start = Math.Min(start, due);
            // The next clip may leave alone what this one moved.
            WritePose();
        }
        foreach (Requirement requirement in way.When)
        {
            if (plan!.Parameters[requirement.Parameter].Kind == ParameterKind.Trigger)
                values[requirement.Parameter] = 0;
        }
        Enter(way.To, start);
    }

    private void Enter(int to, long start)
    {
        App.Stir();
        int change = ++changes;
        if (!isLeaving)
        {
            isLeaving = true;
            Left.Raise(State);
            isLeaving = false;
        }
        // Who hears of it may send the animator elsewhere, or hide it.
        if (!runs || changes != change)
            return;
        state = to;
        entered = start;
        Called = -1;
        restsAfterPose = false;
        Entered.Raise(State);
    }

    private Transition? FindWay()
    {
        foreach (Transition way in plan!.FromAny)
        {
            if ((way.To != state || way.HasTrigger) && IsOpen(way))
                return way;
        }
        foreach (Transition way in Current.Ways)
        {
            if (IsOpen(way))
                return way;
        }
        return null;
    }

    private bool IsOpen(Transition way)
    {
        if (way.After is { } after && Played < (long)(after * Current.Clip.Length))
            return false;
        foreach (Requirement requirement in way.When)
        {
            if (!requirement.Holds(values))
                return false;
        }
        return true;
    }

    /// <summary>Calls what lies between the last step and now, each moment once, however long the frame was.</summary>
    private void CallEvents()
    {
        Clip clip = Current.Clip;
        long from = Called, to = Played;
        Called = to;
        if (clip.Events.Length == 0 || to <= from)
            return;
        int before = changes;
        long round = clip.RoundOf(from);
        do
        {
            foreach (ClipEvent call in clip.Events)
            {
                long at = round + call.At;
                if (at <= from || at > to)
                    continue;
                App.Stir();
                Call(call);
                if (!runs || changes != before)
                    return;
            }
            round += clip.Length;
        }
        while (clip.Loops && clip.Length > 0 && round <= to);
    }

    private void Call(ClipEvent call)
    {
        foreach (Component component in Node.Components)
        {
            if (Handlers.FindMethod(component.GetType(), call.Method) is not { } method)
                continue;
            try
            {
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null,
                    method.GetParameters().Length == 0 ? [] : [call.Value ?? 0], null);
            }
            catch (Exception error)
            {
                Log.Error($"{call.Method}, called by a clip of {Controller}, failed", error);
            }
            return;
        }
    }

    private long FindNextMoment()
    {
        Clip clip = Current.Clip;
        long next = long.MaxValue;
        long now = Called;
        long round = clip.RoundOf(now);
        foreach (ClipEvent call in clip.Events)
        {
            long at = round + call.At;
            if (at <= now && clip.Loops)
                at += clip.Length;
            if (at > now)
                next = Math.Min(next, at);
        }
        foreach (Transition way in Current.Ways)
        {
            if (way.After is { } after && (long)(after * clip.Length) is var at && at > now)
                next = Math.Min(next, at);
        }
        if (!clip.Loops && clip.Length > now)
            next = Math.Min(next, clip.Length);
        return next;
    }

    private void WritePose()
    {
        Clip clip = Current.Clip;
        if (clip.Tracks.Length == 0 || !App.Poses)
            return;
        writers ??= [];
        if (!writers.TryGetValue(clip, out Action<float>[]? all))
            writers[clip] = all = Bind(clip);
        long at = Math.Max(0, Played);
        if (at > clip.Length)
            at = clip.Loops && clip.Length > 0 ? at % clip.Length : clip.Length;
        float time = at / 1_000_000f;
        for (int i = 0; i < all.Length; i++)
        {
            try
            {
                all[i](time);
            }
            catch (Exception error)
            {
                Log.Error($"'{Node.Name}' goes on without a track of clip '{clip.Name}' of {Controller}", error);
                all[i] = static _ => { };
            }
        }
    }

    private Action<float>[] Bind(Clip clip)
    {
        List<Action<float>> all = [];
        foreach (Track track in clip.Tracks)
        {
            if (track.Locate(Node) is { } place && track.Bind(place.Target, place.Member) is { } write)
                all.Add(write);
            else
                Log.Warn($"Clip '{clip.Name}' of {Controller}: '{Node.Name}' has no '{track.Path}' with '{track.MemberName}'");
        }
        return [.. all];
    }

    private void Write(string name, int value)
    {
        if (Plan is not { } known)
            return;
        int at = known.FindParameter(name);
        if (at < 0)
        {
            Log.Warn($"Animator {Controller} has no parameter '{name}'");
            return;
        }
        if (values[at] == value)
            return;
        values[at] = value;
        asked = true;
        askedAt = Now;
    }

    private void ResetValues() => values = plan == null ? [] : [.. plan.Parameters.Select(parameter => parameter.Default)];
}
