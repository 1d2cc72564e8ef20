namespace Game.Player;

/// <summary>What the game knows about its player.</summary>
public sealed partial class UserManager : Singleton<UserManager>
{
    /// <summary>Seconds from the server's time to that of the player's chosen zone.</summary>
    public long mTimeGap;

    private long mSeverTime;
    private double mDifferTime;

    /// <summary>Sets the clock that all timers and events follow, in seconds since 1970.</summary>
    public void SetServerTime(long seconds)
    {
        mSeverTime = seconds;
        mDifferTime = App.Current.Now(Clock.Wall);
    }

    public long GetCurrentServerTimeLong() => mSeverTime + (long)Elapsed;
    public long GetCurrentServerTimeMilliseconds() => mSeverTime * 1000 + (long)(Elapsed * 1000);
    public DateTime GetCurrentServerDateTime() => UIUtils.GetUnixTime(GetCurrentServerTimeLong());

    /// <summary>Today in the player's time zone.</summary>
    public short GetDayOfYear() => (short)GetCurrentServerDateTime().AddSeconds(mTimeGap).DayOfYear;

    private double Elapsed => App.Current.Now(Clock.Wall) - mDifferTime;
}
