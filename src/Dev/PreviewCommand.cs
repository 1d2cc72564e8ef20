using Game.UI.Windows;

namespace Dev;

public sealed class PreviewCommand : ICommand
{
    private const string EXTENSION = ".prefab";

    public string Name => "preview";
    public string Help =>
        "draws a template [NAME --lang vn --size 1080x1920 --after 0.5 --ground #7cc4e8 --crop --out preview.png]; "
        + "with --count 8 it lays pictures over time side by side [--every 0.5 --columns 8 --part 0,420,1080,1100]";

    public int Run(string[] arguments)
    {
        string wanted = arguments.Length > 0 && !arguments[0].StartsWith('-') ? arguments[0] : "";
        Options options = new(wanted == "" ? arguments : arguments[1..], Help);
        FilmStrip? strip = options.Has("count") ? new FilmStrip(options) : null;
        using App app = new() { IsHeadless = false };
        List<string> paths = [.. app.Assets.Below("").Where(path => path.EndsWith(EXTENSION, StringComparison.Ordinal))];
        List<string> found = paths.FindAll(path => NameOf(path) == wanted || path == wanted);
        if (found.Count == 0)
            found = paths.FindAll(path => path.Contains(wanted));
        if (found.Count != 1)
        {
            string question = found.Count > 0 || wanted == "" ? "Which one?" : $"There is no template \"{wanted}\", but";
            throw new UsageException($"{question}\n  {string.Join("\n  ", found.Count > 0 ? found : paths)}");
        }
        return Draw(app, found[0], options, strip);
    }

    private static int Draw(App app, string path, Options options, FilmStrip? strip)
    {
        LoadedGame.Prepare(options.Language ?? "en");
        (int width, int height) = options.Size;
        app.Screen.Resize(width, height);
        if (app.Assets.Load<Template>(path)?.Create(active: false) is not { } node)
            return 1;
        // A window shows what its template says, without waiting for the data that an opener would bring.
        node.Get<UIBaseWindow>()?.mDepthSetting = true;
        node.Active = true;
        app.Step();
        app.StepFor(options.Number("after", 0.5f));

        if (strip != null)
        {
            strip.Save(app);
            return 0;
        }
        string picture = options["out"] ?? "preview.png";
        if (options.Has("crop"))
            Screenshot.Save(node, picture);
        else
            Screenshot.Save(app, picture, ground: Ground(options["ground"] ?? "#7cc4e8"));
        Console.WriteLine($"Saved {picture}");
        return 0;
    }

    private static Color Ground(string text) => Color.TryParse(text, null, out Color color)
        ? color
        : throw new UsageException($"--ground wants a colour like #7cc4e8, not \"{text}\".");

    private static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);
}
