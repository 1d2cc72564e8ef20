using System.Numerics;

namespace Engine.Drawing;

/// <summary>A sprite outside the interface, such as a piece on the board. It is drawn at its own size.</summary>
public class SpriteRenderer : Renderer
{
    private string image = "";
    private SpriteInfo? info;
    private Vector2? size;

    /// <summary>The name of the sprite; an unknown or empty one draws nothing.</summary>
    [SpriteName]
    public string Image
    {
        get => image;
        set
        {
            if (image == value)
                return;
            image = value ?? "";
            info = null;
            Expect(image);
            Redraw();
        }
    }

    /// <summary>Repeats the picture over the size instead of stretching it.</summary>
    public bool Tiled
    {
        get;
        set => SetShape(ref field, value);
    }

    /// <summary>Where in the picture a repeated one begins, as a share of it. Moving this lets the pattern flow.</summary>
    public Vector2 TileOffset
    {
        get;
        set => SetShape(ref field, value);
    }

    public SpriteInfo? Info => info ??= App.Assets.Sprite(image);

    /// <summary>The drawn size in design units: the sprite's own unless another is set.</summary>
    public Vector2 Size
    {
        get => size ?? Info?.Size ?? Vector2.Zero;
        set
        {
            if (size == value)
                return;
            size = value;
            Redraw();
        }
    }

    protected internal override bool IsDerived(string member) => (member == nameof(Size) && size == null) || base.IsDerived(member);

    protected internal override void Draw(Mesh mesh)
    {
        if (Info is not { } sprite || SpriteShapes.Page(App, sprite, Grey) is not { } page)
            return;
        Vector2 now = Size;
        Rect where = new(-sprite.Pivot.X * now.X, -sprite.Pivot.Y * now.Y, now.X, now.Y);
        if (Tiled)
            SpriteShapes.AddTiles(mesh, page, sprite, where, scale: 1, TileOffset);
        else
            SpriteShapes.Add(mesh, page, sprite, where, sliced: size != null && sprite.IsSliced);
    }
}
