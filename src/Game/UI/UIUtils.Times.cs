namespace Game.UI;

public static partial class UIUtils
{
    /// <summary>The date and time that many seconds after the start of 1970, in no zone.</summary>
    public static DateTime GetUnixTime(long second) => new DateTime(1970, 1, 1).AddSeconds(second);

    public static long GetUnixTimestamp(DateTime dateTime) => (long)(dateTime - new DateTime(1970, 1, 1)).TotalSeconds;
}
