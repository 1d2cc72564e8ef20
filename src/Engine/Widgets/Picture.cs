using System.Numerics;
using Engine.Drawing;

namespace Engine.Widgets;

public enum PictureFit
{
    Stretch,

    /// <summary>All of the picture is seen.</summary>
    Inside,

    /// <summary>All of the rectangle is covered.</summary>
    Cover,
}

/// <summary>A picture of its own, such as a backdrop, a photo or a film. With none it is a plain rectangle if so wished.</summary>
public class Picture : Widget
{
    private string image = "";
    private Page? page;
    private bool hasSize;
    private PictureFit fit;
    private Rect part = new(0, 0, 1, 1);
    private bool plain;

    /// <summary>The path of a picture file.</summary>
    [AssetPath]
    public string Image
    {
        get => image;
        set
        {
            value ??= "";
            if (image == value)
                return;
            image = value;
            page = null;
            Redraw();
        }
    }

    /// <summary>The picture itself: that of <see cref="Image"/>, or one made at run time.</summary>
    public Page? Page
    {
        get => page ??= App.Pages.Find(image);
        set
        {
            if (page == value)
                return;
            page = value;
            image = "";
            Redraw();
        }
    }

    public override Vector2 Size
    {
        get => hasSize || Page is not { } shown ? base.Size : new Vector2(shown.Width, shown.Height) * part.Size;
        set
        {
            hasSize = true;
            base.Size = value;
        }
    }

    public PictureFit Fit
    {
        get => fit;
        set
        {
            if (fit == value)
                return;
            fit = value;
            Redraw();
        }
    }

    /// <summary>The part of the picture that is shown, in shares of it from its top left corner.</summary>
    public Rect Part
    {
        get => part;
        set
        {
            if (part == value)
                return;
            part = value;
            Redraw();
        }
    }

    /// <summary>Fills the rectangle with the tint when there is no picture.</summary>
    public bool Plain
    {
        get => plain;
        set
        {
            if (plain == value)
                return;
            plain = value;
            Redraw();
        }
    }

    protected internal override void Draw(Mesh mesh)
    {
        Page? shown = Page ?? (plain ? App.Pages.White : null);
        if (shown == null || Box.IsEmpty)
            return;
        Rect where = Box;
        Rect uv = part;
        Vector2 size = new Vector2(shown.Width, shown.Height) * part.Size;
        if (fit == PictureFit.Inside)
            where = Sprite.Fitted(where, size);
        else if (fit == PictureFit.Cover)
            uv = Rect.Around(part.Center, part.Size * (where.Size / size / Math.Max(where.Width / size.X, where.Height / size.Y)));
        mesh.Quad(Grey ? shown.Grey : shown, where, uv, Color.White);
    }
}
