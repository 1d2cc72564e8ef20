/*
 * Runs one stage in the simulator while the test decides when time passes. The constructor hands
 * the simulator a single task and starts it. Callers then repeat Step until the Played event sets
 * IsOver, and may look at or store the board whenever IsAtRest is true.
 */
using Game.Puzzle.Board;
using Game.Simulation;

namespace Tests.Game.Puzzle;

/// <summary>A stage of the game that plays itself without a screen, from one moment to the next.</summary>
public sealed class PlayedStage : IDisposable
{
    public PlayedStage(short stage, ulong seed, bool isHeadless = true)
    {
        App = new App(seed) { IsHeadless = isHeadless };
        Errors = App.KeepErrors();
        Task = new PuzzleSimulateTask { CurrentProperty = PuzzleSimulateProperty.OneStage(stage, plays: 1) };
        PuzzleSimulator simulator = PuzzleSimulator.Open(App);
        simulator.CurrentConfig.mLogSavePath = App.Storage.Cache;
        simulator.mPSimulateTasks = [Task];
        simulator.Played.Add(_ => IsOver = true);
        simulator.StartEvent();
    }

    public App App { get; }
    public PuzzleSimulateTask Task { get; }
    /// <summary>
    /// Needs a phase board to exist already; IsAtRest checks for that itself.
    /// </summary>
    public PuzzleBoard Board => Task.CurrentPhaseBoard!;
    public bool IsOver { get; private set; }
    public List<string> Errors { get; }

    /// <summary>Whether the next move may come.</summary>
    public bool IsAtRest => !IsOver && Task.CurrentPhaseBoard?.CurrentlyHandleInput() == true;

    public void Step() => Assert.True(App.StepToNext(), "Nothing is due any more, and the stage isn't over");

    public void Dispose() => App.Dispose();
}
