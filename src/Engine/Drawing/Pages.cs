using Engine.Contents;

namespace Engine.Drawing;

/// <summary>Finds the pictures that things are drawn from.</summary>
public sealed class Pages
{
    private readonly Dictionary<string, Page?> known = new(StringComparer.OrdinalIgnoreCase);
    private readonly Assets assets = App.Current.Assets;
    private Page? white;

    /// <summary>A plain white picture for rectangles of one colour.</summary>
    public Page White => white ??= Page.OfOneColor();

    /// <summary>The page of a picture file; none, with one line in the log, when it can't be read.</summary>
    public Page? Find(string path)
    {
        if (path == "")
            return null;
        if (!known.TryGetValue(path, out Page? page))
            known[path] = page = assets.Load<Page>(path);
        return page;
    }
}
