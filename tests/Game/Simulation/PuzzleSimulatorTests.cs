/*
 * Runs the puzzle simulator on real stages and checks which ones it plays and how it counts a win.
 * Open points the logs at the test's own folder, Task describes a single pass over a range, and
 * Run steps the app until the simulator stops by itself.
 */
using Game.Simulation;

namespace Tests.Game.Simulation;

public sealed class PuzzleSimulatorTests : FolderTest
{
    /// <summary>
    /// Single takes only the first stage. Sequence counts upwards from the first number to the
    /// second, so 10002 to 10001 ends after 10002. Assignment follows the list as written and skips
    /// 9999, which doesn't exist.
    /// </summary>
    [Theory]
    [InlineData(StageStepType.Single, new[] { 10001, 10002 }, new[] { 10001 })]
    [InlineData(StageStepType.Sequence, new[] { 10001, 10002 }, new[] { 10001, 10002 })]
    [InlineData(StageStepType.Sequence, new[] { 10002, 10001 }, new[] { 10002 })]
    [InlineData(StageStepType.Assignment, new[] { 10002, 9999, 10001 }, new[] { 10002, 10001 })]
    public void StagesArePlayedInTheOrderOfTheirRangeAndMissingOnesPassedOver(StageStepType type, int[] range, int[] expected)
    {
        PuzzleSimulator simulator = Open();
        simulator.mPSimulateTasks = [Task(type, range)];
        List<int> played = [];
        simulator.Played.Add(play => played.Add(play.Task.LastSelectedStage));

        Run(simulator);

        Assert.Equal(expected, played);
        Assert.Equal(expected.Length, Directory.GetFiles(folder, "Raw(*) *.csv").Length);
    }

    [Fact]
    public void AWonPlayTellsItsBonusFromItsScore()
    {
        PuzzleSimulator simulator = Open();
        PuzzleSimulateTask task = Task(StageStepType.Single, [10001]);
        simulator.mPSimulateTasks = [task];

        Run(simulator);

        PuzzleSimulateAnalytics counted = task.CurrentAnalytics;
        Assert.Equal((1, 100), (counted.mTotalSuccCount, counted.GetSuccPercent()));
        // The base and bonus parts must add up to the whole score, so no points are lost or
        // counted twice.
        Assert.Equal(task.CurrentScore.score, (int)(counted.CurrentSuccBaseScore + counted.CurrentSuccBonusScore));
        Assert.True(counted.CurrentSuccBonusScore > 0);
        Assert.InRange(counted.CurrentPerformMove + counted.CurrentPerformBomb, 1, 299);
    }

    private PuzzleSimulator Open()
    {
        PuzzleSimulator simulator = PuzzleSimulator.Open(app);
        simulator.CurrentConfig.mLogSavePath = folder;
        return simulator;
    }

    private static PuzzleSimulateTask Task(StageStepType type, int[] range) => new()
    {
        CurrentProperty = new PuzzleSimulateProperty
        {
            mStageStepType = type, mStageLoopType = StageLoopType.Custom, mStageLoopCount = 1, mStageStepRange = [.. range],
        },
    };

    private void Run(PuzzleSimulator simulator)
    {
        simulator.StartEvent();
        // The loop also ends when the app has nothing left to step to; the check below then fails
        // if the simulator hasn't finished.
        while (simulator.CurrentState == SimulatorState.Running && app.StepToNext())
        {
        }
        Assert.Equal(SimulatorState.Terminated, simulator.CurrentState);
    }
}
