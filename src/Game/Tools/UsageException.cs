namespace Game.Tools;

/// <summary>A command line that can't be followed. The message tells whoever typed it what to write instead.</summary>
public sealed class UsageException(string message) : Exception(message)
{
    private const int FAILED = 1;
    private const int MISTAKEN = 2;

    /// <summary>
    /// Runs a program's work. Such a mistake, or a place where nothing can be written, ends it with a line in place of
    /// a crash.
    /// </summary>
    public static int Guard(Func<int> work)
    {
        try
        {
            return work();
        }
        catch (UsageException mistake)
        {
            Console.Error.WriteLine(mistake.Message);
            return MISTAKEN;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(error.Message);
            return FAILED;
        }
    }
}
