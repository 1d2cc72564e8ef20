namespace Game.UI;

public enum TimeStringType
{
    /// <summary>Seconds.</summary>
    LongTimePattern1,

    /// <summary>Minutes and seconds.</summary>
    LongTimePattern2,

    /// <summary>Hours, minutes and seconds.</summary>
    LongTimePattern3,

    /// <summary>The same, with the days in front when there are any.</summary>
    LongTimePattern4,
}

// Times as players read them.
public static partial class UIUtils
{
    private const long MINUTE = 60;
    private const long HOUR = 60 * MINUTE;
    private const long DAY = 24 * HOUR;

    /// <summary>The date and time that many seconds after the start of 1970, in no zone.</summary>
    public static DateTime GetUnixTime(long second) => ServerClock.ToDate(second);

    public static long GetUnixTimestamp(DateTime dateTime) => ServerClock.ToSeconds(dateTime);

    public static long GetUnixTimestampNow() => ServerClock.Seconds;

    /// <summary>The day as a number such as 20261224.</summary>
    public static int DateConvertIntTime(DateTime time) => time.Year * 10000 + time.Month * 100 + time.Day;

    /// <summary>How long something lasts yet, in its largest unit; up to two days are told in hours.</summary>
    public static string GetRemainTime(long second, bool oneLine) => second switch
    {
        > 2 * DAY => StringFormat(oneLine ? 1001000 : 1001035, second / DAY),
        > HOUR => StringFormat(oneLine ? 1001001 : 1001036, second / HOUR),
        > MINUTE => StringFormat(oneLine ? 1001002 : 1001037, second / MINUTE),
        _ => GameTableManager.GetText(oneLine ? 1001003 : 1001038),
    };

    /// <summary>When somebody was last here. Whoever reads of himself is.</summary>
    public static string GetLastSeen(long player, long time) =>
        StringFormat(1008012, GetLastTime(player == UserManager.Instance.GetUserKey() ? 0 : ServerClock.Seconds - time));

    /// <summary>How long ago something was.</summary>
    public static string GetLastTime(long second) => second switch
    {
        > DAY => StringFormat(1008016, second / DAY),
        > HOUR => StringFormat(1008015, second / HOUR),
        > MINUTE => StringFormat(1008014, second / MINUTE),
        _ => GameTableManager.GetText(1008013),
    };

    /// <summary>The last day is told in hours and minutes.</summary>
    public static string GetRemainTimeChallenge(long second) => second switch
    {
        > DAY => StringFormat(1001000, (second + DAY - 1) / DAY),
        > MINUTE => $"{second / HOUR:d2}:{second / MINUTE % 60:d2}",
        _ => GameTableManager.GetText(1001003),
    };

    public static string GetTimeString(long time, TimeStringType type) => type switch
    {
        TimeStringType.LongTimePattern1 => $"{time % 60:d2}",
        TimeStringType.LongTimePattern2 => $"{time / MINUTE:d2}:{time % 60:d2}",
        TimeStringType.LongTimePattern4 when time >= DAY =>
            $"{time / DAY}D {time / HOUR % 24:d2}:{time / MINUTE % 60:d2}:{time % 60:d2}",
        TimeStringType.LongTimePattern3 or TimeStringType.LongTimePattern4 =>
            $"{time / HOUR:d2}:{time / MINUTE % 60:d2}:{time % 60:d2}",
        _ => "",
    };

    /// <summary>Hours are shown only when there are any.</summary>
    public static string GetTimeStringAuto(long time) =>
        GetTimeString(time, time < HOUR ? TimeStringType.LongTimePattern2 : TimeStringType.LongTimePattern3);
}
