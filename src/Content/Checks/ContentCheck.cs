using Content.Checks.Code;
using Game.Locale;
using Game.Shell.Bundles;
using Game.Tables;
using Game.Tools;

namespace Content.Checks;

/// <summary>Goes through everything that the content refers to by name or number, before it is packed.</summary>
public static class ContentCheck
{
    private const string TEMPLATE = ".prefab";
    private const string ANIMATORS = "animators/";

    public static List<ContentProblem> Run(IReadOnlyCollection<ContentItem> items, IReadOnlyCollection<ContentItem>? server = null)
    {
        using App app = App.Headless();
        // What the readers would tell a player's log comes back as a problem with its place.
        app.LogSink = (_, _) => { };
        app.Assets.UseNothingPackaged();
        app.Assets.MountBuiltIn(new ItemSource(items.Where(item => item.Bundle == ContentFiles.BUILT_IN)));
        AssetMount mount = app.Assets.Mount(
            new ItemSource(items.Where(item => item.Bundle != ContentFiles.BUILT_IN)), AssetBundleManager.ASSET_ROOT);
        app.Assets.Mount(new ItemSource(server ?? []));
        LocailManager.Instance.ChangeLanguage(LanguageType.English);
        LoadedGame.LoadTables();
        MarkRules.Register();

        var sources = items.Where(item => item.Bundle != ContentFiles.BUILT_IN)
            .GroupBy(item => Path.ChangeExtension(mount.PathOf(item.Name), null), StringComparer.OrdinalIgnoreCase)
            .ToDictionary(same => same.Key, same => same.First().Source, StringComparer.OrdinalIgnoreCase);
        return
        [
            .. SameNames(items),
            .. FileCheck.Run([.. items, .. server ?? []]),
            .. ServerCheck.Run(server ?? []),
            .. SettingsCheck.Run(items),
            .. TableCheck.Run(items),
            .. LevelCheck.Run(items),
            .. RoomCheck.Run(items),
            .. CheckTemplates(app, sources, items
                .Where(item => item.Name.EndsWith(TEMPLATE, StringComparison.Ordinal))
                .Select(item => mount.PathOf(item.Name))),
            .. CheckAnimators(app, sources),
            .. CodeCheck.Run(typeof(GameTableManager).Assembly),
            // All that could name a sound has been gone through by now.
            .. app.Service<NamedSounds>().FindSilent(items),
        ];
    }

    private static IEnumerable<ContentProblem> SameNames(IEnumerable<ContentItem> items) => items
        .GroupBy(item => (item.Bundle == ContentFiles.BUILT_IN, item.Name.ToLowerInvariant()))
        .Where(same => same.Count() > 1)
        .Select(same => new ContentProblem(same.Last().Source, 0, $"{same.First().Source} gives the same asset, {same.First().Name}"));

    private static IEnumerable<ContentProblem> CheckTemplates(App app, Dictionary<string, string> sources, IEnumerable<string> paths)
    {
        var library = app.Service<TemplateLibrary>();
        return paths.SelectMany(path => library.Check(Path.ChangeExtension(path, null)!))
            .Select(problem => problem with { File = sources.GetValueOrDefault(problem.File, problem.File) });
    }

    private static IEnumerable<ContentProblem> CheckAnimators(App app, Dictionary<string, string> sources)
    {
        var library = app.Service<AnimatorLibrary>();
        return sources.Keys.Where(path => path.StartsWith(ANIMATORS, StringComparison.Ordinal))
            .SelectMany(path => library.Check(path[ANIMATORS.Length..]))
            .Select(problem => problem with { File = sources.GetValueOrDefault(ANIMATORS + problem.File, problem.File) });
    }
}
