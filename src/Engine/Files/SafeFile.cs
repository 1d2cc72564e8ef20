using System.Text;

namespace Engine.Files;

/// <summary>Writes a file aside and then puts it in place, so that nobody ever finds half of one.</summary>
public static class SafeFile
{
    private const string ASIDE = ".new";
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
}
