using Desktop;
using Game.Tests.Stage;
using Game.Tools;
using Server;

namespace Game.Tests.Account;

/// <summary>A player sits down to play, at a computer of which the folder remembers him.</summary>
public sealed class Visit : IDisposable
{
    private readonly List<string> log = [];
    private readonly Line line;

    /// <param name="prepare">Changes what the computer remembers, before the game looks.</param>
    public Visit(World world, string folder, Action? prepare = null, bool isCut = false)
    {
        App.LogSink = (_, text) => log.Add(text);
        (App.Storage.Persistent, App.Storage.Cache) = (folder, folder);
        App.Http.Route(GameConfiguration.HOME, line = new Line(new WorldTransport(world)) { IsCut = isCut });
        // Only whoever tests the tours wants to be guided.
        TutorialManager.Instance.IsOff = true;
        prepare?.Invoke();
        GameSceneManager.Instance.Initialize();
        App.On(Phase.End, () => WasAsked |= StageGame.Open<UIWindowLogin>() != null);
        GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
    }

    public App App { get; } = App.Headless();

    /// <summary>Whether the title came up.</summary>
    public bool WasAsked { get; private set; }

    /// <summary>Whether nothing reaches the world.</summary>
    public bool IsCut { set => line.IsCut = value; }

    /// <summary>How many of the next answers never arrive, though the world has given them.</summary>
    public int LostAnswers { set => line.LostAnswers = value; }

    /// <summary>The title, as soon as it takes touches.</summary>
    public UIWindowLogin? Title => CanTouch ? StageGame.Open<UIWindowLogin>() : null;

    /// <summary>The lobby, as soon as it takes touches.</summary>
    public UIWindowLobby? Lobby => CanTouch && UIManager.Instance.GetTopUI() is UIWindowLobby lobby
        ? lobby
        : null;

    private bool CanTouch => !UIUtils.IsCurtainDown && !App.Input.Locks.Any;

    /// <summary>Through the title, if it comes up, to the lobby.</summary>
    public void GoToLobby()
    {
        WaitFor(() => Lobby != null || Title != null, "the title or the lobby");
        if (Title is { } title)
            Click(title, "play");
        WaitFor(() => Lobby != null, "the lobby");
    }

    /// <summary>From the lobby into its stage.</summary>
    public void EnterStage()
    {
        Click(Lobby!, "play");
        WaitFor(() => StageGame.Open<UIWindowStageReady>() != null, "the window before the stage");
        App.StepFor(0.5f);
        Click(StageGame.Open<UIWindowStageReady>()!, "start");
    }

    /// <summary>Lets the machine play the stage that begins, up to its result.</summary>
    public void WinStage()
    {
        AutoPlayer player = new Node("player", App.Root) { Kept = true }.Add<AutoPlayer>();
        WaitFor(() => PuzzleStageManager.Instance.HasResult, "the end of the stage", seconds: 600);
        player.Enabled = false;
        WaitFor(() => StageGame.Open<UIWindowGameResult>() is { mIsClose: false }, "the result");
        App.StepFor(0.5f);
    }

    public void Click(UIBaseWindow window, string node) =>
        Assert.True(Touch.Click(window.Node.FindChildRecursively(node)!), $"{node} of {window.Node.Name} is out of reach");

    public void WaitFor(Func<bool> done, string what, float seconds = 60) => Assert.True(App.StepUntil(done, seconds),
        $"{what}: {GameSceneManager.Instance.GetCurSceneType()}, {UIManager.Instance.GetTopUI()?.Node.Name}\n{string.Join('\n', log.TakeLast(20))}");

    public void Dispose() => App.Dispose();

    private sealed class Line(WorldTransport world) : IHttpTransport
    {
        public bool IsCut { get; set; }
        public int LostAnswers { get; set; }

        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            if (IsCut)
                throw new IOException("The line is cut.");
            HttpReply reply = await world.Send(call, progress, abort).ConfigureAwait(false);
            return LostAnswers-- > 0 ? throw new IOException("The answer is lost.") : reply;
        }
    }
}
