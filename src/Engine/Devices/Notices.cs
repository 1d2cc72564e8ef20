using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;

namespace Engine.Devices;

/// <summary>
/// Notices of a desktop that has the usual programs for them. Those to come are timers of the player's own systemd, which
/// keeps them until he logs out of the machine.
/// </summary>
internal sealed class Notices
{
    private const string TELL = "notify-send";
    private const string DESKTOP = "org.freedesktop.Notifications";
    private const string MOMENT = "yyyy-MM-dd HH:mm:ss 'UTC'";

    /// <summary>The numbers by which the desktop knows those of this run.</summary>
    private readonly ConcurrentQueue<string> shown = [];
    private Task cancelled = Task.CompletedTask;

    public async Task<bool> Show(string title, string text)
    {
        string[] words = Words(title, text);
        // Older versions refuse to name the number.
        if (await Ask(TELL, ["--print-id", .. words]).ConfigureAwait(false) is not { } number)
            return await Ask(TELL, words).ConfigureAwait(false) != null;
        shown.Enqueue(number.Trim());
        return true;
    }

    public void Dismiss()
    {
        while (shown.TryDequeue(out string? number))
            _ = Ask("busctl", ["--user", "call", DESKTOP, $"/{DESKTOP.Replace('.', '/')}", DESKTOP, "CloseNotification", "u", number]);
    }

    public async Task<bool> Plan(string name, IReadOnlyCollection<Notice> notices)
    {
        await cancelled.ConfigureAwait(false);
        string?[] answers = await Task.WhenAll(notices.Select((notice, i) => Ask("systemd-run",
        [
            "--user", "--quiet", "--collect", $"--unit={name}-{i}",
            $"--on-calendar={notice.Time.UtcDateTime.ToString(MOMENT, CultureInfo.InvariantCulture)}",
            // A single dollar would stand for a variable.
            "--", TELL, .. Words(notice.Title, notice.Text).Select(word => word.Replace("$", "$$")),
        ]))).ConfigureAwait(false);
        return answers.All(answer => answer != null);
    }

    public void Cancel(string name) => cancelled = Ask("systemctl", ["--user", "stop", $"{name}-*.timer"]);

    private static string[] Words(string title, string text) => ["--app-name", title, "--", title, text];

    /// <summary>What a program says. Null when it fails, or isn't there.</summary>
    private static async Task<string?> Ask(string name, string[] words)
    {
        ProcessStartInfo start = new(name, words) { RedirectStandardOutput = true, RedirectStandardError = true, UseShellExecute = false };
        try
        {
            // Even to start one takes longer than a frame may wait.
            using Process? program = await Task.Run(() => Process.Start(start)).ConfigureAwait(false);
            if (program == null)
                return null;
            string answer = await program.StandardOutput.ReadToEndAsync().ConfigureAwait(false);
            await program.WaitForExitAsync().ConfigureAwait(false);
            return program.ExitCode == 0 ? answer : null;
        }
        catch (Win32Exception)
        {
            return null;
        }
    }
}
