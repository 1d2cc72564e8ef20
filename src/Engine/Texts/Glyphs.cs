using SkiaSharp;

namespace Engine.Texts;

/// <summary>Draws each letter once, at the size it has on the screen, and keeps it on a page.</summary>
internal sealed class Glyphs : IDisposable
{
    /// <summary>Small, since each new letter brings its page to the graphics card again.</summary>
    private const int PAGE_SIZE = 512;
    private const int LARGEST_LETTER = 2048;
    private const int MOST_PAGES = 64;

    // Around each letter stays a clear rim, since neighbouring pixels are mixed when it is drawn.
    private const int RIM = 2;

    private readonly Dictionary<GlyphKey, GlyphImage?> images = [];
    private readonly List<SKBitmap> bitmaps = [];
    private Page? page;
    private SKCanvas? canvas;
    private int x, y, rowHeight;

    /// <summary>Texts that keep changing their size fill page after page; it is better to begin anew then.</summary>
    public bool IsFull => bitmaps.Count > MOST_PAGES;

    /// <summary>The letter with a line of some width around it, all in pixels. None for a blank.</summary>
    public GlyphImage? Get(FontFace face, ushort glyph, float size, float stroke)
    {
        GlyphKey key = new(face, glyph, Quarters(size), Quarters(stroke));
        if (!images.TryGetValue(key, out GlyphImage? image))
            images[key] = image = Make(key);
        return image;
    }

    public void Clear()
    {
        images.Clear();
        page = null;
        canvas?.Dispose();
        canvas = null;
        foreach (SKBitmap bitmap in bitmaps)
            bitmap.Dispose();
        bitmaps.Clear();
    }

    public void Dispose() => Clear();

    // A quarter of a pixel is as fine as it is seen.
    private static int Quarters(float pixels) => (int)MathF.Round(pixels * 4);

    private GlyphImage? Make(GlyphKey key)
    {
        float size = key.SizeQuarters / 4f;
        using SKPath? path = size < 1 ? null : key.Face.Path(key.Glyph, size);
        if (path == null || path.IsEmpty)
            return null;
        float stroke = key.StrokeQuarters / 4f;
        SKRect bounds = path.TightBounds;
        bounds.Inflate(stroke / 2, stroke / 2);
        SKRectI box = SKRectI.Ceiling(bounds, outwards: true);
        box.Inflate(RIM, RIM);
        if (box.Width > LARGEST_LETTER || box.Height > LARGEST_LETTER)
            return null;
        MakeRoom(box.Width, box.Height);
        using SKPaint paint = new()
        {
            Color = SKColors.White,
            IsAntialias = true,
            Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = stroke,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas!.Save();
        canvas.Translate(x - box.Left, y - box.Top);
        canvas.DrawPath(path, paint);
        canvas.Restore();
        page!.Touch();
        float unit = 1f / page.Width;
        GlyphImage image = new(
            page, new Rect(x * unit, y * unit, box.Width * unit, box.Height * unit),
            new Rect(box.Left, -box.Bottom, box.Width, box.Height), size);
        x += box.Width;
        return image;
    }

    private void MakeRoom(int width, int height)
    {
        int size = page?.Width ?? 0;
        if (x + width > size)
        {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }
        if (x + width > size || y + height > size)
            AddPage(Math.Max(PAGE_SIZE, Math.Max(width, height)));
        rowHeight = Math.Max(rowHeight, height);
    }

    private void AddPage(int size)
    {
        SKBitmap pixels = new(PageImages.Format(size, size));
        pixels.Erase(SKColors.Transparent);
        bitmaps.Add(pixels);
        canvas?.Dispose();
        canvas = new SKCanvas(pixels);
        page = new Page("letters", pixels);
        x = y = rowHeight = 0;
    }

    private readonly record struct GlyphKey(FontFace Face, ushort Glyph, int SizeQuarters, int StrokeQuarters);
}

/// <summary>A drawn letter: its part of the page, and its pixels around the start of the base line, y going up.</summary>
internal sealed record GlyphImage(Page Page, Rect Uv, Rect Box, float FontSize);
