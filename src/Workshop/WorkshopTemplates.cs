using System.Reflection;

namespace Workshop;

/// <summary>The templates of these tools. They come with the program, so that none of them is in the game's content.</summary>
public static class WorkshopTemplates
{
    private const string FOLDER = "workshop";

    /// <summary>Their names among the app's templates, which they have joined.</summary>
    public static IReadOnlyList<string> Mount(App app)
    {
        Assembly home = typeof(WorkshopTemplates).Assembly;
        AssetTexts texts = new();
        foreach (string name in home.GetManifestResourceNames())
        {
            using StreamReader text = new(home.GetManifestResourceStream(name)!);
            texts[$"{FOLDER}/{name}.prefab"] = text.ReadToEnd();
        }
        app.Assets.Mount(texts);
        return [.. home.GetManifestResourceNames().Select(name => $"{FOLDER}/{name}")];
    }

    public static Node Create(string name, Node parent)
    {
        TemplateLibrary templates = App.Current.Service<TemplateLibrary>();
        if (!templates.Has($"{FOLDER}/{name}"))
            Mount(App.Current);
        return templates.Get($"{FOLDER}/{name}")!.Create(parent);
    }
}
