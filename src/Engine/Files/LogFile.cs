using System.Globalization;

namespace Engine.Files;

/// <summary>
/// Keeps what the log says in a file that a player can send in: one for each start of the program, the latest few.
/// It names no folder of the player's own, and stops before it grows large.
/// </summary>
public sealed class LogFile : IDisposable
{
    private const int KEPT = 5;
    private const int LONGEST = 1_000_000;

    private static readonly string Home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    private readonly Lock turn = new();
    private readonly StreamWriter writer;
    private int length;
    private string last = "";
    private int repeated;

    private LogFile(StreamWriter writer)
    {
        this.writer = writer;
        Log.Copy = Write;
        AppDomain.CurrentDomain.UnhandledException += WriteLast;
    }

    /// <summary>Null, and a line in the log, when nothing can be written there.</summary>
    public static LogFile? Open(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            foreach (string old in Directory.GetFiles(folder, "*.log").OrderDescending().Skip(KEPT - 1))
                File.Delete(old);
            // Two copies of the game may begin within the same second.
            string name = $"{DateTime.UtcNow:yyyyMMdd-HHmmss}-{Environment.ProcessId}.log";
            return new LogFile(new StreamWriter(Path.Combine(folder, name)) { AutoFlush = true });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"There will be no log file: {error.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        Log.Copy = null;
        AppDomain.CurrentDomain.UnhandledException -= WriteLast;
        lock (turn)
        {
            try
            {
                writer.Dispose();
            }
            catch (IOException)
            {
                // The end of the log finds no room. Whatever ends the program is told elsewhere.
            }
        }
    }

    private void Write(LogLevel level, string line)
    {
        lock (turn)
        {
            if (line == last)
            {
                repeated++;
                return;
            }
            if (repeated > 0)
                Put($"(and {repeated} times more)");
            repeated = 0;
            last = line;
            Put($"{level}: {(Home.Length > 1 ? line.Replace(Home, "~") : line)}");
        }
    }

    private void Put(string line)
    {
        if (length > LONGEST)
            return;
        length += line.Length;
        try
        {
            writer.WriteLine($"{DateTime.UtcNow.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture)} {line}");
            if (length > LONGEST)
                writer.WriteLine("The rest is left out.");
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
            // The game goes on without; a line about it would end here again.
            length = int.MaxValue / 2;
        }
    }

    private void WriteLast(object sender, UnhandledExceptionEventArgs failure) =>
        Write(LogLevel.Error, $"The program ends: {failure.ExceptionObject}");
}
