namespace Engine.Texts;

/// <summary>A font and those that stand in where it lacks a character. Each is opened when first needed.</summary>
public sealed class Font
{
    private const int FIRST_EMOJI = 0x1f000;
    private const int LAST_EMOJI = 0x1ffff;

    /// <summary>Stands in for emoji that are newer than the fonts.</summary>
    private const int EMPTY_BOX = '□';

    private readonly IReadOnlyList<Func<FontFace?>> faces;

    internal Font(string name, IReadOnlyList<Func<FontFace?>> faces)
    {
        Name = name;
        this.faces = faces;
    }

    public string Name { get; }

    internal (FontFace? Face, GlyphMeasure Glyph) Find(int character)
    {
        // Skin tones colour the emoji before them, and there are no colours.
        if (character is >= 0x1f3fb and <= 0x1f3ff)
            return default;
        for (int i = 0; i < faces.Count; i++)
        {
            if (faces[i]() is not { } face)
                continue;
            GlyphMeasure glyph = face.Measure(character);
            // A letter that no font has is left out, but a space or line end must not search them all.
            if (glyph.Id != 0 || character <= ' ')
                return (face, glyph);
        }
        return character is >= FIRST_EMOJI and <= LAST_EMOJI ? Find(EMPTY_BOX) : default;
    }

    public override string ToString() => Name;
}
