using SkiaSharp;

namespace Engine.Texts;

/// <summary>One font file with the widths of its letters, all for a size of 1.</summary>
public sealed class FontFace : IDisposable
{
    private const float MEASURING_SIZE = 1000;

    private readonly SKFont font;
    private readonly Dictionary<int, GlyphMeasure> known = [];

    internal FontFace(string name, SKTypeface typeface)
    {
        Name = name;
        Typeface = typeface;
        font = new SKFont(typeface, MEASURING_SIZE) { Hinting = SKFontHinting.None, Subpixel = true };
    }

    public string Name { get; }
    internal SKTypeface Typeface { get; }

    /// <summary>How much of a text's extra weight the letters take to look as heavy as the design's.</summary>
    internal float Boldness { get; init; } = 1;

    /// <summary>Leaves Chinese characters and kana to others, which draw all of them alike.</summary>
    internal bool SkipsIdeographs { get; init; }

    /// <summary>The glyph of a character; its id is 0 when the font has none.</summary>
    internal GlyphMeasure Measure(int character)
    {
        if (known.TryGetValue(character, out GlyphMeasure measure))
            return measure;
        ushort id = SkipsIdeographs && LineBreaks.IsIdeograph(character) ? (ushort)0 : font.GetGlyph(character);
        measure = new GlyphMeasure(id, id == 0 ? 0 : font.GetGlyphWidths([id])[0] / MEASURING_SIZE);
        known[character] = measure;
        return measure;
    }

    /// <summary>The outline of a glyph at a size, or none for a blank.</summary>
    internal SKPath? Path(ushort glyph, float size)
    {
        using SKFont sized = new(Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
        return sized.GetGlyphPath(glyph);
    }

    public void Dispose()
    {
        font.Dispose();
        Typeface.Dispose();
    }
}

internal readonly record struct GlyphMeasure(ushort Id, float Width);
