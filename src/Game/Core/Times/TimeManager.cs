namespace Game.Core.Times;

/// <summary>How fast game time passes, a stopwatch of it, the player's local time, and limits that renew themselves.</summary>
public sealed class TimeManager : MonoSingleton<TimeManager>
{
    private const int SERVER_REGION_HOURS = 9;

    private double mStartedAt;
    private double mAccumTime;
    private bool mIsPause;

    /// <summary>0 while a pause window is open.</summary>
    public float GameTimeScale { get; private set; } = 1;
    public float TimeEventScale { get; private set; } = 1;
    public float CalcTimeScale => TimeEventScale * GameTimeScale;
    public float TimeScale => App.TimeScale;
    public bool IsGameTimeScaled => GameTimeScale != 1;
    public bool IsTimeEventScaled => TimeEventScale != 1;
    public bool IsChangedTimeScale => TimeScale != 1;

    /// <summary>What the stopwatch shows, in seconds of game time.</summary>
    public float AccumTime => (float)(mIsPause ? mAccumTime : mAccumTime + App.Now() - mStartedAt);
    public string AccumTimeToString => TimeToString(AccumTime);

    /// <summary>What the stopwatch gained in this frame.</summary>
    public static float DeltaTime => Instance.mIsPause ? 0 : App.Current.Delta();

    public void StartTime() => SetGameTimeScale(1);
    public void StopTime() => SetGameTimeScale(0);
    public void ResetGameTimeScale() => SetGameTimeScale(1);
    public void SetGameTimeScale(float scale) => SetScales(scale, TimeEventScale);
    public void SetEventTimeScale(float scale) => SetScales(GameTimeScale, scale);
    public void ResetEventTimeScale() => SetEventTimeScale(1);
    public void ResetTimeScale() => SetScales(1, 1);

    public void StartTimeWatch()
    {
        mAccumTime = 0;
        mStartedAt = App.Now();
        mIsPause = false;
    }

    public void PauseTimeWatch()
    {
        mAccumTime = AccumTime;
        mIsPause = true;
    }

    public void EndTimeWatch() => PauseTimeWatch();

    public void PlayTimeWatch()
    {
        if (!mIsPause)
            return;
        mStartedAt = App.Now();
        mIsPause = false;
    }

    /// <summary>Hours, minutes and seconds; whole days are left out.</summary>
    public static string TimeToString(float time) => TimeSpan.FromSeconds(time).ToString(@"hh\:mm\:ss");

    public DateTime GetLocalTime() => ServerClock.PlayersTime;
    public DateTime GetLocalTimeFromUnix(long unixTime) => ServerClock.ToDate(unixTime + ServerClock.Instance.TimeGap);
    public DateTime GetRegionTime() => ServerClock.Time.AddHours(SERVER_REGION_HOURS);

    /// <summary>Whether a moment of the server's clock has come.</summary>
    public bool IsLimitTImeOver(long time) => ServerClock.Seconds >= time;

    /// <summary>Moves a limit that has passed on by one period, which may still lie in the past. False when it stays.</summary>
    public bool UpdateLimitTime(LimitDayType limtType, ref long time)
    {
        if (limtType is not (LimitDayType.Day or LimitDayType.Week or LimitDayType.Month) || !IsLimitTImeOver(time))
            return false;
        time = limtType switch
        {
            LimitDayType.Day => time + TimeSpan.SecondsPerDay,
            LimitDayType.Week => time + 7 * TimeSpan.SecondsPerDay,
            _ => EndOfNextMonth(time, ServerClock.Instance.TimeGap),
        };
        return true;
    }

    protected override void OnCreated() => mStartedAt = App.Now();

    /// <summary>The last second of the month after the given one, as the player's calendar has it.</summary>
    private static long EndOfNextMonth(long time, long timeGap)
    {
        DateTime local = ServerClock.ToDate(time + timeGap);
        DateTime afterNext = new DateTime(local.Year, local.Month, 1).AddMonths(2);
        return ServerClock.ToSeconds(afterNext.AddSeconds(-1)) - timeGap;
    }

    private void SetScales(float game, float timeEvent)
    {
        GameTimeScale = game;
        TimeEventScale = timeEvent;
        App.TimeScale = CalcTimeScale;
    }
}
