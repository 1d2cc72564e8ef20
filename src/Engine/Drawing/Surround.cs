using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// What lies around the picture in a window of another shape: a sprite, blurred and darkened so that it draws no
/// looks to itself.
/// </summary>
public sealed class Surround
{
    private const int REDUCTION = 4;
    private const float BLUR = 5;

    private readonly App app;
    private readonly Mesh mesh = new();
    private string image = "";
    private Page? page;

    internal Surround(App app) => this.app = app;

    /// <summary>The name of the sprite; with none there is only the ground's colour.</summary>
    public string Image
    {
        get => image;
        set
        {
            if (image == value)
                return;
            image = value;
            page = null;
            app.DrawOrder.LooksStamp++;
        }
    }

    public Color Tint { get; set; } = new(0.6f, 0.55f, 0.65f);
    public Color Ground { get; set; } = Color.Parse("#2a1526");

    /// <summary>The quads for the window as it is, if the picture leaves any of it free.</summary>
    internal Mesh? Draw()
    {
        Screen screen = app.Screen;
        if (image == "" || screen.Size == screen.Window)
            return null;
        page ??= Blur();
        if (page == null)
            return null;
        mesh.Clear();
        float scale = Math.Max(screen.Window.X / page.Width, screen.Window.Y / page.Height);
        Rect cover = Rect.Around(screen.Window / 2, new(page.Width * scale, page.Height * scale));
        // Window pixels count downwards, and so the rectangle hangs from its top.
        mesh.Quad(page, new Rect(cover.X, cover.Top, cover.Width, -cover.Height), new Rect(0, 0, 1, 1), Tint);
        return mesh;
    }

    private Page? Blur()
    {
        if (app.Assets.Sprite(image) is not { } sprite || app.Pages.Find(sprite.Page) is not { } source)
            return null;
        SKRect part = SKRect.Create(sprite.Rect.X, sprite.Rect.Y, sprite.Rect.Width, sprite.Rect.Height);
        SKBitmap small = new(PageImages.Format(sprite.Rect.Width / REDUCTION, sprite.Rect.Height / REDUCTION));
        using SKCanvas canvas = new(small);
        using SKImageFilter filter = SKImageFilter.CreateBlur(BLUR, BLUR, SKShaderTileMode.Clamp);
        using SKPaint paint = new() { ImageFilter = filter };
        return source.Use(pixels =>
        {
            using SKImage picture = SKImage.FromBitmap(pixels);
            canvas.DrawImage(
                picture, part, small.Info.Rect, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            return new Page("surround", small);
        });
    }
}
