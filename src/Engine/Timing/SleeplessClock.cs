using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Timing;

/// <summary>Goes on while the computer sleeps. On Linux the clock that measures frames stands still then.</summary>
internal static partial class SleeplessClock
{
    private const int SINCE_BOOT = 7;

    /// <summary>Microseconds since some moment in the past.</summary>
    public static long Now => OperatingSystem.IsLinux() && Read(SINCE_BOOT, out Moment moment) == 0
        ? moment.Seconds * 1_000_000L + moment.Nanos / 1000
        : (long)Stopwatch.GetElapsedTime(0).TotalMicroseconds;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment moment);

    private struct Moment
    {
        public nint Seconds;
        public nint Nanos;
    }
}
