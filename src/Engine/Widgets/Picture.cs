using System.Numerics;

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

    public PictureFit Fit
    {
        get;
        set => SetShape(ref field, value);
    }

    /// <summary>The part of the picture that is shown, in shares of it from its top left corner.</summary>
    public Rect Part
    {
        get;
        set => SetShape(ref field, value);
    } = new(0, 0, 1, 1);

    /// <summary>Fills the rectangle with the tint when there is no picture.</summary>
    public bool Plain
    {
        get;
        set => SetShape(ref field, value);
    }

    /// <summary>Shows what was drawn into the page since.</summary>
    public void Refresh()
    {
        Page?.Touch();
        LooksChanged();
    }

    protected override Vector2 RestSize => Page is { } shown ? SizeOfPart(shown) : Vector2.Zero;

    protected internal override bool IsDerived(string member) =>
        (member == nameof(Page) && image != "") || base.IsDerived(member);

    protected internal override void Draw(Mesh mesh)
    {
        Page? shown = Page ?? (Plain ? App.Pages.White : null);
        if (shown == null || Box.IsEmpty)
            return;
        Rect where = Box;
        Rect uv = Part;
        Vector2 size = SizeOfPart(shown);
        if (Fit == PictureFit.Inside)
            where = Sprite.Fitted(where, size);
        else if (Fit == PictureFit.Cover)
            uv = Rect.Around(Part.Center, Part.Size * (where.Size / size / Math.Max(where.Width / size.X, where.Height / size.Y)));
        // Shown in several sizes, it is kept sharp enough for the largest.
        float density = shown.Width * uv.Width / where.Width;
        if (shown.Density <= 0 || density < shown.Density)
            shown.Density = density;
        mesh.Quad(Grey ? shown.Grey : shown, where, uv, Color.White);
    }

    private Vector2 SizeOfPart(Page shown) => new Vector2(shown.Width, shown.Height) * Part.Size;
}
