namespace Game.Account;

/// <summary>When a device may speak up by itself.</summary>
public static class NoticeTimes
{
    private const int MORNING = 9;
    private const int NIGHT = 21;
    private const int LATE = 20;
    private const int EVENING = 19;

    private static readonly int[] DaysAway = [3, 7, 10, 30, 60];

    public static bool IsAllowed(DateTime time, bool isNightAllowed) => isNightAllowed || time.Hour is >= MORNING and < NIGHT;

    /// <summary>The evenings on which a player who stays away is reminded.</summary>
    public static IEnumerable<DateTime> Reminders(DateTime lastVisit, DateTime now) => DaysAway
        .Select(days => lastVisit.AddDays(days))
        .Select(day => day.Date.AddDays(day.Hour >= LATE ? 1 : 0).AddHours(EVENING))
        .Where(time => time > now);
}
