/*
 * Fills a folder with seven old logs, opens a new one and floods it, then reads what is left.
 * Closing the log at the end of the using comes before the files are read.
 */
namespace Tests.Engine.Files;

public sealed class LogFileTests : FolderTest
{
    [Fact]
    public void KeepsTheLatestAndNamesNoFolderOfThePlayers()
    {
        for (int i = 1; i <= 7; i++)
            File.WriteAllText(Path.Combine(folder, $"2001010{i}-120000-1.log"), "old");
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        app.LogSink = null;

        using (LogFile.Open(folder))
        {
            for (int i = 0; i < 1000; i++)
                Log.Info($"Saved {home}/town.json");
            Log.Info(new string('x', 2_000_000));
            Log.Info("too late");
        }

        // Names begin with the date, so the new file sorts last; of the old ones the latest four
        // stay.
        string[] files = [.. Directory.GetFiles(folder).Order()];
        Assert.Equal(["20010104-120000-1.log", "20010105-120000-1.log", "20010106-120000-1.log", "20010107-120000-1.log"],
            files[..^1].Select(Path.GetFileName));
        // Other tests may have something to say meanwhile.
        string[] lines = File.ReadAllLines(files[^1]);
        Assert.Contains(lines, line => line.EndsWith("Info: Saved ~/town.json"));
        Assert.DoesNotContain(lines, line => line.Contains(home));
        // A thousand equal lines were logged, so repeats can't each have a line.
        Assert.InRange(lines.Length, 3, 500);
        Assert.Equal("The rest is left out.", lines[^1]);
    }
}
