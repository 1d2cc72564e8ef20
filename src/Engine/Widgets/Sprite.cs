using System.Numerics;
using Engine.Contents;
using Engine.Drawing;

namespace Engine.Widgets;

public enum SpriteKind
{
    /// <summary>In nine slices when the sprite has borders, else stretched.</summary>
    Auto,
    Simple,
    Tiled,
    Filled,
}

/// <summary>A sprite of the atlases in the interface. An unknown or empty name draws nothing.</summary>
public class Sprite : Widget
{
    private string image = "";
    private SpriteInfo? info;
    private bool hasSize;
    private SpriteKind kind;
    private FillFrom fillFrom;
    private float fill = 1;
    private float borderScale = 1;
    private bool middle = true;
    private bool keepShape;

    [SpriteName]
    public string Image
    {
        get => image;
        set
        {
            value ??= "";
            if (image == value)
                return;
            image = value;
            info = null;
            Expect(image);
            Redraw();
        }
    }

    public SpriteInfo? Info => info ??= App.Assets.Sprite(image);

    /// <summary>The sprite's own size until another is set.</summary>
    public override Vector2 Size
    {
        get => hasSize ? base.Size : Info?.Size ?? Vector2.Zero;
        set
        {
            hasSize = true;
            base.Size = value;
        }
    }

    public SpriteKind Kind
    {
        get => kind;
        set => Set(ref kind, value);
    }

    public FillFrom FillFrom
    {
        get => fillFrom;
        set => Set(ref fillFrom, value);
    }

    /// <summary>The visible share of a filled sprite.</summary>
    public float Fill
    {
        get => fill;
        set => Set(ref fill, Math.Clamp(value, 0, 1));
    }

    /// <summary>Enlarges the borders of a sliced sprite, as for big buttons, or the tiles of a tiled one.</summary>
    public float BorderScale
    {
        get => borderScale;
        set => Set(ref borderScale, value);
    }

    /// <summary>Whether the inner slice is drawn.</summary>
    public bool Middle
    {
        get => middle;
        set => Set(ref middle, value);
    }

    /// <summary>Fits the sprite into the rectangle without stretching it.</summary>
    public bool KeepShape
    {
        get => keepShape;
        set => Set(ref keepShape, value);
    }

    /// <summary>Parts of one drawing bear their places in it, so that they fit together on one spot.</summary>
    protected override Vector2 RestPivot => Info?.Pivot ?? base.RestPivot;

    /// <summary>Takes the sprite's own size again.</summary>
    public void Snap()
    {
        if (Info is { } sprite)
            Size = sprite.Size;
    }

    protected internal override void Draw(Mesh mesh)
    {
        if (Info is not { } sprite || SpriteShapes.Page(App, sprite, Grey) is not { } page)
            return;
        Rect where = keepShape ? Fitted(Box, sprite.Size) : Box;
        if (kind == SpriteKind.Filled)
            SpriteShapes.AddFilled(mesh, page, sprite, where, fillFrom, fill, borderScale);
        else if (kind == SpriteKind.Tiled)
            SpriteShapes.AddTiles(mesh, page, sprite, where, borderScale);
        else
            SpriteShapes.Add(mesh, page, sprite, where, kind == SpriteKind.Auto && sprite.IsSliced, borderScale, middle);
    }

    internal static Rect Fitted(Rect box, Vector2 size)
    {
        float scale = Math.Min(box.Width / size.X, box.Height / size.Y);
        return Rect.Around(box.Center, size * scale);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }
}
