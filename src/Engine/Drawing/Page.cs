using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture to draw from: an atlas page, a page of letters or a photo. Its copy on the graphics card is a
/// cache that may be dropped at any time, since the page can always be read again.
/// </summary>
public sealed class Page : IAsset<Page>
{
    /// <summary>Pixels for one of the screen's. A little less can't be seen.</summary>
    private const float LEAST_DENSITY = 0.9f;

    private static readonly float[] Steps = [2 / 3f, 1 / 2f, 1 / 3f, 1 / 4f, 1 / 6f, 1 / 8f, 1 / 12f, 1 / 16f];

    private Func<SKBitmap?> read;
    private SKBitmap? pixels;
    private Page? grey;
    private Task<SKBitmap?>? prepared;

    /// <summary>A picture that lives in memory and may be drawn into; see <see cref="Touch"/>.</summary>
    public Page(string name, SKBitmap pixels) : this(name, pixels.Width, pixels.Height, () => pixels) => this.pixels = pixels;

    private Page(string name, int width, int height, Func<SKBitmap?> read)
    {
        Name = name;
        Width = width;
        Height = height;
        this.read = read;
    }

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The same without colour, made on first use.</summary>
    public Page Grey => grey ??= new Page(Name + " (grey)", Width, Height, ReadGrey);

    /// <summary>How many of its pixels are meant for a design unit; 0 while nobody knows.</summary>
    public float Density { get; set; }

    /// <summary>Whether it was drawn here and can't be read again.</summary>
    internal bool IsOwn => pixels != null;

    /// <summary>Grows whenever the pixels change.</summary>
    internal int Stamp { get; private set; } = 1;

    public static Page? Read(AssetFile file)
    {
        using SKCodec? codec = SKCodec.Create(new SKMemoryStream(file.Bytes));
        return codec == null ? null
            : new Page(file.Name, codec.Info.Width, codec.Info.Height, () => PageImages.Decode(file));
    }

    /// <summary>Tells that the pixels were changed. The whole page is taken over anew, so it had better be small.</summary>
    public void Touch() => Stamp++;

    public override string ToString() => $"{Name} {Width}×{Height}";

    internal static Page OfOneColor()
    {
        SKBitmap pixels = new(PageImages.Format(4, 4));
        pixels.Erase(SKColors.White);
        return new Page("white", pixels);
    }

    /// <summary>Whether the work of <see cref="Prepare"/> still goes on.</summary>
    internal bool IsPreparing => prepared is { IsCompleted: false };

    /// <summary>Unpacks the pixels on another thread; the next use takes them.</summary>
    internal void Prepare()
    {
        if (pixels == null)
            prepared ??= Task.Run(read);
    }

    /// <summary>Lets go of pixels that were prepared and that nobody has used.</summary>
    internal void Unprepare()
    {
        prepared?.Result?.Dispose();
        prepared = null;
    }

    /// <summary>Lets go of the pixels; from now on there are none.</summary>
    internal void Drop()
    {
        pixels?.Dispose();
        pixels = null;
        read = () => null;
    }

    /// <summary>Hands out the pixels, with colours multiplied by their opacity. None when the file is broken.</summary>
    internal T? Use<T>(Func<SKBitmap, T> use)
    {
        SKBitmap? opened = pixels ?? (prepared == null ? read() : prepared.Result);
        prepared = null;
        if (opened == null)
            return default;
        T result = use(opened);
        if (opened != pixels)
            opened.Dispose();
        return result;
    }

    /// <summary>To which part of its size the picture can be reduced so that about one of its pixels falls on one of the screen's.</summary>
    internal float ReductionFor(float screenScale)
    {
        float reduction = 1;
        if (pixels != null || Density <= 0)
            return reduction;
        // In few steps, since a picture is brought anew whenever the window's size asks for another one.
        foreach (float step in Steps)
        {
            if (Density * step >= LEAST_DENSITY * screenScale)
                reduction = step;
        }
        return reduction;
    }

    private SKBitmap? ReadGrey() => Use(PageImages.Grey);
}
