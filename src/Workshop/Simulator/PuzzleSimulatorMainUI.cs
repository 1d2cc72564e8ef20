/*
 * Leads through a simulation run. Tasks are listed here, added or changed in SettingUI, and come
 * back through OnFixCallBack, which saves them. OnClickStart copies the typed limits into the
 * simulator's configuration, brings up the statistics and starts the run. From then on two
 * listeners lead: one names the task at work, the other reopens this screen at the end. Initialize
 * has to run before OnClickStart, because it builds the choice of log format.
 */
using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>The simulator's first screen: what is to be played, and where the results go.</summary>
public sealed class PuzzleSimulatorMainUI : Component
{
    private const string LOG_FOLDER = "../SimulatorLogs";
    private const float ROW_WIDTH = 850;
    private const float ROW_HEIGHT = 70;

    public Node MainUI = null!;
    public PuzzleSimulatorStatisticsUI statisticsUI = null!;
    public PuzzleSimulatorSettingUI SettingUI = null!;
    public PuzzleSimulatorLogUI LogUI = null!;
    public UIListView mItemScroll = null!;
    public TextInput LimitTurnInputText = null!;
    public TextInput RegeonInputText = null!;
    public DropDown mLogForamt = null!;
    public TextInput LogSavePathInputText = null!;

    private Choices<LogForamtType> mdisplayedLogForamtTypes = null!;

    /// <summary>The task that the statistics show.</summary>
    private PuzzleSimulateTask? selectedSimulateTask;

    /// <summary>Its number, from 1.</summary>
    private int mCurrentTaskNum;

    private static PuzzleSimulator Simulator => PuzzleSimulator.Instance;

    public void Initialize()
    {
        mItemScroll.OnUpdateItem = OnScrollUpdateItem;
        mItemScroll.Init(ROW_WIDTH, ROW_HEIGHT);
        ShowTasks();
        mdisplayedLogForamtTypes = new(mLogForamt, LogForamtType.Raw, ("종합기록", LogForamtType.Summery), ("세부기록 ", LogForamtType.Raw));
        LogSavePathInputText.Show(ResourceUtils.ToRootPath(LOG_FOLDER));
        LimitTurnInputText.Show("300");
        RegeonInputText.Show("4");
    }

    public void Open() => Show(MainUI);

    public void Close() => MainUI.Active = SettingUI.Node.Active = false;

    public void OnClickAddTask() => Show(SettingUI.Node);
    public void OnSelectTaskCallBack(PuzzleSimulateTask task) => SettingUI.Node.Active = true;
    public void OnClickLog() => LogUI.Node.Active = !LogUI.Node.Active;

    public void OnModifyTask(PuzzleSimulateTask task)
    {
        // SettingUI fills in its defaults when it is shown, so the panel comes first and the
        // task's values after it. The other way round, the defaults would overwrite them.
        Show(SettingUI.Node);
        SettingUI.InitializeModifyTask(task);
    }

    public void OnRemoveTask(PuzzleSimulateTask task)
    {
        Simulator.mPSimulateTasks.Remove(task);
        ShowTasks();
    }

    /// <summary>The settings of a task are done: keeps them, and comes back.</summary>
    public void OnFixCallBack()
    {
        Simulator.OnSerialize();
        Show(MainUI);
        ShowTasks();
    }

    public void LoadTask()
    {
        Simulator.mPSimulateTasks = [];
        Simulator.OnDeserialize();
    }

    public void OnClickStart()
    {
        if (Simulator.mPSimulateTasks.Count == 0)
            return;
        PuzzleSimulatorConfig config = Simulator.CurrentConfig;
        config.mLogSavePath = LogSavePathInputText.Text == "" ? ResourceUtils.ToRootPath(LOG_FOLDER) : LogSavePathInputText.Text;
        config.mLogFormatType = mdisplayedLogForamtTypes.Value;
        // Both limits are at least 1: a typed 0 becomes 1.
        config.mDefaultLimitCount = Math.Max(1, LimitTurnInputText.Number());
        config.mRegenLimitCount = Math.Max(1, RegeonInputText.Number());
        // OnSelectedSimulateTask counts up before it shows the number, so the first task gets 1.
        mCurrentTaskNum = 0;
        OnSelectedSimulateTask(Simulator.mPSimulateTasks[0]);
        Close();
        // Has to come before StartEvent: a run that ends at once calls Open, which hides the
        // statistics again. Shown afterwards, they would stay up beside the main screen.
        statisticsUI.Node.Active = true;
        // Where there is nothing to play, it is over at once.
        Simulator.StartEvent();
    }

    protected override void OnCreated()
    {
        MainUI.Active = false;
        foreach (Component panel in (Component[])[statisticsUI, SettingUI, LogUI])
            panel.Node.Active = false;
    }

    protected override void OnShown()
    {
        Own(Simulator.TaskRunnigListener.Add(OnPSimulateTaskRunning));
        Own(Simulator.TaskTerminatedListener.Add(Open));
    }

    private void Show(Node panel)
    {
        // Leaves one of the three screens active. LogUI isn't among them, so an open log stays
        // open when the screens change.
        foreach (Node other in (Node[])[MainUI, statisticsUI.Node, SettingUI.Node])
            other.Active = other == panel;
    }

    /// <summary>
    /// The list is given only a count and fetches its tasks by index in OnScrollUpdateItem, so this
    /// has to follow when mPSimulateTasks gains or loses a task.
    /// </summary>
    private void ShowTasks() => mItemScroll.SetItemCount(Simulator.mPSimulateTasks.Count, UIListView.ItemInitType.Reset);

    private void OnScrollUpdateItem(int index, Node row) =>
        row.Get<PuzzleSimulatorTaskScrollItem>()?.SetData(index, Simulator.mPSimulateTasks[index], OnModifyTask, OnRemoveTask);

    private void OnPSimulateTaskRunning(PuzzleSimulateTask task)
    {
        // A report of the task already selected is passed over. Otherwise the first task, which
        // OnClickStart has selected, would be counted twice.
        if (task != selectedSimulateTask)
            OnSelectedSimulateTask(task);
    }

    private void OnSelectedSimulateTask(PuzzleSimulateTask task)
    {
        selectedSimulateTask = task;
        statisticsUI.UpdateRunningTask(++mCurrentTaskNum, task);
    }
}
