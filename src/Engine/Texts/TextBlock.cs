using System.Numerics;

namespace Engine.Texts;

/// <summary>A text with its style and room: what labels and the counters on the board have in common.</summary>
internal sealed class TextBlock
{
    // The design asks for heavier letters than the fonts have, most of all on coloured ground.
    private const float WEIGHT = 0.026f;
    private const float OUTLINED_WEIGHT = 0.045f;

    private readonly TextLayout layout = new();
    private TextStyle style = new();
    private int fontStamp = -1;
    private bool isStale = true;

    public string Text { get; private set; } = "";
    public bool HasTags { get; private set; } = true;
    public ref readonly TextStyle Style => ref style;
    public TextBox Box { get; private set; } = new(TextFit.Grow, Vector2.Zero, 0, 0, TextAlign.Center);

    /// <summary>Letters after this many are not drawn; a negative number shows all.</summary>
    public int Shown { get; set; } = -1;

    public bool SetText(string? text)
    {
        text ??= "";
        if (Text == text)
            return false;
        Text = text;
        return isStale = true;
    }

    public bool SetTags(bool hasTags)
    {
        if (HasTags == hasTags)
            return false;
        HasTags = hasTags;
        return isStale = true;
    }

    public bool SetStyle(in TextStyle next)
    {
        if (style == next)
            return false;
        style = next;
        return isStale = true;
    }

    public bool SetBox(in TextBox box)
    {
        if (Box == box)
            return false;
        Box = box;
        return isStale = true;
    }

    /// <summary>The lines as they stand now, laid out anew if anything has changed.</summary>
    public TextLayout Laid(Fonts fonts)
    {
        if (isStale || fontStamp != fonts.Stamp)
        {
            isStale = false;
            fontStamp = fonts.Stamp;
            layout.Lay(Text, HasTags, style, style.Font ?? fonts.For(style.Role), Box);
        }
        return layout;
    }

    /// <summary>Draws the text with its top left corner at a place, in a colour that its tags may change.</summary>
    public void Draw(Mesh mesh, App app, Vector2 corner, Color color)
    {
        color = color.WithAlpha(1);
        TextLayout laid = Laid(app.Service<Fonts>());
        Glyphs glyphs = app.Service<Glyphs>();
        float scale = app.Screen.Scale;
        float size = laid.FontSize;
        float weight = (style.HasOutline ? OUTLINED_WEIGHT : WEIGHT) * size;
        float around = style.HasOutline ? style.OutlineWidth * 2 * size - weight : 0;
        // Whole layers, so that no letter's outline covers its neighbour.
        if (style.Shadow.A > 0)
            Layer(around, corner + style.ShadowOffset, style.Shadow);
        if (style.HasOutline)
        {
            if (style.Drop > 0)
                Layer(around, corner - new Vector2(0, style.Drop * size), style.Outline);
            Layer(around, corner, style.Outline);
        }
        Layer(0, corner, null);

        void Layer(float line, Vector2 at, Color? only)
        {
            foreach (PlacedGlyph glyph in laid.Glyphs)
            {
                if (Shown >= 0 && glyph.Index >= Shown)
                    break;
                if (glyphs.Get(glyph.Face, glyph.Id, size * scale, (line + weight * glyph.Boldness) * scale) is not { } image)
                    continue;
                float unit = size / image.FontSize;
                // On whole pixels the base line is sharp.
                Vector2 start = at + glyph.Position;
                start.Y = MathF.Round(start.Y * scale) / scale;
                mesh.Quad(
                    image.Page,
                    new Rect(start.X + image.Box.X * unit, start.Y + image.Box.Y * unit, image.Box.Width * unit, image.Box.Height * unit),
                    image.Uv, only ?? glyph.Color ?? color);
            }
        }
    }
}
