namespace Engine.Nodes;

public sealed partial class App
{
    /// <summary>The length of a seeded frame and of a fixed step.</summary>
    public const long STEP_MICROS = 20_000;

    private readonly List<Action>[] hooks = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];
    private readonly Dictionary<object, Action> atFrameEnd = [];
    private readonly List<Action> frameEndCalls = [];
    private readonly List<Action> dueCalls = [];
    private readonly List<Action> stepCalls = [];
    private readonly long?[] due = new long?[Enum.GetValues<Clock>().Length];
    private long fixedTime;
    private bool wasQuiet;

    public long Frame { get; private set; }

    /// <summary>Whether a frame runs now. What wants to let time pass must leave that to the frames to come.</summary>
    public bool IsInFrame { get; private set; }

    /// <summary>Adds an engine system's work to a step of the frame.</summary>
    public void On(Phase phase, Action call) => hooks[(int)phase].Add(call);

    /// <summary>
    /// Lets a system tell by <see cref="SetDue"/> when it next has work. Frames in which nobody has any are skipped
    /// when a game is played without a picture.
    /// </summary>
    public void OnNextDue(Action tell) => dueCalls.Add(tell);

    /// <summary>
    /// Lets a system hold back time that is stepped by hand until what it awaits from outside has come. The window
    /// goes on meanwhile, since there both take the same time.
    /// </summary>
    public void BeforeStep(Action wait) => stepCalls.Add(wait);

    /// <param name="moment">What the clock shows then, in microseconds; what has passed is due at once.</param>
    public void SetDue(Clock clock, long moment = 0) => due[(int)clock] = Earlier(due[(int)clock], moment);

    /// <summary>Tells that something happened that waiting conditions may depend on.</summary>
    public void Stir() => Scheduler.Activity++;

    /// <summary>Runs a call once at the end of this frame, however often it is asked for.</summary>
    public void AtFrameEnd(object key, Action call) => atFrameEnd.TryAdd(key, call);

    /// <summary>Advances frame by frame in steps of 20 ms.</summary>
    public void Step(int frames = 1)
    {
        Bind();
        for (int i = 0; i < frames; i++)
        {
            Call(stepCalls);
            Run(STEP_MICROS);
        }
    }

    /// <summary>Advances by so many seconds, in steps of 20 ms.</summary>
    public void StepFor(float seconds) => Step((int)(Clocks.Micros(seconds) / STEP_MICROS));

    /// <summary>Advances until the condition holds. False when it did not within the given seconds.</summary>
    public bool StepUntil(Func<bool> done, float seconds = 60)
    {
        Bind();
        long frames = Clocks.Micros(seconds) / STEP_MICROS;
        for (long i = 0; i < frames && !done(); i++)
            Step();
        return done();
    }

    /// <summary>Goes straight to the next 20 ms step in which something is due. False when nothing ever is.</summary>
    public bool StepToNext()
    {
        Bind();
        Call(stepCalls);
        if (FramesToNext() is not { } frames)
            return false;
        Run(STEP_MICROS, skipped: frames - 1);
        return true;
    }

    /// <summary>Runs one frame that took some real time.</summary>
    public void Run(long micros) => Run(micros, skipped: 0);

    private void Run(long micros, long skipped)
    {
        if (IsInFrame)
            throw new InvalidOperationException("A frame can't run inside another");
        Bind();
        Frame += skipped + 1;
        IsInFrame = true;
        long before = Scheduler.Activity;
        Scheduler.BeginFrame();
        Pump();
        Clocks.Advance(micros, skipped);
        Call(Phase.Clocks);
        Call(Phase.Touch);
        Stepper.RunStart();
        Call(Phase.Start);
        RunFixedSteps();
        Stepper.RunFrame();
        Call(Phase.Frame);
        Tweens.Update();
        Call(Phase.Motion);
        Scheduler.RunRoutines();
        Call(Phase.Routines);
        Call(Phase.Animators);
        Stepper.RunLate();
        Call(Phase.Late);
        Call(Phase.Layout);
        if (!IsHeadless)
            Call(Phase.Draw);
        Scheduler.RunFrameEnd();
        Call(Phase.End);
        RunAtFrameEnd();
        wasQuiet = Scheduler.Activity == before;
        IsInFrame = false;
    }

    private void Pump()
    {
        int count = posted.Count;
        for (int i = 0; i < count && posted.TryDequeue(out Action? call); i++)
        {
            Scheduler.Activity++;
            Guard(call);
        }
        Call(Phase.Pump);
    }

    private void RunFixedSteps()
    {
        long now = Clocks.Now(Clock.Game);
        // Skipped frames have no steps in them that anybody would take.
        long skipped = now - Clocks.Delta(Clock.Game) - fixedTime;
        if (skipped >= STEP_MICROS)
            fixedTime += skipped / STEP_MICROS * STEP_MICROS;
        for (; now - fixedTime >= STEP_MICROS; fixedTime += STEP_MICROS)
        {
            Stepper.RunFixed();
            Call(Phase.Fixed);
            Scheduler.RunFixed();
        }
    }

    private void RunAtFrameEnd()
    {
        if (atFrameEnd.Count == 0)
            return;
        frameEndCalls.AddRange(atFrameEnd.Values);
        atFrameEnd.Clear();
        foreach (Action call in frameEndCalls)
            Guard(call);
        frameEndCalls.Clear();
    }

    private long? FramesToNext()
    {
        if (Scheduler.DueNextFrame || Stepper.IsBusy() || !posted.IsEmpty || atFrameEnd.Count > 0
            || Scheduler.ConditionsMayHold(wasQuiet))
            return 1;
        for (Clock clock = Clock.Game; clock <= Clock.Wall; clock++)
            due[(int)clock] = Earlier(Scheduler.NextDue(clock), Tweens.NextEnd(clock));
        foreach (Action tell in dueCalls)
            tell();
        long? frames = null;
        for (Clock clock = Clock.Game; clock <= Clock.Wall; clock++)
        {
            if (due[(int)clock] is { } moment)
                frames = Earlier(frames, Clocks.FramesUntil(clock, moment - Clocks.Now(clock), STEP_MICROS));
        }
        return frames;
    }

    private static long? Earlier(long? a, long? b) => a == null ? b : b == null ? a : Math.Min(a.Value, b.Value);

    private void Call(Phase phase) => Call(hooks[(int)phase]);

    private static void Call(List<Action> calls)
    {
        for (int i = 0; i < calls.Count; i++)
            Guard(calls[i]);
    }

    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Error("A part of the app failed", error);
        }
    }
}
