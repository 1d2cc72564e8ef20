namespace Game.Events;

/// <summary>A sale that opens every week on the same day and hour of the player's own time.</summary>
public readonly record struct WeeklySale(DayOfWeekType Day, int Hour, int Seconds)
{
    private const int WEEK = 7;
    private const int WEEK_SECONDS = WEEK * 24 * 60 * 60;

    public WeeklySale(EventMasterData master) : this(master.onDay, master.onTime, master.arrived) { }

    /// <summary>The opening of this week's sale, which on its day may lie ahead.</summary>
    public DateTime StartAt(DateTime now) =>
        now.Date.AddDays(-(((int)now.DayOfWeek - (int)Day + WEEK) % WEEK)).AddHours(Hour);

    public bool IsOpen(DateTime now)
    {
        double elapsed = (now - StartAt(now)).TotalSeconds;
        return elapsed > 0 && elapsed < Seconds;
    }

    /// <summary>The end of the part of the sale that a moment lies in, after which there is something to buy again.</summary>
    /// <param name="part">Seconds; below 1 it is a week.</param>
    public DateTime NextPart(DateTime now, int part)
    {
        int length = part < 1 ? WEEK_SECONDS : part;
        DateTime start = StartAt(now);
        return start.AddSeconds(Math.Ceiling((now - start).TotalSeconds / length) * length);
    }
}
