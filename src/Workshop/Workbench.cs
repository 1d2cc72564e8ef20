using Workshop.Console;

namespace Workshop;

/// <summary>Lays console and log over a running game. Each scene has its own commands.</summary>
public sealed class Workbench : Component
{
    private GameSceneType scene;

    /// <summary>Begins a game of its own, with the tools on it.</summary>
    public static void StartGame(App app, string? language, bool hasAdverts)
    {
        GameSceneManager.Instance.Initialize();
        if (language != null)
            LocailManager.Instance.ChangeLanguage(LocailManager.Instance.FromCode(language));
        TutorialManager.Instance.IsOff = true;
        LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_OPENING_VIDEO_ON, false);
        Open(app, hasAdverts);
        GameSceneManager.Instance.ChangeScene(GameSceneType.StartScene);
    }

    /// <param name="hasAdverts">Whether there are buttons that call adverts.</param>
    public static Workbench Open(App app, bool hasAdverts = false)
    {
        LogLines.Follow(app);
        Node node = new("workbench", app.Root) { Kept = true };
        ConsoleManager.Instance.Initialize();
        WorkshopTemplates.Create("debug_log", node);
        if (hasAdverts)
            WorkshopTemplates.Create("ad_test", node);
        return node.Add<Workbench>();
    }

    protected override void OnFrame()
    {
        GameSceneType now = GameSceneManager.Instance.GetCurSceneType();
        if (now == scene)
            return;
        scene = now;
        LobbySceneConsole.UnRegisterCommands();
        StageSceneConsole.UnRegisterCommands();
        if (scene == GameSceneType.LobbyScene)
            LobbySceneConsole.RegisterCommands();
        else if (scene == GameSceneType.StageScene)
            StageSceneConsole.RegisterCommands();
    }
}
