using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture to draw from: an atlas page, a page of letters or a photo. Its copy on the graphics card is a
/// cache that may be dropped at any time, since the page can always be read again.
/// </summary>
public sealed class Page
{
    private readonly Func<SKBitmap?> read;
    private Page? grey;
    private SKBitmap? pixels;

    /// <summary>A picture that is read when first drawn.</summary>
    internal Page(string name, int width, int height, Func<SKBitmap?> read)
    {
        Name = name;
        Width = width;
        Height = height;
        this.read = read;
    }

    /// <summary>A picture that lives in memory and may be drawn into; see <see cref="Touch"/>.</summary>
    public Page(string name, SKBitmap pixels) : this(name, pixels.Width, pixels.Height, () => pixels) => this.pixels = pixels;

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The same without colour, made on first use.</summary>
    public Page Grey => grey ??= new Page(Name + " (grey)", Width, Height, () => PageImages.Grey(Open()));

    /// <summary>Grows whenever the pixels change.</summary>
    internal int Stamp { get; private set; } = 1;

    /// <summary>What of the picture changed since it was last taken over.</summary>
    internal SKRectI Changed { get; private set; }

    /// <summary>The share of the page's pixels on the screen's when it was last drawn; small ones are drawn from a reduced copy.</summary>
    internal bool IsKept => pixels != null;

    /// <summary>The pixels, with colours multiplied by their opacity. None when the file can't be read.</summary>
    internal SKBitmap? Open() => pixels ?? read();

    /// <summary>Tells that a part of the pixels was changed.</summary>
    public void Touch(SKRectI part)
    {
        Stamp++;
        Changed = Changed.IsEmpty ? part : SKRectI.Union(Changed, part);
    }

    internal void TakeOver() => Changed = SKRectI.Empty;

    public override string ToString() => $"{Name} {Width}×{Height}";
}
