namespace Engine.Texts;

/// <summary>A font and those that stand in where it lacks a character. Each is opened when first needed.</summary>
public sealed class Font
{
    private readonly IReadOnlyList<Func<FontFace?>> faces;

    internal Font(string name, IReadOnlyList<Func<FontFace?>> faces)
    {
        Name = name;
        this.faces = faces;
    }

    public string Name { get; }

    internal (FontFace? Face, GlyphMeasure Glyph) Find(int character)
    {
        for (int i = 0; i < faces.Count; i++)
        {
            if (faces[i]() is not { } face)
                continue;
            GlyphMeasure glyph = face.Measure(character);
            // A letter that no font has is left out, but a space or line end must not search them all.
            if (glyph.Id != 0 || character <= ' ')
                return (face, glyph);
        }
        return default;
    }

    public override string ToString() => Name;
}
