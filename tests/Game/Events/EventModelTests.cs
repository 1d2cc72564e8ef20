/*
 * Checks the rules UserManager keeps for events: which are listed and in what order, how a record
 * begins, when a pack can be bought again and how prizes are noted. Plans come from the Event
 * helper and go into the shared UserManager, followed by records where a test needs them. The
 * clock is set by hand, so days and weeks pass only when a test says so.
 */
namespace Tests.Game.Events;

public sealed class EventModelTests : AppTest
{
    /// <summary>
    /// This moment lies 56,000 seconds after midnight UTC, on a Wednesday. The tests of the second
    /// board and of the weekly pack rest on both facts.
    /// </summary>
    private const long NOW = 1_767_800_000;
    private static UserManager user => UserManager.Instance;

    public EventModelTests()
    {
        GameTableManager.Instance.LoadContentEventTable();
        user.SetServerTime(NOW);
    }

    [Fact]
    public void EachSideHasItsOwnEventsTheOldestFirst()
    {
        // A plan beginning at NOW is in and one ending at NOW is out. GOLDENPIGGY stays out
        // although its widget and times would do, and widget 0 has no side. BINGO and ROULETTE
        // begin together, and BINGO leads although it is listed later.
        user.mArrayEventMasterData =
        [
            Event("RUN", widget: 2), Event("WAFFLE", begin: NOW), Event("ROULETTE", begin: 5), Event("BINGO", begin: 5),
            Event("MARBLE", end: NOW), Event("GOLDENPIGGY"), Event("SCORE", widget: 0),
        ];
        Assert.Equal(["BINGO", "ROULETTE", "WAFFLE"], user.GetSortEventMasterData(isLeft: true).Select(master => master.name));
        Assert.Equal(["RUN"], user.GetSortEventMasterData(isLeft: false).Select(master => master.name));
        Assert.Equal(0, user.IsOpenedEvent(LimitedEvent.WAFFLE));
    }

    [Theory]
    [InlineData("BOMB", "0|0")]
    [InlineData("MAGICPOT", "0|0|0,0,0")]
    [InlineData("BINGO", "2|||")] // the second board, though less than a day has gone by
    public void AnEventBeginsWithARecord(string name, string data)
    {
        // The plan begins half an hour before the last midnight, so it is 57,800 seconds old. That
        // is less than a day of 86,400, but a midnight has passed, and BINGO is on board 2.
        EventMasterData master = Event(name, begin: NOW / 86400 * 86400 - 1800);
        user.mArrayEventMasterData = [master];
        user.SetEventAllData([new EventData { name = name, id = master.id }]);

        user.CheckEventData(master);
        // The second check must neither add a record, which would make Single throw, nor change
        // the first one.
        user.CheckEventData(master);

        Assert.Equal(data, string.Join('|', user.mArrayEventData.Single().data.Select(list => string.Join(',', list))));
    }

    [Fact]
    public void ABoughtPackComesBackWithTheNextWeek()
    {
        EventMasterData sale = Event("WEEKLYPACKAGE", onDay: DayOfWeekType.Wednesday);
        user.mArrayEventMasterData = [sale];
        user.SetEventAllData([new EventData { id = sale.id }]);
        Assert.True(user.IsActiveEvent(sale));

        user.SetWeeklyPackageReward(sale.id);
        Assert.False(user.IsActiveEvent(sale));
        // A week later it is Wednesday again, and the purchase of the week before must no longer
        // hide the pack.
        user.SetServerTime(NOW + 7 * 86400);
        Assert.True(user.IsActiveEvent(sale));
    }

    [Fact]
    public void OnlyTheBingoKnowsOfItsPrizes()
    {
        user.mArrayEventMasterData = [Event("BINGO"), Event("SEASON")];
        user.SetEventAllData(user.mArrayEventMasterData!.Select(master => new EventData { id = master.id }));
        // Noting the same prize twice must leave a single 7, and BINGO's record, the first in the
        // array, must stay untouched.
        user.SetEventQuestReward(7, LimitedEvent.SEASON);
        user.SetEventQuestReward(7, LimitedEvent.SEASON);
        Assert.Empty(user.mArrayEventData[0].data);
        Assert.Equal([7], user.mArrayEventData[1].GetEventFirstArryValueList(3));
    }

    [Fact]
    public void AWinAfterMidnightCountsForTheTasksOfTheNewDay()
    {
        EventMasterData master = Event("NIGHTSHIFT");
        user.mArrayEventMasterData = [master];
        // The record ran out a second ago with `last` at 6. The win therefore has to be reported
        // with the target of row 7, the next day's tasks, whatever the old counts say.
        user.SetEventAllData([new EventData { name = master.name, id = master.id, last = 6, data = [[NOW - 1, 0], [], [60, 60, 2], [1002]] }]);
        RQStageEndPacketBody report = new();
        EventKind.ReportAll(report, isWon: true);
        Assert.Equal(GameTableManager.GetNullableData<EventNightShiftQuestTable>(7)?.target, report.nightblocks);
    }

    /// <summary>
    /// The id is built from the kind, so two kinds in one test never share a record.
    /// </summary>
    private static EventMasterData Event(
        string name, short widget = 1, long begin = 1, long end = long.MaxValue, DayOfWeekType onDay = DayOfWeekType.None) => new()
        {
            name = name, id = 100 + (int)name.ToEnum<LimitedEvent>(), widget = widget, begin = begin, end = end, onDay = onDay, arrived = 86400,
        };
}
