namespace Game.Analytics;

/// <summary>Writes events into a file beside the saved games. They never leave the machine.</summary>
public sealed class AnalyticsSender(string folder) : ILogSender
{
    /// <summary>Bytes after which a new file begins. The one before it is kept.</summary>
    private const long LONGEST = 1024 * 1024;

    private readonly string path = Path.Combine(folder, "events.log");

    public void Send(string eventName, IReadOnlyDictionary<string, LogData> parameters)
    {
        string time = TimeProvider.System.GetUtcNow().ToString("u");
        string said = string.Concat(parameters.Select(it => $" {it.Key}={it.Value}"));
        try
        {
            Directory.CreateDirectory(folder);
            if (new FileInfo(path) is { Exists: true, Length: > LONGEST })
                File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, $"{time} {eventName}{said}\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{eventName} isn't noted: {error.Message}");
        }
    }
}
