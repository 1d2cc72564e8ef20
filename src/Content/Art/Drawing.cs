using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Content.Art;

/// <summary>A vector drawing, whole or some of its named groups, turned into pixels.</summary>
public static class Drawing
{
    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <param name="scale">Pixels for each unit of the drawing.</param>
    public static SKBitmap Draw(string svg, float scale)
    {
        using var drawing = new SKSvg();
        SKPicture picture = drawing.FromSvg(svg) ?? throw new ContentException("holds no drawing");
        SKRect frame = picture.CullRect;

        int width = Math.Max(1, (int)MathF.Round(frame.Width * scale));
        int height = Math.Max(1, (int)MathF.Round(frame.Height * scale));
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(width / frame.Width, height / frame.Height);
        canvas.Translate(-frame.Left, -frame.Top);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    /// <summary>Makes one even shape of a drawing, with a light rim.</summary>
    public static void FillShape(SKBitmap drawing, SKColor color)
    {
        const float RIM = 0.006f;
        using SKBitmap original = drawing.Copy();
        using var canvas = new SKCanvas(drawing);
        using var light = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateColorFilter(
                SKColorFilter.CreateBlendMode(new SKColor(0xff, 0xf0, 0xc4), SKBlendMode.SrcIn),
                SKImageFilter.CreateDilate(drawing.Width * RIM, drawing.Width * RIM)),
        };
        using var shape = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn) };
        canvas.Clear(SKColors.Transparent);
        canvas.DrawBitmap(original, 0, 0, SKSamplingOptions.Default, light);
        canvas.DrawBitmap(original, 0, 0, SKSamplingOptions.Default, shape);
    }

    /// <summary>The drawing at its own size, as a picture file.</summary>
    public static byte[] ToPng(string svg)
    {
        using SKBitmap picture = Draw(svg, 1);
        return Pixels.ToPng(picture);
    }

    /// <summary>
    /// The drawing with only these groups, still at their place on the whole sheet. What they share with
    /// the others, such as gradients and the root's line style, stays.
    /// </summary>
    public static string Only(string svg, IReadOnlyCollection<string> groups, IReadOnlyCollection<string> without)
    {
        XElement root = XElement.Parse(svg, LoadOptions.PreserveWhitespace);
        var named = root.Descendants(Svg + "g")
            .Where(group => group.Attribute("id") != null)
            .ToLookup(group => group.Attribute("id")!.Value);
        foreach (string name in groups.Concat(without).Where(name => !named.Contains(name)))
            throw new ContentException($"has no group \"{name}\"");

        foreach (string name in without)
            named[name].Remove();
        if (groups.Count > 0)
        {
            var kept = groups.SelectMany(name => named[name]).ToHashSet();
            // Of several faces the sheet shows one; each is wanted when it, or an eye of it, is asked for.
            foreach (XElement group in kept.SelectMany(group => group.AncestorsAndSelf()))
                group.Attribute("display")?.Remove();
            KeepOnly(root, kept);
        }
        return root.ToString(SaveOptions.DisableFormatting);
    }

    private static void KeepOnly(XElement parent, HashSet<XElement> kept)
    {
        foreach (XElement child in parent.Elements().ToList())
        {
            if (kept.Contains(child) || child.Name == Svg + "defs")
                continue;
            if (child.Descendants().Any(kept.Contains))
                KeepOnly(child, kept);
            else if (child.Descendants(Svg + "defs").Any())
                child.ReplaceWith(child.Descendants(Svg + "defs"));
            else
                child.Remove();
        }
    }
}
