using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// Lets the system have the memory of a picture back as soon as its pixels are on the graphics card. The C library of
/// Linux would rather keep it for the next one, once more for each thread: over a hundred megabytes that nobody uses.
/// </summary>
internal static partial class PictureMemory
{
    /// <summary>
    /// Bytes. Unpacked atlas pages are larger. What is needed again and again while playing is smaller: fetching that
    /// anew from the system would cost time in every frame.
    /// </summary>
    private const int LARGE = 5 << 20;

    public static void ReturnAtOnce()
    {
        const int MMAP_THRESHOLD = -3;
        Ask(() => SetOption(MMAP_THRESHOLD, LARGE));
    }

    /// <summary>Returns what smaller pictures have left behind. It takes some milliseconds.</summary>
    public static void GiveBack() => Ask(() => ReturnFree(0));

    private static void Ask(Func<int> question)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            question();
        }
        catch (EntryPointNotFoundException)
        {
            // Some Linux systems have another C library, which knows no such choice.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int ReturnFree(nuint rest);
}
