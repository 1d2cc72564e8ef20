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

    /// <summary>Moves all clocks on. Game and interface take part of a long pause only, or loading would swallow animations.</summary>
    public void Advance(long micros, bool cap)
    {
        long step = StandStill ? 0 : cap ? Math.Min(micros, LONGEST_STEP) : micros;
        Add(Clock.Wall, micros);
        Add(Clock.Ui, step);
        Add(Clock.Game, (long)Math.Round(step * (double)TimeScale));
    }

    private void Add(Clock clock, long micros)
    {
        delta[(int)clock] = micros;
        now[(int)clock] += micros;
    }
}
