using Engine.Contents;
using Engine.Nodes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Finds the pages and sprites that things are drawn from.</summary>
public sealed class Pages
{
    private readonly Dictionary<string, Page?> known = new(StringComparer.OrdinalIgnoreCase);
    private Page? white;

    /// <summary>Where sprites are looked up by name.</summary>
    public Func<string, SpriteInfo?> FindSprite { get; set; } = name => App.Current.Assets.Sprite(name);

    /// <summary>Where the bytes of a picture file come from.</summary>
    public Func<string, byte[]?> ReadFile { get; set; } = path => App.Current.Assets.Load<byte[]>(path);

    /// <summary>A plain white picture for rectangles of one colour.</summary>
    public Page White => white ??= MakeWhite();

    public SpriteInfo? Sprite(string name) => name == "" ? null : FindSprite(name);

    /// <summary>The page of a picture file; none, with one line in the log, when it can't be read.</summary>
    public Page? Find(string path)
    {
        if (path == "")
            return null;
        if (!known.TryGetValue(path, out Page? page))
            known[path] = page = Open(path);
        return page;
    }

    private Page? Open(string path)
    {
        byte[]? file = ReadFile(path);
        if (file == null)
            return null;
        using SKCodec? codec = SKCodec.Create(new SKMemoryStream(file));
        if (codec != null)
            return new Page(path, codec.Info.Width, codec.Info.Height, () => Read(path));
        Log.Error($"'{path}' is no picture that can be read");
        return null;
    }

    private SKBitmap? Read(string path) => ReadFile(path) is { } file ? PageImages.Decode(file) : null;

    private static Page MakeWhite()
    {
        SKBitmap pixels = new(PageImages.Format(4, 4));
        pixels.Erase(SKColors.White);
        return new Page("white", pixels);
    }
}
