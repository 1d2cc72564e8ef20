using Server.Contents;
using Server.Events;

namespace Tests.Server.Events;

public class CalendarTests
{
    private const long DAY = 24 * 3600;

    [Fact]
    public void EveryDayOfFourYearsHasItsEvents()
    {
        var plans = new WorldTables(ContentFolder.Find(), problem => Assert.Fail(problem)).Own<EventPlan>();
        Dictionary<long, (string Name, long Begin)> known = [];
        long first = new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        for (long now = first; now < first + 4 * 365 * DAY; now += DAY)
        {
            EventMasterData[] events = [.. Calendar.Running(plans, now, Enum.GetValues<LimitedEvent>())];
            Assert.InRange(events.Length, 6, 11);
            Assert.All(events, it => Assert.InRange(now, it.begin + 1, it.end - 1));
            Assert.All(events, it =>
            {
                Assert.True(known.TryAdd(it.id, (it.name, it.begin)) || known[it.id] == (it.name, it.begin));
            });
            DateTimeOffset date = DateTimeOffset.FromUnixTimeSeconds(now);
            Assert.Equal(date.DayOfWeek is DayOfWeek.Friday or DayOfWeek.Saturday or DayOfWeek.Sunday, events.Any(it => it.end - it.begin == 3 * DAY));
        }
    }

    /// <summary>A name that nobody knows kept all new players out; days beyond the last were cut off in the middle of an event.</summary>
    [Theory]
    [InlineData("FLORIST", 22, 7, null)]
    [InlineData("FLORISTS", 22, 7, "name")]
    [InlineData("FLORIST", 23, 7, "day")]
    [InlineData("FLORIST", 0, 7, "day")]
    public void ASlipInThePlanIsNamed(string name, int day, int days, string? column) =>
        Assert.Equal(column, new EventPlan { name = name, day = day, days = days }.Fault?.Split(':')[0]);
}
