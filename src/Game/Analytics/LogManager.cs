namespace Game.Analytics;

/// <summary>Notes how the game is played, in builds that real players use.</summary>
public sealed class LogManager : Singleton<LogManager>
{
    private static readonly Dictionary<string, LogData> Nothing = [];

    private LogValue mValue = new();

    public List<ILogSender> LogSenderList { get; } = [new AnalyticsSender(App.Current.Storage.Persistent)];

    /// <summary>The figures of the running play.</summary>
    public static LogValue GetLogValue() => Instance.mValue;

    /// <summary>An interrupted play goes on with what it had.</summary>
    public static void SetLogValue(LogValue figures) => Instance.mValue = figures;

    public static void Send(string eventName, IReadOnlyDictionary<string, LogData>? parameters = null)
    {
        if (!GameConfiguration.IsProductionEnv || eventName == "")
            return;
        foreach (ILogSender sender in Instance.LogSenderList)
            sender.Send(eventName, parameters ?? Nothing);
    }

    /// <summary>For the first steps of a new player, each of which is told once.</summary>
    public static void SendOnce(string eventName)
    {
        if (!LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_NEW_USER) || LocalPrefs.GetBoolFromKey(eventName))
            return;
        Send(eventName);
        LocalPrefs.SetBoolFromKey(eventName, true);
    }
}
