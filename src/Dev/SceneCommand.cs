using Scenes;

namespace Dev;

public sealed class SceneCommand : ICommand
{
    public string Name => "scene";
    public string Help => "opens a visual scene to play with [NAME --lang en --size 1080x1920 --out picture.png]";

    public int Run(string[] arguments)
    {
        IReadOnlyList<VisualScene> scenes = SceneRun.All();
        string names = string.Join(", ", scenes.Select(known => known.Name));
        if (arguments.Length == 0)
            throw new UsageException($"Name a scene: {names}.");
        VisualScene scene = scenes.FirstOrDefault(known => known.Name == arguments[0])
            ?? throw new UsageException($"There is no scene \"{arguments[0]}\", but {names}.");
        Options options = new(arguments[1..], Help);
        return options.Has("out") ? Picture(scene, options) : Play(scene, options);
    }

    private static int Play(VisualScene scene, Options options)
    {
        using App app = new() { IsHeadless = false };
        app.Fonts.Language = options.Language ?? "en";
        (int width, int height) = options.Has("size") ? options.Size : (0, 0);
        using GameWindow? window = GameWindow.Open(app, $"Pundlewick: {scene.Name}", width, height);
        if (window == null)
        {
            Console.Error.WriteLine("There is no display here; add --out picture.png to get a picture instead.");
            return 1;
        }
        app.Sound.Open();
        app.Video.Open();
        window.SetIcon("icon_town");
        scene.Open(app);
        using IEnumerator<string?> steps = SceneRun.Take(scene, app, pause: 0.5f, Console.WriteLine).GetEnumerator();
        window.Run(between: () => steps.MoveNext());
        return 0;
    }

    private static int Picture(VisualScene scene, Options options)
    {
        using App app = App.Headless();
        app.Fonts.Language = options.Language ?? "en";
        (int width, int height) = options.Size;
        app.Screen.Resize(width, height);
        app.Video.Open();
        SceneRun.Play(scene, app);
        string path = options["out"]!;
        Screenshot.Save(app, path);
        Console.WriteLine($"Saved {path}");
        return 0;
    }
}
