using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;
using Game.Account.Platforms;
using Game.Story;
using Game.Town.Tower;

namespace Desktop;

/// <summary>Starts the game as the command line wants it: in a window, or unseen up to a picture.</summary>
internal sealed class Launch(Options options)
{
    public const string HELP = "[--player fern --server http://NAME:7450 --offline --stage 10012 --helper 110 --level 1 --lobby --floors 3 --steps 4 --seed 7 --lang en --size 540x960 --auto --picture a.png --after 5]";

    private const string NAME = "Pundlewick";

    /// <summary>Seconds in which even a slow machine has a stage on show.</summary>
    private const float PATIENCE = 60;

    /// <summary>Bytes that a day of playing can take.</summary>
    private const long ROOM_FOR_TOWN = 2 << 20;

    // All are read before anything opens, so that a slip of the pen is told at once.
    private readonly string? picture = options["picture"];
    private readonly string? language = options.Language;
    private readonly int stage = options.Count("stage", GameTables.FIRST_STAGE, most: short.MaxValue);
    private readonly int helper = options.Count("helper", 0, most: short.MaxValue);
    private readonly int level = options.Count("level", 1, most: 10);
    private readonly int floors = options.Count("floors", 3, most: 10);
    private readonly int steps = (int)options.Number("steps", 4);
    private readonly ulong seed = options.Seed;
    private readonly float after = options.Number("after", 5);
    private readonly (int Width, int Height) size = options.Size;
    private readonly string? player = PlayerFolder.CheckName(options["player"]);
    private readonly string? server = Detour.CheckAddress(options["server"]);

    /// <summary>A stage that is opened directly, or played by the machine, is no progress of the player's.</summary>
    private bool IsPlayer => picture == null && !options.Has("stage") && !options.Has("auto") && !IsTown;
    private bool IsTown => options.Has("lobby");

    public int Run()
    {
        // Pictures can be compared, but no player wants the same game every day.
        bool isRepeatable = picture != null || options.Has("seed");
        using App app = new(isRepeatable ? seed : (ulong)Stopwatch.GetTimestamp()) { IsHeadless = false };
        if (IsPlayer)
            return PlayAsPlayer(app);
        using IDisposable world = WorldTransport.Open(app);
        return picture != null ? SavePicture(app, picture) : Play(app);
    }

    private int PlayAsPlayer(App app)
    {
        PlayerFolder folder = PlayerFolder.Use(app.Storage, player, server);
        using OnlyWindow? only = OnlyWindow.TryOpen(app.Storage);
        if (only == null)
            return 0;
        if (folder.FormerAddress is { } advice)
            Console.WriteLine(advice);
        using LogFile? log = LogFile.Open(Path.Combine(app.Storage.Persistent, "logs"));
        // With the commit, where there was one to build from.
        string? version = typeof(Launch).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion;
        Log.Info($"{NAME} {version} on {RuntimeInformation.OSDescription}");
        using IDisposable? world = server == null ? WorldTransport.Open(app, folder.Town) : null;
        app.Http.IsCut = options.Has("offline");
        if (server != null)
            app.Http.Route(GameConfiguration.HOME, new Detour(server));
        app.Service<PlatformList>()[LoginType.GooglePlay] = new ComputerAccount(folder.Computer);
        // In the first frame the game knows its id; at the end it may be too late.
        app.Post(folder.KeepDevice);
        return Play(app, only);
    }

    private int Play(App app, OnlyWindow? only = null)
    {
        (int width, int height) = options.Has("size") ? size : (0, 0);
        using GameWindow? window = GameWindow.Open(app, NAME, width, height);
        if (window == null)
        {
            Console.Error.WriteLine(
                "There is no display here to play on. To get a picture instead: ./play --stage 10012 --auto --picture a.png --after 5");
            return 1;
        }
        if (app.Assets.Fault is { } fault)
        {
            window.Tell(NAME, $"{fault}\nPlease install the game again.");
            return 1;
        }
        app.Sound.Open();
        app.Video.Open();
        window.SetIcon("icon_town");
        only?.Listen(app, window);
        if (only != null && Device.FreeSpace(app.Storage.Persistent) < ROOM_FOR_TOWN)
            window.Tell(NAME, "There is no room left on the disk to keep your town.\nMake some, and start the game again.");
        Start(app);
        Rehearsal.Start();
        window.Run();
        return 0;
    }

    private int SavePicture(App app, string path)
    {
        app.Screen.Resize(size.Width, size.Height);
        Start(app);
        if (!app.StepUntil(() => IsTown ? UIWindowLobbyBG.mInst != null : PuzzleStageManager.Instance.CurrentMap.mapId != null, PATIENCE))
        {
            Console.Error.WriteLine("Nothing came up.");
            return 1;
        }
        double end = app.Now() + after;
        // A paused game has no end of its own.
        app.StepUntil(() => app.Now() >= end, after + PATIENCE);
        Screenshot.Save(app, path);
        Console.WriteLine($"Saved {path}");
        return 0;
    }

    private void Start(App app)
    {
        GameSceneManager.Instance.Initialize();
        if (language != null)
            LocailManager.Instance.ChangeLanguage(LocailManager.Instance.FromCode(language));
        Node tools = new("tools", app.Root) { Kept = true };
        if (options.Has("auto"))
        {
            tools.Add<AutoPlayer>();
            TutorialManager.Instance.IsOff = true;
        }
        if (IsPlayer)
            GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
        else if (IsTown)
            tools.Add(new TownKickStart { mFloors = floors, mSteps = steps });
        else
            StartStage(tools.Add<PuzzleKickStart>());
    }

    /// <summary>Whoever names a helper wants to see the skill, and doesn't wait until it is charged.</summary>
    private void StartStage(PuzzleKickStart start)
    {
        start.stageId = (short)stage;
        start.charcterLevel = (short)level;
        start.startSkillCoolTimeMax = helper > 0;
        if (helper > 0)
            start.charcterIndex = (short)helper;
    }
}
