/*
 * Checks NoticeTimes against fixed dates, with no server or running game: on which evenings
 * reminders fall after a last visit, and at which hours a notice may come.
 */
using System.Globalization;

namespace Tests.Game.Account;

public class NoticeTimesTests
{
    [Theory]
    [InlineData("2030-05-01T10:00", "05-04 05-08 05-11 05-31 06-30")]
    [InlineData("2030-05-01T21:15", "05-05 05-09 05-12 06-01 07-01")]
    [InlineData("0001-01-01T00:00", "")]
    public void WhoStaysAwayIsRemindedInTheEvening(string lastVisit, string days)
    {
        DateTime now = new(2030, 5, 1, 22, 0, 0);
        IEnumerable<DateTime> times = NoticeTimes.Reminders(DateTime.Parse(lastVisit, CultureInfo.InvariantCulture), now);
        Assert.All(times, time => Assert.Equal(19, time.Hour));
        // After a visit at 10:00 on 05-01 the reminders come 3, 7, 10, 30 and 60 days later; a
        // visit at 21:15 is already past 19:00, so each moves on by one day.
        Assert.Equal(days, string.Join(' ', times.Select(time => time.ToString("MM-dd", CultureInfo.InvariantCulture))));
    }

    [Theory]
    [InlineData(8, false)]
    [InlineData(9, true)]
    [InlineData(20, true)]
    [InlineData(21, false)]
    public void TheNightIsQuiet(int hour, bool isAllowed) =>
        Assert.Equal(isAllowed, NoticeTimes.IsAllowed(new DateTime(2030, 5, 1, hour, 59, 0), isNightAllowed: false));
}
