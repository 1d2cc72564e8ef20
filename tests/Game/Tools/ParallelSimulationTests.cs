/*
 * Runs the same seeded simulation on one thread and on three, and compares the results and log
 * files as one string.
 */
using Game.Tools;

namespace Game.Tests.Tools;

public class ParallelSimulationTests
{
    [Fact]
    public void TheThreadsDontChangeTheCourse()
    {
        Assert.Equal(Play(threads: 1), Play(threads: 3));
    }

    private static string Play(int threads)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // Each of the three stages is played four times, and no play may end stuck.
            ParallelSimulation simulation = new()
            {
                Stages = [10001, 10002, 10012], Plays = 4, Seed = 5, Threads = threads, LogFolder = folder,
            };
            IReadOnlyList<StageRecord> records = simulation.Run();
            Assert.All(records, record => Assert.Equal((4, 0), (record.Plays, record.Stuck)));
            // Files are sorted because the order of a directory listing isn't guaranteed; records
            // keep the order Run returns.
            return string.Join('\n', records.Select(record => $"{record.Won} won, {record.MeanLeft} left")) + string.Concat(Directory.GetFiles(folder).Order().Select(File.ReadAllText));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
