namespace Game.Core.Times;

/// <summary>The server's time, in seconds since 1970. All timers and events follow it, whatever the machine's clock says.</summary>
public sealed class ServerClock : Singleton<ServerClock>
{
    /// <summary>Seconds that it may have gained on the server. Whoever asks any sooner after midnight is told of yesterday.</summary>
    public const int MOST_AHEAD = 10;

    private static readonly DateTime Epoch = new(1970, 1, 1);

    private double setAt;

    /// <summary>The time as the server last told it; 0 before that.</summary>
    public long Told { get; private set; }

    /// <summary>Seconds from the server's time to that of the player's chosen zone.</summary>
    public long TimeGap { get; set; }

    /// <summary>Before the server has told its time this counts from 0.</summary>
    public static long Seconds => Instance.Told + (long)Instance.Elapsed;
    public static long Milliseconds => Instance.Told * 1000 + (long)(Instance.Elapsed * 1000);
    public static DateTime Time => ToDate(Seconds);
    public static DateTime PlayersTime => ToDate(Seconds + Instance.TimeGap);

    private double Elapsed => App.Current.Now(Clock.Wall) - setAt;

    public void Set(long seconds)
    {
        Told = seconds;
        setAt = App.Current.Now(Clock.Wall);
    }

    /// <summary>The date and time that many seconds after the start of 1970, in no zone.</summary>
    public static DateTime ToDate(long seconds) => Epoch.AddSeconds(seconds);

    public static long ToSeconds(DateTime time) => (long)(time - Epoch).TotalSeconds;
}
