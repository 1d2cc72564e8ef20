namespace Engine.Timing;

/// <summary>The time of each clock in whole microseconds, so that equal lengths end in the same frame.</summary>
internal sealed class Clocks
{
    private const long LONGEST_STEP = 100_000;

    private readonly long[] now = new long[3];
    private readonly long[] delta = new long[3];

    public float TimeScale { get; set; } = 1;

    /// <summary>Whether only the wall's time passes.</summary>
    public bool StandStill { get; set; }

    public long Now(Clock clock) => now[(int)clock];
    public long Delta(Clock clock) => delta[(int)clock];

    public static long Micros(float seconds) => (long)Math.Round(seconds * 1_000_000.0);

    /// <summary>
    /// Moves all clocks on by one frame, and by as many like it as are skipped before.
    /// Game and interface take part of a long pause only, or loading would swallow animations.
    /// </summary>
    public void Advance(long micros, long skipped)
    {
        long step = StandStill ? 0 : Math.Min(micros, LONGEST_STEP);
        Add(Clock.Wall, micros, skipped);
        Add(Clock.Ui, step, skipped);
        Add(Clock.Game, Scaled(step), skipped);
    }

    /// <summary>How many frames of a length go by until a clock has moved on by so much; none when it stands still.</summary>
    public long? FramesUntil(Clock clock, long micros, long frame)
    {
        long step = clock == Clock.Game ? Scaled(frame) : frame;
        return step <= 0 ? null : Math.Max(1, (micros + step - 1) / step);
    }

    private long Scaled(long micros) => (long)Math.Round(micros * (double)TimeScale);

    private void Add(Clock clock, long micros, long skipped)
    {
        delta[(int)clock] = micros;
        now[(int)clock] += micros * (skipped + 1);
    }
}
