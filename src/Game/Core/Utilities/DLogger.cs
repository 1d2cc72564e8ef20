using System.Runtime.CompilerServices;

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
    public static void TError(string format, params object?[] args) =>
        WriteError($"<color=red>[{Now}]</color> {Text.Format(format, args)}");
    public static void Exception(Exception exception) => Engine.Log.Error("Exception", exception);
    public static void Exception(Exception exception, object context) => Engine.Log.Error(context.ToString() ?? "", exception);

    /// <summary>The method that asks, for a line in the log.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string CurrnetFuncName() => GetCallStackTrace(4);

    /// <summary>The method that called the one that asks.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string CallStackFuncName() => GetCallStackTrace(5);

    /// <summary>A method by its place in the call stack, where the first places are the stack's own; empty beyond its end.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string GetCallStackTrace(int stack)
    {
        string[] calls = Environment.StackTrace.Split(" at ", StringSplitOptions.RemoveEmptyEntries);
        return calls.IsInOfRange(stack) ? calls[stack].Split('(')[0] : "";
    }

    private static void WriteError(string line) => Engine.Log.Error(TAG + line);
}
