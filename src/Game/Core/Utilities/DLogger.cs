namespace Game.Core.Utilities;

/// <summary>Log lines of the game that are easy to find among others.</summary>
public static class DLogger
{
    private const string TAG = "[DLogger] ";

    private static string Now => DateTime.UtcNow.ToLocalTime().ToString("yyyy-MM-dd-HH:mm:ss");

    public static void Log(string format, params object?[] args) => Engine.Log.Info(TAG + Text.Format(format, args));
    public static void TLog(string format, params object?[] args) => Log($"<color=green>[{Now}]</color> {format}", args);
    public static void Warning(string format, params object?[] args) => Engine.Log.Warn(TAG + Text.Format(format, args));
    public static void Error(string format, params object?[] args) => WriteError($"<color=red>{Text.Format(format, args)}</color>");
    public static void TError(string format, params object?[] args) => WriteError($"<color=red>[{Now}]</color> {Text.Format(format, args)}");
    public static void Exception(Exception exception) => Engine.Log.Error("Exception", exception);
    public static void Exception(Exception exception, object context) => Engine.Log.Error(context.ToString() ?? "", exception);

    private static void WriteError(string line) => Engine.Log.Error(TAG + line);
}
