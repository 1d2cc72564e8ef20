using Game.Shell;

namespace Content;

/// <summary>The fonts, taken from where the system's packages put them: the house holds none itself.</summary>
public static class Fonts
{
    private static readonly string[] SystemFolders = ["/usr/share/fonts", "/usr/local/share/fonts"];

    /// <summary>Missing ones are told to the log; the game then falls back to the system's.</summary>
    public static List<ContentItem> Read(string sources, TextWriter log)
    {
        var items = new List<ContentItem>();
        foreach (SourceTable.Row row in SourceTable.Read(Path.Combine(sources, "fonts.csv")))
        {
            if (Find(row["file"]) is { } file)
                items.Add(new ContentItem("fonts", $"{AssetBundleManager.ASSET_ROOT}fonts/{row["file"]}", File.ReadAllBytes(file), file));
            else
                log.WriteLine($"{row["file"]} is missing: install {row["package"]}.");
        }
        return items;
    }

    private static string? Find(string name) => SystemFolders.Where(Directory.Exists)
        .SelectMany(folder => Directory.EnumerateFiles(folder, name, SearchOption.AllDirectories)).FirstOrDefault();
}
