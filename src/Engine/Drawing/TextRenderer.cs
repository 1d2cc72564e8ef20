using System.Numerics;

namespace Engine.Drawing;

/// <summary>A short text outside the interface, such as the counter on a piece. Its middle lies on the node.</summary>
public class TextRenderer : Renderer
{
    private readonly TextBlock block = new();

    public TextRenderer() => block.SetStyle(new TextStyle { Role = FontRole.Number, Outline = Color.Parse("#4a2418") });

    public string Text
    {
        get => block.Text;
        set => Apply(block.SetText(value));
    }

    public float FontSize
    {
        get => block.Style.Size;
        set => Apply(block.SetStyle(block.Style with { Size = Math.Max(1, value) }));
    }

    public Color Outline
    {
        get => block.Style.Outline;
        set => Apply(block.SetStyle(block.Style with { Outline = value }));
    }

    public float OutlineWidth
    {
        get => block.Style.OutlineWidth;
        set => Apply(block.SetStyle(block.Style with { OutlineWidth = value }));
    }

    public FontRole Role
    {
        get => block.Style.Role;
        set => Apply(block.SetStyle(block.Style with { Role = value }));
    }

    public Vector2 Size => block.Laid(App.Fonts).Size;

    protected internal override void Draw(Mesh mesh) => block.Draw(mesh, App, new Vector2(-Size.X, Size.Y) / 2, Tint);

    protected internal override bool HasLetters => true;

    private void Apply(bool changed)
    {
        if (changed)
            Redraw();
    }
}
