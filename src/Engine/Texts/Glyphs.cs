using Engine.Drawing;
using SkiaSharp;

namespace Engine.Texts;

/// <summary>Draws each letter once, at the size it has on the screen, and keeps it on a page.</summary>
internal sealed class Glyphs : IDisposable
{
    private const int PAGE_SIZE = 2048;

    // Around each letter stays a clear rim, since neighbouring pixels are mixed when it is drawn.
    private const int RIM = 2;

    private readonly Dictionary<GlyphKey, GlyphImage?> images = [];
    private readonly List<SKBitmap> bitmaps = [];
    private Page? page;
    private SKCanvas? canvas;
    private int x, y, rowHeight;

    /// <summary>The letter with a line of some width around it, all in pixels. None for a blank.</summary>
    public GlyphImage? Get(FontFace face, ushort glyph, float size, float stroke)
    {
        int pixels = RoundUp(size);
        // A quarter of a pixel is as fine as a line's width is seen.
        int quarters = (int)MathF.Round(stroke * pixels / size * 4);
        GlyphKey key = new(face, glyph, pixels, quarters);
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
    }

    public void Dispose()
    {
        Clear();
        foreach (SKBitmap bitmap in bitmaps)
            bitmap.Dispose();
    }

    // Labels of nearly the same size share their letters.
    private static int RoundUp(float size)
    {
        int step = size <= 40 ? 1 : size <= 80 ? 2 : size <= 160 ? 4 : 8;
        return Math.Max(4, (int)MathF.Ceiling((size - 0.01f) / step) * step);
    }

    private GlyphImage? Make(GlyphKey key)
    {
        using SKPath? path = key.Face.Path(key.Glyph, key.Pixels);
        if (path == null || path.IsEmpty)
            return null;
        float stroke = key.StrokeQuarters / 4f;
        SKRect bounds = path.TightBounds;
        bounds.Inflate(stroke / 2, stroke / 2);
        SKRectI box = SKRectI.Ceiling(bounds, outwards: true);
        box.Inflate(RIM, RIM);
        if (box.Width > PAGE_SIZE || box.Height > PAGE_SIZE)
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
        page!.Touch(SKRectI.Create(x, y, box.Width, box.Height));
        GlyphImage image = new(
            page, new Rect((float)x / PAGE_SIZE, (float)y / PAGE_SIZE, (float)box.Width / PAGE_SIZE, (float)box.Height / PAGE_SIZE),
            new Rect(box.Left, -box.Bottom, box.Width, box.Height), key.Pixels);
        x += box.Width;
        return image;
    }

    private void MakeRoom(int width, int height)
    {
        if (x + width > PAGE_SIZE)
        {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }
        if (page == null || y + height > PAGE_SIZE)
            AddPage();
        rowHeight = Math.Max(rowHeight, height);
    }

    private void AddPage()
    {
        SKBitmap pixels = new(PageImages.Format(PAGE_SIZE, PAGE_SIZE));
        pixels.Erase(SKColors.Transparent);
        bitmaps.Add(pixels);
        canvas?.Dispose();
        canvas = new SKCanvas(pixels);
        page = new Page("letters", pixels);
        x = y = rowHeight = 0;
    }

    private readonly record struct GlyphKey(FontFace Face, ushort Glyph, int Pixels, int StrokeQuarters);
}

/// <summary>A drawn letter: its part of the page, and its pixels around the start of the base line, y going up.</summary>
internal sealed record GlyphImage(Page Page, Rect Uv, Rect Box, int FontSize);
