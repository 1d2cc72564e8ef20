using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// The processor time of this thread alone: without a graphics card its work is done by other threads, whose
/// share changes with whatever else the machine does.
/// </summary>
internal static partial class ThreadTime
{
    private const int CLOCK_THREAD_CPUTIME = 3;

    public static TimeSpan Now
    {
        get
        {
            if (!OperatingSystem.IsLinux())
                return Process.GetCurrentProcess().TotalProcessorTime;
            Span<long> time = stackalloc long[2];
            _ = GetTime(CLOCK_THREAD_CPUTIME, ref time[0]);
            return TimeSpan.FromSeconds(time[0]) + TimeSpan.FromTicks(time[1] / 100);
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, ref long time);
}
