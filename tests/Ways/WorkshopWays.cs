using Game.Simulation;
using Workshop;
using Workshop.Console;
using Workshop.Simulator;

namespace Ways;

/// <summary>What those do who build the game.</summary>
public static class WorkshopWays
{
    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;
    private static PuzzleSimulateTask? Task => PuzzleSimulator.Instance.GetRunningTask();

    [Way]
    public static void Simulating(Walk walk) => walk.Enter((app, folder) => SimulatorScene.Open(app, folder))
        .Press("main/add")
        .Press("setting/repeat")
        .Press("setting/repeat/list/line", place: 0)
        .Type("setting/plays", "3")
        .Press("setting/helper/switch")
        .Press("setting/add")
        .Press("main/logs")
        .Press("main/logs")
        .Press("main/start")
        .Await(() => Task is { MoveCount: > 3 }, "a play")
        .Press("statistics/pause")
        .Press("statistics/pause")
        .Press("statistics/stop")
        .Press("tasks/0/remove")
        .Await(() => PuzzleSimulator.Instance.mPSimulateTasks.Count == 0, "an empty list");

    [Way]
    public static void Adverts(Walk walk)
    {
        walk.Come(won: 12);
        Workbench.Open(App.Current, hasAdverts: true);
        walk.Press("ad_test/all/initialize")
            .Press("ad_test/all/native")
            .Press("ad_test/all/rewarded")
            .See<UIAdLoadingPopup>()
            .Await(() => App.Current.First<TestAdScene>()!.mResult.Text == "The advert was watched.", "the end of the advert");
    }

    /// <summary>The fifth stage without an end to its moves.</summary>
    [Way]
    public static void Console(Walk walk)
    {
        int moves = 0;
        walk.Come(won: 12);
        Workbench.Open(App.Current);
        walk.Press("debug_log/open/hide")
            .Press("console/open")
            .Type("console/sheet/input", "스테이지레벨 5")
            .Press("console/open")
            .Press<UIWindowStageReady>("starts")
            .See<UIWindowStageScreen>()
            .Press("console/open")
            .Type("console/sheet/input", "턴카운트상태 0")
            .Press("console/open")
            .Await(() => (moves = Stage.CurrentLimit) > 0, "moves")
            .Swipe()
            .Await(() => Stage.IsPlayersTurn && Stage.CurrentScore.score > 0 && Stage.CurrentLimit == moves, "a move that costs nothing");
    }
}
