namespace Engine.Texts;

/// <summary>A font and those that stand in where it lacks a character.</summary>
public sealed class Font(string name, IReadOnlyList<FontFace> faces)
{
    public string Name => name;

    internal (FontFace? Face, GlyphMeasure Glyph) Find(int character)
    {
        for (int i = 0; i < faces.Count; i++)
        {
            GlyphMeasure glyph = faces[i].Measure(character);
            if (glyph.Id != 0)
                return (faces[i], glyph);
        }
        return (faces.Count > 0 ? faces[0] : null, default);
    }

    public override string ToString() => name;
}
