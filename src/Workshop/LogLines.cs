using Workshop.Console;
using Workshop.Simulator;

namespace Workshop;

/// <summary>Hands the lines of an app's log on to the windows that show them.</summary>
internal static class LogLines
{
    public static void Follow(App app)
    {
        Action<LogLevel, string>? before = app.LogSink;
        app.LogSink = (level, line) =>
        {
            if (before != null)
                before(level, line);
            else
                System.Console.Error.WriteLine($"{level}: {line}");
            // Lines come from other threads as well, and in the middle of anything.
            app.Post(() => Show(level, line));
        };
    }

    private static void Show(LogLevel level, string line)
    {
        WindowDebugLog.AddLogText(level == LogLevel.Info ? line : $"{level}: {line}");
        UIEvent.Invoke<DebugLogEvent>(new SimulatorLogEventData((int)TypeOf(level), line));
    }

    private static SimulatorDebugLogType TypeOf(LogLevel level) => level switch
    {
        LogLevel.Error => SimulatorDebugLogType.Error,
        LogLevel.Warning => SimulatorDebugLogType.Warning,
        _ => SimulatorDebugLogType.Log,
    };
}
