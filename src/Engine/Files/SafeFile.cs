using System.Diagnostics;
using System.Text;

namespace Engine.Files;

/// <summary>Writes a file aside and then puts it in place, so that nobody ever finds half of one.</summary>
public static class SafeFile
{
    private const string ASIDE = ".new";
    private const string TURN = ".lock";
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    // What the systems answer while another program holds a file: EAGAIN on Linux and macOS, ERROR_SHARING_VIOLATION.
    private static readonly int[] TakenCodes = [11, 35, 32];

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <exception cref="DiskFullException">There is no room; the old file is as it was.</exception>
    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        string aside = path + ASIDE;
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        try
        {
            File.WriteAllBytes(aside, data);
            File.Move(aside, path, overwrite: true);
        }
        catch (IOException error)
        {
            File.Delete(aside);
            if (DiskFullException.Is(error))
                throw new DiskFullException(path, error);
            throw;
        }
    }

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public static void Write(string path, string text) => Write(path, Utf8.GetBytes(text));

    /// <summary>Keeps other copies of the program from changing a file between its reading and its writing.</summary>
    /// <returns>Ends the turn.</returns>
    public static IDisposable TakeTurn(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        for (long start = Stopwatch.GetTimestamp(); ;)
        {
            try
            {
                return new FileStream(path + TURN, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException error) when (TakenCodes.Contains(error.HResult & 0xffff) && Stopwatch.GetElapsedTime(start) < Patience)
            {
                Thread.Sleep(1);
            }
        }
    }
}
