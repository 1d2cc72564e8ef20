using System.ComponentModel;
using System.Diagnostics;

namespace Engine.Devices;

/// <summary>Notices of a desktop that has the usual program for them.</summary>
internal static class Notices
{
    private const string PROGRAM = "notify-send";

    public static async Task<bool> Show(string title, string text)
    {
        ProcessStartInfo start = new(PROGRAM, ["--app-name", title, "--", title, text])
        {
            RedirectStandardOutput = true, RedirectStandardError = true, UseShellExecute = false,
        };
        try
        {
            using Process? program = Process.Start(start);
            if (program == null)
                return false;
            await program.WaitForExitAsync().ConfigureAwait(false);
            return program.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            // There is no such program here.
            return false;
        }
    }
}
