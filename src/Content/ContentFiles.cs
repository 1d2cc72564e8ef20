using Content.Art;
using Game.Shell.Bundles;

namespace Content;

/// <summary>The sources that are shipped as they are; a table says which folder goes where.</summary>
public static class ContentFiles
{
    public const string BUILT_IN = "builtin";

    /// <summary>Notes for whoever writes the content.</summary>
    public const string NOTES = ".md";

    /// <summary>Kinds that only the game reads: one that no bundle takes was put into the wrong folder.</summary>
    private static readonly string[] Shipped = [".xml", ".csv", ".ogg", ".json", ".mp4", ".smi"];

    public static List<ContentItem> Read(string sources)
    {
        var items = new List<ContentItem>();
        var topFolders = new HashSet<string>();
        foreach (SourceTable.Row row in SourceTable.Read(Path.Combine(sources, "bundles.csv")))
        {
            string folder = Path.Combine(sources, row["folder"]);
            topFolders.Add(row["folder"].Split('/')[0]);
            if (!Directory.Exists(folder))
                continue;
            string root = RootOf(row["bundle"]);
            foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                if (Path.GetExtension(file) == NOTES)
                    continue;
                string name = Path.GetRelativePath(folder, file).Replace('\\', '/');
                if (row["extension"] != "")
                    name = Path.ChangeExtension(name, row["extension"]);
                items.Add(new ContentItem(row["bundle"], $"{root}{row["assets"]}/{name}", ReadAs(name, file), file));
            }
        }
        var taken = items.Select(item => item.Source).ToHashSet();
        var left = topFolders.Select(folder => Path.Combine(sources, folder)).Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            .FirstOrDefault(file => Shipped.Contains(Path.GetExtension(file)) && !taken.Contains(file));
        return left == null ? items : throw new ContentException($"{left}: no line of bundles.csv takes this file");
    }

    /// <summary>What the names of a bundle's assets begin with.</summary>
    public static string RootOf(string bundle) => bundle == BUILT_IN ? "" : AssetBundleManager.ASSET_ROOT;

    /// <summary>A drawing that is asked for as a picture is drawn at its own size.</summary>
    private static byte[] ReadAs(string name, string file) => Path.GetExtension(file) == ".svg" && Path.GetExtension(name) == ".png"
        ? Drawing.ToPng(File.ReadAllText(file))
        : File.ReadAllBytes(file);
}
