using Game.Puzzle.Board;
using Game.Tools;

namespace Game.Simulation;

/// <summary>Runs tasks that play stages without a player, one after the other.</summary>
public sealed partial class PuzzleSimulator : MonoSingleton<PuzzleSimulator>
{
    public List<PuzzleSimulateTask> mPSimulateTasks = [];
    public int mRunningTaskNum;

    /// <summary>Whether tasks that are there from the beginning are played without being asked for.</summary>
    public bool StartsByItself { get; set; } = true;

    public SimulatorState CurrentState { get; private set; }
    public PuzzleSimulatorConfig CurrentConfig { get; set; } = new();
    public Signal<PuzzleSimulateTask> TaskRunnigListener { get; } = new();
    public Signal TaskTerminatedListener { get; } = new();

    /// <summary>A play has been counted; the second value is its <see cref="StageEndData.result"/>.</summary>
    public Signal<(PuzzleSimulateTask Task, short Result)> Played { get; } = new();

    protected override bool Idle => GetRunningTask() is not { IsReady: true };

    /// <summary>Gives an app what a simulation needs: the tables, a place for the boards, and the simulator.</summary>
    public static PuzzleSimulator Open(App app)
    {
        LoadedGame.LoadTables();
        SoundManager.Instance.IsSilent = true;
        new Node("boards", app.Root).Add<PuzzleBoardScroller>();
        return Instance;
    }

    /// <summary>Starts the first task. The tables must be loaded.</summary>
    public void StartEvent()
    {
        if (mPSimulateTasks.Count == 0)
            return;
        if (CurrentConfig.mLogSavePath == "")
            CurrentConfig.mLogSavePath = ResourceUtils.ToRootPath("../SimulatorLogs");
        mRunningTaskNum = 0;
        CurrentState = SimulatorState.Idle;
        foreach (PuzzleSimulateTask task in mPSimulateTasks)
            task.Initialize(0);
        StartTask();
    }

    public PuzzleSimulateTask? GetRunningTask() =>
        mRunningTaskNum >= 0 && mRunningTaskNum < mPSimulateTasks.Count ? mPSimulateTasks[mRunningTaskNum] : null;

    /// <summary>A task has played all its stages.</summary>
    public void OnTerminateTask(PuzzleSimulateTask task)
    {
        if (CurrentState != SimulatorState.Running)
            return;
        if (mRunningTaskNum + 1 < mPSimulateTasks.Count)
        {
            CurrentState = SimulatorState.Idle;
            mRunningTaskNum++;
            StartTask();
            return;
        }
        CurrentState = SimulatorState.Terminated;
        TaskTerminatedListener.Raise();
        Log.Info("등록된 시뮬레이션 테스크의 실행이 모든 종료 되었습니다!");
    }

    /// <summary>Ends all tasks where they are, without result files.</summary>
    public void StopSimulator()
    {
        CurrentState = SimulatorState.Idle;
        foreach (PuzzleSimulateTask task in mPSimulateTasks)
        {
            if (task.CurrentTaskState != SimulateTaskState.Terminated)
                task.Terminate(serialize: false, unloadAssets: false);
        }
    }

    internal void OnPlayed(PuzzleSimulateTask task, short result) => Played.Raise((task, result));

    protected override void OnCreated() => Own(App.Quitting.Add(StopSimulator), forLife: true);

    protected override void OnStart()
    {
        if (StartsByItself && CurrentState == SimulatorState.Idle && mPSimulateTasks.Count > 0)
            Run(Launch());
    }

    protected override void OnFrame()
    {
        if (CurrentState == SimulatorState.Running)
            GetRunningTask()?.Run();
    }

    protected override void OnHidden()
    {
        TaskRunnigListener.Clear();
        TaskTerminatedListener.Clear();
    }

    private IEnumerator<Wait> Launch()
    {
        GameTableManager tables = GameTableManager.Instance;
        yield return Wait.For(Run(tables.LoadResourcesTables()));
        yield return Wait.For(Run(tables.LoadBundleTables()));
        PuzzleConfiguration.Load();
        yield return Wait.Frame;
        StartEvent();
    }

    private void StartTask()
    {
        if (GetRunningTask() is not { } task)
        {
            Log.Error("현재 실행 가능한 시뮬레이션 테스크가 존재하지 않습니다!");
            CurrentState = SimulatorState.Idle;
            return;
        }
        CurrentState = SimulatorState.Running;
        TaskRunnigListener.Raise(task);
        Log.Info($"{mRunningTaskNum}번 시뮬레이션 테스크가 실행 되었습니다!");
        task.Start();
    }
}
