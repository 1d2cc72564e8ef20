using System.Diagnostics;
using System.Globalization;

namespace Desktop;

/// <summary>Starts the game as the command line wants it: in a window, or unseen up to a picture.</summary>
internal sealed class Launch(Options options)
{
    private const string NAME = "Pundlewick";

    /// <summary>Seconds in which even a slow machine has a stage on show.</summary>
    private const float PATIENCE = 60;

    public int Run()
    {
        bool isPicture = options.Has("picture");
        // Pictures can be compared, but no player wants the same game every day.
        ulong seed = isPicture || options.Has("seed") ? options.Seed : (ulong)Stopwatch.GetTimestamp();
        using App app = new(seed) { IsHeadless = false };
        // A stage that is opened directly, or played by the machine, is no progress of the player's.
        if (!isPicture && !options.Has("stage") && !options.Has("auto"))
            app.Storage.UsePlayerFolders(NAME.ToLowerInvariant());
        return isPicture ? SavePicture(app) : Play(app);
    }

    private int Play(App app)
    {
        (int width, int height) = options.Has("size") ? options.Size : (0, 0);
        using GameWindow? window = GameWindow.Open(app, NAME, width, height);
        if (window == null)
        {
            Console.Error.WriteLine(
                "There is no display here to play on. To get a picture instead: ./play --stage 10012 --auto --picture a.png --after 5");
            return 1;
        }
        app.Sound.Open();
        window.Surround.Image = "stage_night";
        Start(app);
        Rehearsal.Start();
        window.Run();
        return 0;
    }

    private int SavePicture(App app)
    {
        (int width, int height) = options.Size;
        app.Screen.Resize(width, height);
        Start(app);
        if (!app.StepUntil(() => PuzzleStageManager.Instance.CurrentMap.mapId != null, PATIENCE))
        {
            Console.Error.WriteLine("No stage came up.");
            return 1;
        }
        double end = app.Now() + options.Number("after", 5);
        // A paused game has no end of its own.
        app.StepUntil(() => app.Now() >= end, options.Number("after", 5) + PATIENCE);
        string path = options["picture"] ?? "stage.png";
        Screenshot.Save(app, path);
        Console.WriteLine($"Saved {path}");
        return 0;
    }

    private void Start(App app)
    {
        GameSceneManager.Instance.Initialize();
        if (options["lang"] is { } language)
            LocailManager.Instance.ChangeLanguage(LocailManager.Instance.FromCode(language));
        Node tools = new("tools", app.Root) { Kept = true };
        if (options.Has("auto"))
            tools.Add<AutoPlayer>();
        if (short.TryParse(options["stage"], CultureInfo.InvariantCulture, out short stage))
            tools.Add<PuzzleKickStart>().stageId = stage;
        else
            GameSceneManager.Instance.ChangeScene(GameSceneType.PatchScene);
    }
}
