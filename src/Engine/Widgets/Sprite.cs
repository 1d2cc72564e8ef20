using System.Numerics;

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

    public SpriteKind Kind
    {
        get;
        set => SetShape(ref field, value);
    }

    public FillFrom FillFrom
    {
        get;
        set => SetShape(ref field, value);
    }

    /// <summary>The visible share of a filled sprite.</summary>
    public float Fill
    {
        get;
        set => SetShape(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    /// <summary>Enlarges the borders of a sliced sprite, as for big buttons, or the tiles of a tiled one.</summary>
    public float BorderScale
    {
        get;
        set => SetShape(ref field, value);
    } = 1;

    /// <summary>Whether the inner slice is drawn.</summary>
    public bool Middle
    {
        get;
        set => SetShape(ref field, value);
    } = true;

    /// <summary>Fits the sprite into the rectangle without stretching it.</summary>
    public bool KeepShape
    {
        get;
        set => SetShape(ref field, value);
    }

    protected override Vector2 RestSize => Info?.Size ?? Vector2.Zero;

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
        Rect where = KeepShape ? Fitted(Box, sprite.Size) : Box;
        if (Kind == SpriteKind.Filled)
            SpriteShapes.AddFilled(mesh, page, sprite, where, FillFrom, Fill, BorderScale);
        else if (Kind == SpriteKind.Tiled)
            SpriteShapes.AddTiles(mesh, page, sprite, where, BorderScale);
        else
            SpriteShapes.Add(mesh, page, sprite, where, Kind == SpriteKind.Auto && sprite.IsSliced, BorderScale, Middle);
    }

    internal static Rect Fitted(Rect box, Vector2 size)
    {
        float scale = Math.Min(box.Width / size.X, box.Height / size.Y);
        return Rect.Around(box.Center, size * scale);
    }
}
