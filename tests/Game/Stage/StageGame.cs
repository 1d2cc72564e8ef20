using Desktop;
using Game.Tools;

namespace Tests.Game.Stage;

/// <summary>The whole game without a window, from its start on.</summary>
internal sealed class StageGame : IDisposable
{
    private readonly AutoPlayer player;
    private readonly IDisposable world;

    /// <param name="seed">The same seed and the same hand give the same game.</param>
    /// <param name="stage">Begins with this stage, and not with the loading window.</param>
    /// <param name="home">Where the player's things and his town are kept; they go with the game without one.</param>
    /// <param name="helper">Comes along with the skill charged; 0 for whoever does so usually.</param>
    /// <param name="days">How many later than usual it is, as other events run then.</param>
    public StageGame(ulong seed, short stage = 0, short helper = 0, string? home = null, int days = 0, StageModeType mode = StageModeType.Normal)
    {
        App = App.Headless(seed);
        Errors = App.KeepErrors();
        if (home != null)
            App.Storage.Persistent = home;
        TownClock clock = new();
        clock.Pass(days * TimeSpan.SecondsPerDay);
        App.Device.Time = clock;
        world = WorldTransport.Open(App, home == null ? null : Path.Combine(home, "town.db"));
        GameSceneManager.Instance.Initialize();
        TutorialManager.Instance.IsOff = true;
        if (stage == 0)
            GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
        else
            Start(stage, helper, mode);
        player = new Node("player", App.Root) { Kept = true }.Add<AutoPlayer>();
        player.Enabled = false;
    }

    private void Start(short stage, short helper, StageModeType mode)
    {
        PuzzleKickStart start = new Node("start", App.Root) { Kept = true }.Add<PuzzleKickStart>();
        (start.stageId, start.mode) = (stage, mode);
        if (helper == 0)
            return;
        start.charcterIndex = helper;
        start.startSkillCoolTimeMax = true;
    }

    /// <summary>Lets the game come to the lobby, and goes into the first stage.</summary>
    public StageGame Enter()
    {
        WaitFor(() => UIWindowLoading.IsEnded() && Open<UIWindowLogin>() != null, "the title");
        Open<UIWindowLogin>()!.OnClickDeviceLogin();
        WaitFor(() => UIWindowLoading.IsEnded() && Open<UIWindowLobby>() != null, "the lobby");
        Open<UIWindowLobby>()!.OnStageEnter();
        Open<UIWindowStageReady>()!.OnStageStart();
        return this;
    }

    public App App { get; }
    public List<string> Errors { get; }
    public static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    /// <summary>Whether it is the player's turn.</summary>
    public static bool IsPlaying => Stage.IsPlayersTurn;

    /// <summary>Whether the stage has been won or lost, and the player reads how.</summary>
    public static bool HasEnded => Open<UIWindowGameResult>() != null || Open<UIMissionContinuePopup>() != null;

    /// <summary>Whether the player can do something: play, or press a button of a window.</summary>
    public bool IsFree => IsPlaying || (!App.Input.Locks.Any && UIManager.Instance.GetTopUI() is { mIsClose: false } top
        && top is not UIWindowStageScreen && top.Node.GetAll<Button>().Any(button => button.Enabled));

    /// <summary>Lets an event run in which the player has come to a step.</summary>
    public static void Begin(LimitedEvent kind, int step = 0, int param1 = 0)
    {
        UserManager user = UserManager.Instance;
        EventMasterData master = new() { name = $"{kind}", id = 1 + (int)kind, begin = -1, end = long.MaxValue, param1 = param1 };
        user.mArrayEventMasterData = [.. user.mArrayEventMasterData ?? [], master];
        user.mArrayEventData.Add(new EventData { id = master.id, last = step });
    }

    public static T? Open<T>() where T : UIBaseWindow => Visit.Open<T>();

    public void WaitFor(Func<bool> done, string what, float seconds = 60) =>
        Assert.True(App.StepUntil(done, seconds), $"{what}: {Describe()}");

    /// <summary>Lets the machine play until something holds.</summary>
    public void PlayUntil(Func<bool> done, string what)
    {
        player.Enabled = true;
        WaitFor(done, what, 600);
        player.Enabled = false;
    }

    public static void Click(UIBaseWindow window, string node) =>
        Assert.True(Touch.Click(window.Node.FindChildRecursively(node)!), $"{node} of {window.Node.Name} is out of reach");

    public string Describe() => $"stage {Stage.LastSelectedStage}, {Stage.CurrentStageState}, "
        + $"top window {UIManager.Instance.GetTopUI()?.Node.Name}, locked {App.Input.Locks.Any}, {string.Join("; ", Errors)}";

    public void Dispose()
    {
        App.Dispose();
        world.Dispose();
    }
}
