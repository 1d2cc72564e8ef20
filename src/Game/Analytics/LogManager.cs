namespace Game.Analytics;

/// <summary>Tells how the game is played. Nobody is told yet but whoever listens here.</summary>
public sealed class LogManager : Singleton<LogManager>
{
    private readonly LogValue mValue = new();

    /// <summary>Raised with the name of each event and what it says.</summary>
    public Signal<(string Name, IReadOnlyDictionary<string, string>? Parameters)> Sent { get; } = new();

    /// <summary>The figures of the running play.</summary>
    public static LogValue GetLogValue() => Instance.mValue;

    public static void Send(string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        Instance.Sent.Raise((eventName, parameters));

    /// <summary>For the first steps of a new player, each of which is told once.</summary>
    public static void SendOnce(string eventName)
    {
        if (!LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_NEW_USER) || LocalPrefs.GetBoolFromKey(eventName))
            return;
        Send(eventName);
        LocalPrefs.SetBoolFromKey(eventName, true);
    }
}
