namespace Game.Player;

// The clock of the player's server, and his day.
public sealed partial class UserManager
{
    /// <summary>Seconds from the server's time to that of the player's chosen zone.</summary>
    public long mTimeGap { get => ServerClock.Instance.TimeGap; set => ServerClock.Instance.TimeGap = value; }

    /// <summary>Sets the clock that all timers and events follow, in seconds since 1970.</summary>
    public void SetServerTime(long seconds) => ServerClock.Instance.Set(seconds);

    /// <summary>Whether the server has told its time yet.</summary>
    public bool IsResponseServeTime() => ServerClock.Instance.Told != 0;
    public long GetCurrentServerTimeLong() => ServerClock.Seconds;
    public long GetCurrentServerTimeMilliseconds() => ServerClock.Milliseconds;
    public DateTime GetCurrentServerDateTime() => ServerClock.Time;
    public long GetTimeGap() => mTimeGap;
    public void SetTimeGap(long seconds) => mTimeGap = seconds;

    /// <summary>Today in the player's time zone.</summary>
    public short GetDayOfYear() => (short)ServerClock.PlayersTime.DayOfYear;

    /// <summary>Spreads a moment that is the same for all players, so that they don't ask the server all at once.</summary>
    public DateTime GetTimeAddedUserKeySec(DateTime time) => time.AddSeconds(GetUserKey() % 100);
}
