using System.Numerics;

namespace Engine.Texts;

/// <summary>How letters look. Widths are shares of the font size, so that a style fits any size.</summary>
public record struct TextStyle()
{
    public Font? Font;
    public FontRole Role = FontRole.Text;
    public float Size = 46;

    /// <summary>The colour around the letters; a clear one means no outline.</summary>
    public Color Outline = Color.Clear;
    public float OutlineWidth = 0.11f;

    /// <summary>How far the outline falls below the letters, which makes them look raised.</summary>
    public float Drop = 0.06f;

    public Color Shadow = Color.Clear;
    public Vector2 ShadowOffset = new(0, -4);
    public float LetterSpacing;
    public float LineSpacing = 1.2f;

    public readonly bool HasOutline => Outline.A > 0 && OutlineWidth > 0;
}
