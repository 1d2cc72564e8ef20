using SkiaSharp;

namespace Game.Core.Paths;

public static class TexturesUtils
{
    /// <summary>A new picture with one laid over the other, its corner at the given pixel; null when either is missing.</summary>
    public static SKBitmap? MergeTextures(SKBitmap? ground, SKBitmap? overlay, int startX, int startY)
    {
        if (ground == null || overlay == null)
            return null;
        SKBitmap merged = ground.Copy();
        SKRectI shared = SKRectI.Intersect(
            ground.Info.Rect, SKRectI.Create(startX, startY, overlay.Width, overlay.Height));
        for (int x = shared.Left; x < shared.Right; x++)
        {
            for (int y = shared.Top; y < shared.Bottom; y++)
                merged.SetPixel(x, y, Mix(ground.GetPixel(x, y), overlay.GetPixel(x - startX, y - startY)));
        }
        return merged;
    }

    private static SKColor Mix(SKColor under, SKColor over)
    {
        return new SKColor(Part(under.Red, over.Red), Part(under.Green, over.Green), Part(under.Blue, over.Blue),
            Part(under.Alpha, over.Alpha));

        byte Part(byte from, byte to) => (byte)(from + (to - from) * over.Alpha / byte.MaxValue);
    }
}
