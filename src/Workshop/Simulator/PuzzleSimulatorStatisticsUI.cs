/*
 * Shows the simulator's running task and lets the user pause or stop it. UpdateRunningTask takes
 * in a task and hands it to both statistics panels, which OnChangeStatistics shows or hides
 * together. OnFrame reads the progress from the task itself, so nobody has to report it here.
 */
using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>How the running task goes, with a pause and an end.</summary>
public sealed class PuzzleSimulatorStatisticsUI : Component
{
    public PuzzleSimulatorTotalStatistics TotalStatistics = null!;
    public PuzzleSimulatorCurrentPlayStatistics CurrentStatistics = null!;
    public DropDown StatisticsType = null!;
    public Label Current_PlayCount_Value = null!;

    private Choices<bool> mdisplayedStatisticsViewType = null!;
    private PuzzleSimulateTask? selectedSimulateTask;
    private int mCurrentTaskNum;

    public void UpdateRunningTask(int number, PuzzleSimulateTask task)
    {
        // For the task already shown nothing changes, the number included.
        if (task == selectedSimulateTask)
            return;
        (mCurrentTaskNum, selectedSimulateTask) = (number, task);
        TotalStatistics.SetRuningTaskInfo(task);
        CurrentStatistics.SetRuningTaskInfo(task);
    }

    public void OnChangeStatistics() =>
        TotalStatistics.Node.Active = CurrentStatistics.Node.Active = mdisplayedStatisticsViewType.Value;

    public void OnClickPause()
    {
        // Started and Paused swap places. In another state, or without a task, the click does
        // nothing.
        if (selectedSimulateTask is { CurrentStageState: StageState.Started or StageState.Paused } task)
            task.OnChangeStageState(task.CurrentStageState == StageState.Started ? StageState.Paused : StageState.Started);
    }

    public void OnClickStop()
    {
        // The listeners are told last, after StopSimulator has been called.
        selectedSimulateTask?.CurrentSerialize.ClearRawData();
        PuzzleSimulator.Instance.StopSimulator();
        PuzzleSimulator.Instance.TaskTerminatedListener.Raise();
    }

    /// <summary>
    /// OnChangeStatistics reads this object, so it can't run before.
    /// </summary>
    protected override void OnCreated() =>
        mdisplayedStatisticsViewType = new(StatisticsType, true, ("통계보기", true), ("통계끄기", false));

    protected override void OnFrame()
    {
        // A loop count of 5 shows as 4, and both 0 and 1 show as 0.
        if (selectedSimulateTask is { } task)
            Current_PlayCount_Value.Text =
                $"[{mCurrentTaskNum}]-{task.LastSelectedStage}({Math.Max(0, task.CurrentAnalytics.mTotalStageLoopCount - 1)})";
    }
}
