namespace Tests;

internal static class ErrorLog
{
    /// <summary>What goes wrong inside the frames from now on; a sound play leaves none.</summary>
    public static List<string> KeepErrors(this App app)
    {
        List<string> errors = [];
        app.LogSink = (level, line) =>
        {
            if (level == LogLevel.Error)
                errors.Add(line);
        };
        return errors;
    }
}
