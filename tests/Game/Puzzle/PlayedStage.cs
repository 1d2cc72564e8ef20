using Game.Puzzle.Board;
using Game.Tools;

namespace Game.Tests.Puzzle;

/// <summary>A stage of the game that plays itself without a screen, from one moment to the next.</summary>
public sealed class PlayedStage : IDisposable
{
    private readonly App app;

    public PlayedStage(short stage, ulong seed)
    {
        app = App.Headless(seed);
        app.LogSink = (level, line) =>
        {
            if (level == LogLevel.Error)
                Errors.Add(line);
        };
        LoadedGame.Prepare();
        new Node("boards", app.Root).Add<PuzzleBoardScroller>();
        Task = new PuzzleSimulateTask
        {
            CurrentProperty = new PuzzleSimulateProperty
            {
                mStageStepType = StageStepType.Single,
                mStageLimitTurnType = StageLimitTurnType.Limit,
                mStageStepRange = [stage],
            },
        };
        PuzzleSimulator simulator = PuzzleSimulator.Instance;
        simulator.CurrentConfig = new PuzzleSimulatorConfig { mLogSavePath = Path.Combine(Path.GetTempPath(), "played-stages") };
        simulator.mPSimulateTasks = [Task];
        simulator.Played.Add(_ => IsOver = true);
        simulator.StartEvent();
    }

    public PuzzleSimulateTask Task { get; }
    public PuzzleBoard Board => Task.CurrentPhaseBoard!;
    public bool IsOver { get; private set; }
    public List<string> Errors { get; } = [];

    /// <summary>Whether the next move may come.</summary>
    public bool IsAtRest => !IsOver && Task.CurrentPhaseBoard?.CurrentlyHandleInput() == true;

    public void Step() => Assert.True(app.StepToNext(), "Nothing is due any more, and the stage isn't over");

    public void Dispose() => app.Dispose();
}
