using System.Numerics;

namespace Engine.Widgets;

/// <summary>A text in the interface. Writing the same text again costs nothing.</summary>
public class Label : Widget
{
    private readonly TextBlock block = new();

    public virtual string Text
    {
        get => block.Text;
        set => Apply(block.SetText(value));
    }

    /// <summary>Whether colour and link tags in the text are obeyed. Turn it off for what players typed.</summary>
    public bool HasTags
    {
        get => block.HasTags;
        set => Apply(block.SetTags(value));
    }

    public TextFit Fit
    {
        get;
        set => SetBox(ref field, value);
    }

    public TextAlign Align
    {
        get;
        set => SetBox(ref field, value);
    }

    /// <summary>The widest that a growing label gets before its lines are broken; 0 is no limit.</summary>
    public float MaxWidth
    {
        get;
        set => SetBox(ref field, value);
    }

    /// <summary>How many lines a shrinking text may have; 0 is as many as there is room for.</summary>
    public int MaxLines
    {
        get;
        set => SetBox(ref field, value);
    }

    public float FontSize
    {
        get => block.Style.Size;
        set => Restyle(block.Style with { Size = Math.Max(1, value) });
    }

    /// <summary>What the text is for; the language decides on the font.</summary>
    public FontRole Role
    {
        get => block.Style.Role;
        set => Restyle(block.Style with { Role = value });
    }

    /// <summary>A font in place of the role's.</summary>
    public Font? Font
    {
        get => block.Style.Font;
        set => Restyle(block.Style with { Font = value });
    }

    public Color Outline
    {
        get => block.Style.Outline;
        set => Restyle(block.Style with { Outline = value });
    }

    /// <summary>How far the outline reaches, as a share of the font size.</summary>
    public float OutlineWidth
    {
        get => block.Style.OutlineWidth;
        set => Restyle(block.Style with { OutlineWidth = value });
    }

    /// <summary>How far the outline falls below the letters, as a share of the font size.</summary>
    public float Drop
    {
        get => block.Style.Drop;
        set => Restyle(block.Style with { Drop = value });
    }

    public Color Shadow
    {
        get => block.Style.Shadow;
        set => Restyle(block.Style with { Shadow = value });
    }

    public Vector2 ShadowOffset
    {
        get => block.Style.ShadowOffset;
        set => Restyle(block.Style with { ShadowOffset = value });
    }

    public float LetterSpacing
    {
        get => block.Style.LetterSpacing;
        set => Restyle(block.Style with { LetterSpacing = value });
    }

    /// <summary>From line to line, as a share of the font size.</summary>
    public float LineSpacing
    {
        get => block.Style.LineSpacing;
        set => Restyle(block.Style with { LineSpacing = value });
    }

    /// <summary>Only so many letters are seen, as when a text is being typed; a negative number shows all.</summary>
    public int LettersShown
    {
        get => block.Shown;
        set
        {
            if (block.Shown == value)
                return;
            block.Shown = value;
            Redraw();
        }
    }

    /// <summary>Letters without tags, line ends and spaces included.</summary>
    public int LetterCount => Laid.LetterCount;
    public int LineCount => Laid.LineCount;

    /// <summary>The text without its tags.</summary>
    public string PlainText => Laid.PlainText;

    /// <summary>The room that the letters take, however large the label is.</summary>
    public Vector2 LetterSize => Laid.Size;

    /// <summary>The font size after shrinking.</summary>
    public float DrawnFontSize => Laid.FontSize;

    /// <summary>A growing label that is given a size makes its text fit into that from then on.</summary>
    public override Vector2 Size
    {
        get => Fit switch
        {
            TextFit.Grow => Laid.Size,
            TextFit.Wrap => new Vector2(base.Size.X, Laid.Size.Y),
            _ => base.Size,
        };
        set
        {
            if (Fit == TextFit.Grow)
                Fit = TextFit.Shrink;
            base.Size = value;
        }
    }

    private TextLayout Laid => block.Laid(App.Fonts);

    /// <summary>The link at a point of the world, or none.</summary>
    public string? LinkAt(Vector2 world)
    {
        int link = Laid.LinkAt(Node.ToLocal(world) - Corner());
        return link < 0 ? null : Laid.Links[link];
    }

    /// <summary>Where a letter begins on its base line, in the node's own space; the last one's end for those behind it.</summary>
    public Vector2 PlaceOf(int letter) => Corner() + Laid.PlaceOf(letter);

    protected internal override bool IsDerived(string member) =>
        (member == nameof(Size) && Fit == TextFit.Grow) || base.IsDerived(member);

    protected internal override void Draw(Mesh mesh) => block.Draw(mesh, App, Corner(), Tint);

    protected internal override bool HasLetters => true;

    protected override void OnResized() => Fill();

    // The block of lines lies in the box as the pivot lies in it.
    private Vector2 Corner()
    {
        Rect box = Box;
        // Where nothing is written yet, the first line has its place all the same.
        Vector2 size = LetterCount == 0 ? new Vector2(0, DrawnFontSize * LineSpacing) : Laid.Size;
        float x = Alignment switch
        {
            TextAlign.Left => box.Left,
            TextAlign.Right => box.Right - size.X,
            _ => box.Center.X - size.X / 2,
        };
        return new Vector2(x, box.Bottom + size.Y + (box.Height - size.Y) * Pivot.Y);
    }

    private TextAlign Alignment => Align != TextAlign.Auto ? Align
        : Pivot.X <= 0.25f ? TextAlign.Left : Pivot.X >= 0.75f ? TextAlign.Right : TextAlign.Center;

    private void SetBox<T>(ref T field, T value)
    {
        if (Store(ref field, value))
            Fill();
    }

    private void Fill()
    {
        block.SetBox(new TextBox(Fit, base.Size, MaxWidth, MaxLines, Alignment));
        Redraw();
    }

    private void Restyle(in TextStyle style) => Apply(block.SetStyle(style));

    private void Apply(bool changed)
    {
        if (changed)
            Redraw();
    }
}
