using System.Collections.Concurrent;
using Desktop;
using Server;

namespace Ways;

/// <summary>A player sits down to play, at a computer of which the folder remembers him.</summary>
public sealed class Visit : IDisposable
{
    private const int MORE_MOVES = 5;

    private readonly List<string> log = [];
    private readonly Line line;

    /// <param name="prepare">Changes what the computer remembers, before the game looks.</param>
    /// <param name="isDrawn">Whether everything moves and sparkles as on a screen, which takes longer.</param>
    public Visit(World world, string folder, Action? prepare = null, bool isCut = false, bool isDrawn = false)
        : this(new WorldTransport(world), world.Time, folder, prepare, isCut, isDrawn)
    {
    }

    /// <param name="town">Carries what is asked to a town, wherever that is.</param>
    /// <param name="time">The computer's own clock.</param>
    /// <param name="seed">For all chance on this computer.</param>
    internal Visit(IHttpTransport town, TimeProvider time, string folder, Action? prepare = null, bool isCut = false, bool isDrawn = false, ulong seed = 0)
    {
        App = new App(seed) { IsHeadless = !isDrawn };
        App.Device.Machine = new QuietMachine();
        App.LogSink = (level, text) =>
        {
            log.Add(text);
            if (level == LogLevel.Error)
                Errors.Add(text);
        };
        (App.Storage.Persistent, App.Storage.Cache) = (folder, folder);
        App.Device.Time = time;
        App.Http.Route(GameConfiguration.HOME, line = new Line(town) { IsCut = isCut });
        // Only whoever tests the tours wants to be guided.
        TutorialManager.Instance.IsOff = true;
        prepare?.Invoke();
        GameSceneManager.Instance.Initialize();
        App.On(Phase.End, () => WasAsked |= Open<UIWindowLogin>() != null);
        GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
    }

    public App App { get; }

    /// <summary>What went wrong in the game. A sound play leaves nothing here.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>All that the game has noted.</summary>
    public IReadOnlyList<string> Lines => log;

    /// <summary>Whether the title came up.</summary>
    public bool WasAsked { get; private set; }

    /// <summary>What the game has asked of the world, without the "api/" of all.</summary>
    public ConcurrentQueue<string> Asked => line.Asked;

    /// <summary>Whether nothing reaches the world.</summary>
    public bool IsCut { set => line.IsCut = value; }

    /// <summary>The request on whose way the line is cut.</summary>
    public string BreaksAt { set => line.BreaksAt = value; }

    /// <summary>How many of the next answers never arrive, though the world has given them.</summary>
    public int LostAnswers { set => line.LostAnswers = value; }

    /// <summary>The title, as soon as it takes touches.</summary>
    public UIWindowLogin? Title => CanTouch ? Open<UIWindowLogin>() : null;

    /// <summary>Lets a computer remember that so many stages were won with all their stars, before there was an account.</summary>
    public static void RememberWins(int stages)
    {
        if (stages > 0)
            LocalPrefs.SetIntFromKey("LAST_STAGE_WON", GameTables.FIRST_STAGE + stages - 1);
        for (int i = 0; i < stages; i++)
            LocalPrefs.SetIntFromKey($"STAGE_GRADE_{GameTables.FIRST_STAGE + i}", StagePay.ALL_STARS);
    }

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

    /// <summary>Past the news that the town doesn't answer, to the lobby.</summary>
    public void GoToLobbyAlone()
    {
        WaitFor(() => Open<UIWindowDialogOffline>() != null, "the notice");
        App.StepFor(0.5f);
        Click(Open<UIWindowDialogOffline>()!, "confirm");
        WaitFor(() => Lobby != null, "the lobby without a server");
    }

    /// <summary>From the lobby into its stage.</summary>
    public void EnterStage()
    {
        Click(Lobby!, "play");
        WaitFor(() => Open<UIWindowStageReady>() != null, "the window before the stage");
        App.StepFor(0.5f);
        Click(Open<UIWindowStageReady>()!, "start");
    }

    /// <summary>Lets the machine play the stage that begins, up to its result.</summary>
    /// <param name="onWon">Called when the last goal is reached.</param>
    public void WinStage(Action? onWon = null)
    {
        AutoPlayer player = new Node("player", App.Root) { Kept = true }.Add<AutoPlayer>();
        WaitFor(() =>
        {
            // How often the town is waited for changes the play, and no way may depend on luck. Only a raid's boss may survive.
            if (PuzzleStageManager.Instance is { CurrentLimit: 1, HasResult: false, LastStageType: not StageModeType.Raid } stage && stage.CurrentPhaseBoard?.CurrentlyHandleInput() == true)
                stage.Referee.Extend(MORE_MOVES);
            if (onWon != null && PuzzleStageManager.Instance.Referee.IsWon)
            {
                player.Enabled = false;
                Once.Call(ref onWon);
                player.Enabled = true;
            }
            return PuzzleStageManager.Instance.HasResult;
        }, "the end of the stage", seconds: 600);
        player.Enabled = false;
        WaitFor(() => Open<UIWindowGameResult>() is { mIsClose: false }, "the result");
        App.StepFor(0.5f);
    }

    public static T? Open<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true);

    /// <summary>Presses a button as soon as the game takes touches.</summary>
    /// <exception cref="DeadEndException">Something lies above it.</exception>
    public void Click(UIBaseWindow window, string node)
    {
        WaitFor(() => !App.Input.Locks.Any, $"{window.Node.Name} to be touched");
        if (!Touch.Click(window.Node.FindChildRecursively(node)!))
            throw new DeadEndException($"{node} of {window.Node.Name} is out of reach");
    }

    /// <exception cref="DeadEndException">It doesn't happen.</exception>
    public void WaitFor(Func<bool> done, string what, float seconds = 60)
    {
        if (!App.StepUntil(done, seconds))
            throw new DeadEndException($"{what}: {GameSceneManager.Instance.GetCurSceneType()}, {UIManager.Instance.GetTopUI()?.Node.Name}\n{string.Join('\n', log.TakeLast(20))}");
    }

    public void Dispose() => App.Dispose();

    private sealed class Line(IHttpTransport town) : IHttpTransport
    {
        public bool IsCut { get; set; }
        public string? BreaksAt { get; set; }
        public int LostAnswers { get; set; }
        public ConcurrentQueue<string> Asked { get; } = [];

        public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
        {
            Asked.Enqueue(call.Address.AbsolutePath.Split("/api/")[^1]);
            if (BreaksAt != null && call.Address.AbsolutePath.EndsWith(BreaksAt))
                (IsCut, BreaksAt) = (true, null);
            if (IsCut)
                throw new IOException("The line is cut.");
            HttpReply reply = await town.Send(call, progress, abort).ConfigureAwait(false);
            return LostAnswers-- > 0 ? throw new IOException("The answer is lost.") : reply;
        }
    }
}
