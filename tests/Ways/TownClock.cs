using Server;

namespace Ways;

/// <summary>A town's time, which stands still until it is told to pass.</summary>
public sealed class TownClock : TimeProvider
{
    public DateTimeOffset Now { get; set; } = new(2026, 3, 4, 12, 0, 0, TimeSpan.Zero);
    public List<string> Problems { get; } = [];

    /// <summary>The player's computer lives by it, wherever the tests run.</summary>
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    /// <summary>A town that keeps this time.</summary>
    public WorldOptions Town => new() { Content = ContentFolder.Find(), Time = this, Log = Problems.Add };

    public override DateTimeOffset GetUtcNow() => Now;

    public void Pass(double seconds) => Now = Now.AddSeconds(seconds);
}
