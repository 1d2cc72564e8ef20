namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>
/// Diagnostic lines. They go to the console, or to the sink that the running app names. While a file is kept, what is merely
/// good to know goes there alone.
/// </summary>
public static class Log
{
    /// <summary>Gets every line that no sink takes, from whatever thread.</summary>
    internal static Action<LogLevel, string>? Copy { get; set; }

    public static void Info(string line) => Write(LogLevel.Info, line);
    public static void Warn(string line) => Write(LogLevel.Warning, line);
    public static void Error(string line) => Write(LogLevel.Error, line);
    public static void Error(string what, Exception cause) => Write(LogLevel.Error, $"{what}: {cause}");

    private static void Write(LogLevel level, string line)
    {
        if (App.CurrentOrNone?.LogSink is { } sink)
        {
            sink(level, line);
            return;
        }
        Copy?.Invoke(level, line);
        if (level != LogLevel.Info)
            Console.Error.WriteLine($"{level}: {line}");
        else if (Copy == null)
            Console.Out.WriteLine(line);
    }
}
