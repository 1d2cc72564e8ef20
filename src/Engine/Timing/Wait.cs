namespace Engine.Timing;

/// <summary>What a routine waits for before its next step.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, FrameEnd, FixedStep, Time, Condition, Child, Tween }

    internal readonly Kind What;
    internal readonly Clock Clock;
    internal readonly long Micros;
    internal readonly object? On;

    private Wait(Kind what, object? on = null, long micros = 0, Clock clock = Clock.Game)
    {
        What = what;
        On = on;
        Micros = micros;
        Clock = clock;
    }

    public static Wait Frame => new(Kind.Frame);
    public static Wait FrameEnd => new(Kind.FrameEnd);
    public static Wait FixedStep => new(Kind.FixedStep);

    /// <summary>No time at all means the next frame.</summary>
    public static Wait Seconds(float seconds, Clock clock = Clock.Game) =>
        seconds > 0 ? new(Kind.Time, null, Clocks.Micros(seconds), clock) : Frame;

    /// <summary>The condition may read anything that code changes, but no clock: it is not asked while nothing happens.</summary>
    public static Wait Until(Func<bool> done) => new(Kind.Condition, done);

    public static Wait For(Routine child) => new(Kind.Child, child);
    public static Wait For(Tween tween) => new(Kind.Tween, tween);
}
