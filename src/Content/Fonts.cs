using Game.Shell.Bundles;

namespace Content;

/// <summary>The fonts, taken from where the system's packages put them: the house holds none itself.</summary>
public static class Fonts
{
    /// <summary>Missing ones are told to the log; the game then falls back to the system's.</summary>
    public static List<ContentItem> Read(string sources, TextWriter log)
    {
        var items = new List<ContentItem>();
        Dictionary<string, string> installed = Engine.Texts.Fonts.SystemFiles();
        foreach (SourceTable.Row row in SourceTable.Read(Path.Combine(sources, "fonts.csv")))
        {
            if (installed.TryGetValue(row["file"], out string? file))
                items.Add(new ContentItem("fonts", $"{AssetBundleManager.ASSET_ROOT}fonts/{row["file"]}", File.ReadAllBytes(file), file));
            else
                log.WriteLine($"{row["file"]} is missing: install {row["package"]}.");
        }
        return items;
    }
}
