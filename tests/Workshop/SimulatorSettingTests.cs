/*
 * Drives the simulator's screens through their click handlers and checks the task list, the
 * visible screen or the log. Each test opens the scene anew in the constructor, then fills in the
 * setting fields before the click that reads them. Tasks live in the PuzzleSimulator singleton,
 * which the screens and tests share.
 */
using Game.Simulation;
using Workshop.Simulator;

namespace Tests.Workshop;

public sealed class SimulatorSettingTests : FolderTest
{
    private readonly PuzzleSimulatorMainUI screens;
    private readonly PuzzleSimulatorSettingUI setting;

    public SimulatorSettingTests()
    {
        screens = SimulatorScene.Open(app, folder);
        setting = screens.SettingUI;
    }

    private static List<PuzzleSimulateTask> Tasks => PuzzleSimulator.Instance.mPSimulateTasks;

    /// <summary>
    /// Four pieces give three stages: the repeated 10005 appears once and 0 comes last. Without a
    /// comma, 10007 is not used and the result is 10001, 10002.
    /// </summary>
    [Theory]
    [InlineData("10005, 10001,10005,x", new[] { 10005, 10001, 0 })]
    [InlineData("10007", new[] { 10001, 10002 })]
    public void StagesAreReadFromBetweenTheCommas(string typed, int[] stages)
    {
        screens.OnClickAddTask();
        Choose(setting.StageRepeatMode, "지정진행");
        setting.AssignmentStageInputInputText.Text = typed;
        setting.OnClickAddTask();
        Assert.Equal(stages, Assert.Single(Tasks).CurrentProperty.mStageStepRange);
    }

    [Fact]
    public void ATaskComesBackAsItWasStoredAndKeepsThatWhenAChangeIsRefused()
    {
        screens.OnClickAddTask();
        Choose(setting.StageRepeatMode, "연속진행");
        setting.EndStageInputText.Text = "10004";
        Choose(setting.StageRepeatCount, "2,500번");
        setting.OnClickAddTask();

        screens.LoadTask();
        screens.OnModifyTask(Tasks[0]);
        Assert.Equal(("연속진행", "10004", "2,500번"), (setting.StageRepeatMode.Text, setting.EndStageInputText.Text, setting.StageRepeatCount.Text));

        // The new count is a listed choice, but start stage 0 gets the whole change refused, so
        // the stored 2,500 must survive and the setting screen stay open.
        Choose(setting.StageRepeatCount, "5,000번");
        setting.StartStageInputText.Text = "0";
        setting.OnClickModifyTask();
        Assert.True(setting.Node.Active);
        Assert.Equal(2500, Tasks[0].CurrentProperty.GetStageLoopCount());
    }

    [Fact]
    public void AStageThatThereIsntLeadsBackToTheTasks()
    {
        Tasks.Add(new PuzzleSimulateTask { CurrentProperty = PuzzleSimulateProperty.OneStage(10999, 1) });
        screens.OnClickStart();
        Assert.True(screens.MainUI.Active);
    }

    [Fact]
    public void TheLogKeepsTheLastHundredLinesOfEachKind()
    {
        // Counting 0 to 100 adds 101 lines, one over the limit, so "0" drops out and "1" becomes
        // the first item.
        screens.OnClickLog();
        for (int i = 0; i <= 100; i++)
            screens.LogUI.OnAddDebugLog(SimulatorDebugLogType.Warning, $"{i}");
        UIListView shown = screens.LogUI.mItemScroll[(int)SimulatorDebugLogType.ALL_Warning];
        Assert.Equal((100, "1"), (shown.GetItemCount, shown.GetItemObject(0)!.Get<PuzzleSimulatorLogScrollItem>()!.mLogDesc.Text));
    }

    private static void Choose(DropDown list, string text) => list.Index = list.Choices.ToList().IndexOf(text);
}
