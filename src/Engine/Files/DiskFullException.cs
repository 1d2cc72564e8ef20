namespace Engine.Files;

/// <summary>A file could not be written because the disk is full: the one fault that a player can mend.</summary>
public sealed class DiskFullException(string path, IOException cause) : IOException($"No room left for '{path}'", cause)
{
    // What the systems answer: ENOSPC and EDQUOT, then ERROR_DISK_FULL and ERROR_HANDLE_DISK_FULL.
    private static readonly int[] Codes = [28, 122, 112, 39];

    internal static bool Is(IOException error) => Codes.Contains(error.HResult & 0xffff);
}
