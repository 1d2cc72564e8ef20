using System.Runtime.InteropServices;
using SkiaSharp;

namespace Content.Art;

/// <summary>Work on the bare pixels of pictures with four bytes each.</summary>
public static class Pixels
{
    public static Span<uint> Of(SKBitmap picture) => MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());

    /// <summary>The smallest rectangle around all that shows; one pixel when nothing does.</summary>
    public static SKRectI FindDrawn(SKBitmap picture)
    {
        Span<uint> pixels = Of(picture);
        int left = picture.Width, top = picture.Height, right = 0, bottom = 0;
        for (int y = 0; y < picture.Height; y++)
        {
            Span<uint> row = pixels.Slice(y * picture.Width, picture.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        return right > left ? new SKRectI(left, top, right, bottom) : new SKRectI(0, 0, 1, 1);
    }

    public static void Copy(SKBitmap from, SKRectI area, SKBitmap to, int x, int y)
    {
        Span<uint> source = Of(from), target = Of(to);
        for (int row = 0; row < area.Height; row++)
        {
            source.Slice((area.Top + row) * from.Width + area.Left, area.Width)
                .CopyTo(target.Slice((y + row) * to.Width + x, area.Width));
        }
    }

    /// <summary>
    /// Repeats the outermost pixels around a placed picture: smoothing at its edge then meets more of the
    /// same, and tiles that touch show no seam.
    /// </summary>
    public static void Surround(SKBitmap page, SKRectI area)
    {
        Span<uint> pixels = Of(page);
        int width = page.Width;
        for (int y = area.Top; y < area.Bottom; y++)
        {
            pixels[y * width + area.Left - 1] = pixels[y * width + area.Left];
            pixels[y * width + area.Right] = pixels[y * width + area.Right - 1];
        }
        int rowLength = area.Width + 2;
        pixels.Slice(area.Top * width + area.Left - 1, rowLength)
            .CopyTo(pixels.Slice((area.Top - 1) * width + area.Left - 1, rowLength));
        pixels.Slice((area.Bottom - 1) * width + area.Left - 1, rowLength)
            .CopyTo(pixels.Slice(area.Bottom * width + area.Left - 1, rowLength));
    }

    /// <summary>The left, middle and right third of a picture, which overlap a little.</summary>
    public static byte[][] ToThirds(SKBitmap picture) => [.. Enumerable.Range(0, 3).Select(third =>
    {
        (int from, int to) = SpriteInfo.PixelsOfThird(picture.Width, third);
        using SKBitmap part = new(picture.Info.WithSize(to - from, picture.Height));
        Copy(picture, new SKRectI(from, 0, to, picture.Height), part, 0, 0);
        return ToPng(part);
    })];

    public static byte[] ToPng(SKBitmap picture)
    {
        using SKPixmap pixels = picture.PeekPixels();
        using SKData png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 5))
            ?? throw new ContentException("A picture can't be encoded.");
        return png.ToArray();
    }
}
