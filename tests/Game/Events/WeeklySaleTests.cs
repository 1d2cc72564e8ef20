namespace Tests.Game.Events;

public sealed class WeeklySaleTests
{
    private static readonly WeeklySale Wednesdays = new(DayOfWeekType.Wednesday, Hour: 12, Seconds: 24 * 60 * 60);

    [Theory]
    [InlineData("2026-01-07 11:59:59", false)] // its day, before its hour
    [InlineData("2026-01-07 12:00:00", false)] // the very second
    [InlineData("2026-01-07 12:00:01", true)]
    [InlineData("2026-01-08 11:59:59", true)] // into the next day
    [InlineData("2026-01-08 12:00:00", false)]
    [InlineData("2026-01-13 15:00:00", false)] // the day before the next one
    public void OpensOnItsDay(string now, bool isOpen) =>
        Assert.Equal(isOpen, Wednesdays.IsOpen(DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture)));

    [Theory]
    [InlineData(21600, "2026-01-07 18:00")]
    [InlineData(0, "2026-01-14 12:00")] // no part is a week
    public void SellsAgainWithTheNextPart(int part, string next) => Assert.Equal(
        DateTime.Parse(next, System.Globalization.CultureInfo.InvariantCulture), Wednesdays.NextPart(new DateTime(2026, 1, 7, 15, 0, 0), part));
}
