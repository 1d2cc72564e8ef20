using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Files;

/// <summary>
/// Writes a file aside and then puts it in place, so that nobody ever finds half of one, nor an empty one after a
/// power cut.
/// </summary>
public static partial class SafeFile
{
    private const string ASIDE = ".new";
    private const string TURN = ".lock";
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    // What the systems answer while another program holds a file: EAGAIN on Linux and macOS, ERROR_SHARING_VIOLATION.
    private static readonly int[] TakenCodes = [11, 35, 32];

    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <exception cref="DiskFullException">There is no room; the old file is as it was.</exception>
    public static void Write(string path, ReadOnlySpan<byte> data) => Write(path, data, null);

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public static void Write(string path, string text) => Write(path, Utf8.GetBytes(text));

    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    /// <param name="former">Where the file that was there until now is kept.</param>
    public static void Write(string path, ReadOnlySpan<byte> data, string? former)
    {
        string aside = path + ASIDE;
        string folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        Directory.CreateDirectory(folder);
        try
        {
            using (FileStream file = new(aside, FileMode.Create))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }
            if (former != null && File.Exists(path))
                File.Replace(aside, path, former);
            else
                File.Move(aside, path, overwrite: true);
            FlushFolder(folder);
        }
        catch (IOException error)
        {
            File.Delete(aside);
            if (DiskFullException.Is(error))
                throw new DiskFullException(path, error);
            throw;
        }
    }

    /// <summary>Deletes a file if it is there. Where that isn't possible it stays, which only the diary hears.</summary>
    public static void Discard(string path)
    {
        try
        {
            if (File.Exists(path))
                File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be deleted: {error.Message}");
        }
    }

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

    /// <summary>The new name of a file lies in its folder, which has to reach the disk too. Windows sees to that itself.</summary>
    private static void FlushFolder(string folder)
    {
        const int READ_ONLY = 0;
        if (OperatingSystem.IsWindows())
            return;
        int handle = OpenFile(folder, READ_ONLY);
        if (handle < 0)
            return;
        _ = Flush(handle);
        _ = CloseFile(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int OpenFile(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Flush(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int CloseFile(int handle);
}
