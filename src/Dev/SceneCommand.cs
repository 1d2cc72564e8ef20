using Scenes;

namespace Dev;

public sealed class SceneCommand : ICommand
{
    public string Name => "scene";
    public string Help => "opens a visual scene to play with [NAME --lang en --size 1080x1920 --out picture.png]";

    public int Run(string[] arguments)
    {
        IReadOnlyList<VisualScene> scenes = SceneRun.All();
        VisualScene? scene = arguments.Length == 0 ? null : scenes.FirstOrDefault(known => known.Name == arguments[0]);
        if (scene == null)
        {
            Console.Error.WriteLine($"Scenes: {string.Join(", ", scenes.Select(known => known.Name))}");
            return 2;
        }
        return Picture(scene, new Options(arguments[1..]));
    }

    private static int Picture(VisualScene scene, Options options)
    {
        using App app = App.Headless();
        app.Fonts.Language = options["lang"] ?? "en";
        (int width, int height) = options.Size;
        app.Screen.Resize(width, height);
        SceneRun.Play(scene, app);
        string path = options["out"]!;
        Screenshot.Save(app, path);
        Console.WriteLine($"Saved {path}");
        return 0;
    }
}
