/*
 * Runs DesktopMachine against shell scripts that carry the names of desktop programs. The
 * constructor puts the test's folder first in PATH, so that the scripts are found before real
 * programs, and each script leaves files there for the tests to look at. PATH belongs to the whole
 * process, so Dispose has to put it back.
 */
namespace Tests.Engine.Devices;

/// <summary>Programs of the same names stand in for those of a desktop. A timer is a file with the words that it would tell.</summary>
public sealed class NoticeTests : FolderTest
{
    /// <summary>
    /// With --unit=fern-1 the words from "--" on go into fern-1.timer, one to a line.
    /// </summary>
    private const string TIMER = """
        for word; do case "$word" in --unit=*) timer="${word#*=}.timer"; esac; done
        while [ "$1" != -- ]; do shift; done
        printf '%s\n' "$@" >"$timer"
        """;

    private readonly string? path = Environment.GetEnvironmentVariable("PATH");
    private readonly DesktopMachine desktop = new();

    public NoticeTests() => Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", path);
        base.Dispose();
    }

    [Fact]
    public async Task OnlyWhatWasPlannedUnderTheSameNameIsTakenBack()
    {
        StandIn("systemd-run", TIMER);
        // Unquoted, so that the shell would expand a pattern in the third argument to the timer
        // files in the folder.
        StandIn("systemctl", "rm $3");
        Notice notice = new("Fern", "It's \"5 * 5\"", DateTimeOffset.UnixEpoch);
        Assert.True(await desktop.PlanNotices("fern", [notice, notice]));
        Assert.True(await desktop.PlanNotices("ivy", [notice]));
        // Title and text are the last two words, and the quotes and the asterisk must arrive as
        // they were.
        Assert.Equal([notice.Title, notice.Text], (await File.ReadAllLinesAsync(Path.Combine(folder, "fern-1.timer")))[^2..]);

        desktop.CancelNotices("fern");
        Assert.True(await desktop.PlanNotices("oak", [notice]));
        Assert.Equal(["ivy-0.timer", "oak-0.timer"], Directory.GetFiles(folder, "*.timer").Select(Path.GetFileName).Order());
    }

    [Theory]
    [InlineData("echo 7", true, true)]
    [InlineData("[ $1 != --print-id ]", true, false)] // as of old
    [InlineData("exit 1", false, false)]
    public async Task WhatIsShownIsClosedWhereItHasANumber(string tell, bool isShown, bool isClosed)
    {
        StandIn("notify-send", tell);
        StandIn("busctl", "[ $8 = 7 ] && touch closed");
        Assert.Equal(isShown, await desktop.Notify("Fern", "Hello"));

        desktop.DismissNotices();
        // Where nothing is to be closed the wait runs to its end, so it is kept short.
        TimeSpan patience = TimeSpan.FromSeconds(isClosed ? 10 : 0.1);
        Assert.Equal(isClosed, SpinWait.SpinUntil(() => File.Exists(Path.Combine(folder, "closed")), patience));
    }

    private void StandIn(string program, string script)
    {
        string file = Path.Combine(folder, program);
        File.WriteAllText(file, $"#!/bin/sh\ncd '{folder}'\n{script}\n");
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserExecute);
    }
}
