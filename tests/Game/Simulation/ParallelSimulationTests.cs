/*
 * Checks that the number of threads changes neither the results nor the logs of a simulation with
 * a fixed seed.
 */
using Game.Simulation;

namespace Tests.Game.Simulation;

public sealed class ParallelSimulationTests : FolderTest
{
    [Fact]
    public void TheThreadsDontChangeTheCourse() => Assert.Equal(Play(threads: 1), Play(threads: 3));

    private string Play(int threads)
    {
        string logs = Path.Combine(folder, $"{threads}");
        ParallelSimulation simulation = new()
        {
            Stages = [10001, 10002, 10012], Plays = 4, Seed = 5, Threads = threads, LogFolder = logs,
        };
        IReadOnlyList<StageRecord> records = simulation.Run();
        Assert.All(records, record => Assert.Equal((4, 0), (record.Plays, record.Stuck)));
        // Files are sorted by name, because their order on disk may differ between runs. Their
        // contents are compared, but not their names.
        return string.Concat(records.Select(record => $"{record.Won} won, {record.MeanLeft} left\n"))
            + string.Concat(Directory.GetFiles(logs).Order().Select(File.ReadAllText));
    }
}
