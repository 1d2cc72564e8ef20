using System.Collections.Concurrent;

namespace Game.Simulation;

/// <summary>Plays many stages at once: every thread has an app of its own and takes the next stage.</summary>
public sealed class ParallelSimulation
{
    public required IReadOnlyList<int> Stages { get; init; }
    public required int Plays { get; init; }

    /// <summary>Whose limits count: the same boards are played on several roads.</summary>
    public StageModeType Mode { get; init; }
    public ulong Seed { get; init; }
    public int Threads { get; init; } = Environment.ProcessorCount;

    /// <summary>Who comes along, if anybody.</summary>
    public CharSetData? Helper { get; init; }

    /// <summary>Whether each move is looked at, which takes some time.</summary>
    public bool IsLifeMeasured { get; init; }
    public string LogFolder { get; init; } = "";

    private readonly ConcurrentDictionary<string, byte> logged = new();

    /// <summary>The records in the order of the stages. A stage's record doesn't depend on the number of threads.</summary>
    public IReadOnlyList<StageRecord> Run()
    {
        ConcurrentQueue<int> waiting = new(Stages);
        ConcurrentDictionary<int, StageRecord> records = new();
        Thread[] threads = new Thread[Math.Clamp(Threads, 1, Stages.Count)];
        for (int i = 0; i < threads.Length; i++)
        {
            threads[i] = new Thread(() => PlayStages(waiting, records));
            threads[i].Start();
        }
        foreach (Thread thread in threads)
            thread.Join();
        return [.. Stages.Select(stage => records.GetValueOrDefault(stage) ?? new StageRecord { Stage = stage })];
    }

    private void PlayStages(ConcurrentQueue<int> waiting, ConcurrentDictionary<int, StageRecord> records)
    {
        using App app = App.Headless();
        app.Poses = false;
        app.LogSink = LogOnce;
        PuzzleSimulator simulator = PuzzleSimulator.Open(app);
        simulator.CurrentConfig = new PuzzleSimulatorConfig
        {
            mLogFormatType = LogForamtType.Raw,
            mLogSavePath = LogFolder,
        };
        while (waiting.TryDequeue(out int stage))
        {
            app.Rng.Seed(Seed * 1_000_003 + (ulong)stage);
            records[stage] = Play(app, simulator, stage);
        }
    }

    private StageRecord Play(App app, PuzzleSimulator simulator, int stage)
    {
        StageRecord record = new() { Stage = stage, Life = IsLifeMeasured ? new StageLife() : null };
        PuzzleSimulateTask task = new() { CurrentProperty = PuzzleSimulateProperty.OneStage(stage, Plays, Helper, Mode) };
        task.Moving.Add(() => record.Life?.OnMove(task));
        simulator.mPSimulateTasks = [task];
        using IDisposable counting = simulator.Played.Add(play => record.Add(play.Task, play.Result == 1));
        simulator.StartEvent();
        while (simulator.CurrentState == SimulatorState.Running && app.StepToNext())
        {
        }
        record.Stuck = task.StuckCount;
        return record;
    }

    /// <summary>What is wrong with the content shows up in every play; once is enough.</summary>
    private void LogOnce(LogLevel level, string line)
    {
        if (level != LogLevel.Info && logged.TryAdd(line, 0))
            Console.Error.WriteLine($"{level}: {line}");
    }
}
