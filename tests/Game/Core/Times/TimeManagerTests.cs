/*
 * Checks how passed limits are renewed and how event speed, pause and stopwatch work together. The
 * limits are compared as dates, through the game's own conversion to and from seconds; the rest is
 * measured by stepping the app.
 */
namespace Tests.Game.Core.Times;

public sealed class TimeManagerTests : AppTest
{
    /// <summary>
    /// The limit moves one period on from its own date, not up to the server's 2026, and Once stays
    /// put. Month leads to the last second of the following month. With a gap of nine hours, 20:00
    /// is already 05:00 on 1 January, so the limit is the end of February there, which is 14:59:59
    /// without the gap.
    /// </summary>
    [Theory]
    [InlineData(LimitDayType.Once, "2024-01-15 10:00", "2024-01-15 10:00")]
    [InlineData(LimitDayType.Day, "2024-01-15 10:00", "2024-01-16 10:00")]
    [InlineData(LimitDayType.Week, "2024-01-15 10:00", "2024-01-22 10:00")]
    [InlineData(LimitDayType.Month, "2024-01-15 10:00", "2024-02-29 23:59:59")]
    [InlineData(LimitDayType.Month, "2024-12-31 23:59:59", "2025-01-31 23:59:59")]
    [InlineData(LimitDayType.Month, "2024-12-31 20:00", "2025-02-28 14:59:59", 9 * 3600)]
    public void APassedLimitMovesOnByOnePeriod(LimitDayType type, string passed, string next, long timeGap = 0)
    {
        UserManager.Instance.SetServerTime(Seconds("2026-01-01"));
        UserManager.Instance.mTimeGap = timeGap;
        long time = Seconds(passed);

        bool moved = TimeManager.Instance.UpdateLimitTime(type, ref time);

        Assert.Equal(DateTime.Parse(next), UIUtils.GetUnixTime(time));
        Assert.Equal(passed != next, moved);
    }

    [Fact]
    public void APauseKeepsTheSpeedOfAnEvent()
    {
        TimeManager time = TimeManager.Instance;
        time.SetEventTimeScale(2);
        time.StopTime();
        Assert.Equal(0, app.TimeScale);

        time.ResetGameTimeScale();
        // The event's speed of 2 comes back, not the normal 1.
        Assert.Equal(2, app.TimeScale);
    }

    [Fact]
    public void TheStopwatchStandsStillWithTheGame()
    {
        TimeManager time = TimeManager.Instance;
        time.StartTimeWatch();
        app.Step(50);
        time.StopTime();
        app.Step(50);
        time.ResetTimeScale();
        time.PauseTimeWatch();
        app.Step(50);
        time.PlayTimeWatch();
        app.Step(50);

        // Of the four stretches of 50 steps, the first and the last count: 100 steps of 0.02
        // seconds. In the second the game stood still, in the third the watch.
        Assert.Equal(2, time.AccumTime, 3);
        Assert.Equal("00:00:02", time.AccumTimeToString);
    }

    private static long Seconds(string date) => UIUtils.GetUnixTimestamp(DateTime.Parse(date));
}
