using Game.Tools;
using Server.Contents;
using Server.Events;

namespace Tests.Game.Events;

/// <summary>What players find beside the tower on each day of a year.</summary>
public sealed class EventCalendarTests : AppTest
{
    private const long DAY = 24 * 60 * 60;
    private const long MONTH = 28 * DAY;

    [Fact]
    public void EveryDayHasThreeOrFourEvents()
    {
        foreach (LimitedEvent[] events in Year())
        {
            Assert.InRange(events.Length, 3, 4);
            Assert.DoesNotContain(EventPlan.NeverTogether, pair => events.Contains(pair.One) && events.Contains(pair.Other));
        }
    }

    [Fact]
    public void SomethingNewBeginsAtLeastEveryThirdDay()
    {
        LimitedEvent[][] days = [.. Year()];
        Assert.DoesNotContain(Enumerable.Range(1, days.Length - 3), day => !days[day..(day + 3)].SelectMany(events => events).Except(days[day - 1]).Any());
    }

    [Fact]
    public void EachOfThemHasItsWindow()
    {
        LoadedGame.Prepare();
        Assert.Equal([], Year().SelectMany(events => events).Distinct().Where(kind => !UIUtils.HasShortcut(Enum.Parse<Shortcuts>($"{kind}"))));
    }

    /// <summary>Whatever the calendar may put beside the tower. Without a name it would bear that of its neighbour.</summary>
    [Fact]
    public void WhatLeadsSomewhereHasAName()
    {
        LoadedGame.Prepare();
        Assert.Equal([], Enum.GetNames<LimitedEvent>()
            .Where(kind => Enum.TryParse(kind, out Shortcuts door) && UIUtils.HasShortcut(door) && EventKind.Of(kind) == null));
    }

    /// <summary>What has an entry there, day by day, but for the passes, which are always there.</summary>
    private static IEnumerable<LimitedEvent[]> Year()
    {
        var plans = new WorldTables(ContentFolder.Find(), problem => Assert.Fail(problem)).Own<EventPlan>();
        long first = new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        for (int day = 0; day < 365; day++)
            yield return
            [
                .. Calendar.Running(plans, first + day * DAY, Enum.GetValues<LimitedEvent>())
                    .Where(plan => plan.widget > 0 && plan.end - plan.begin < MONTH).Select(plan => Enum.Parse<LimitedEvent>(plan.name)),
            ];
    }
}
