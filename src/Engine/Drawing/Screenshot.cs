using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Draws an app into a picture, whether it has a window or not.</summary>
public static class Screenshot
{
    private const int JPG_QUALITY = 92;

    /// <summary>Saves as PNG, or as JPG if the path ends so.</summary>
    /// <param name="app">Its screen takes the given size during the call, so that windows fit themselves.</param>
    /// <param name="path">The file; its folder is made if need be.</param>
    /// <param name="width">The whole window's width in pixels; 0 is the present one.</param>
    /// <param name="height">The whole window's height in pixels.</param>
    /// <param name="ground">What shows where nothing is drawn.</param>
    public static void Save(App app, string path, int width = 0, int height = 0, Color? ground = null)
    {
        using SKBitmap picture = Take(app, width, height, ground);
        Save(picture, path);
    }

    /// <summary>Saves only a node and what is below it, as large as on the screen and on clear ground.</summary>
    public static void Save(Node node, string path)
    {
        using SKBitmap picture = Take(node);
        Save(picture, path);
    }

    /// <summary>Saves a sprite on a sheet of its own, whatever the screen shows: as wide as that, and in its middle.</summary>
    public static void SaveSprite(App app, string sprite, string path, int width, int height, Color ground)
    {
        if (app.Assets.Sprite(sprite) is not { } known || SpriteShapes.Page(app, known, grey: false) is not { } page)
            throw new FileNotFoundException($"There is no sprite '{sprite}'");
        Mesh mesh = new();
        float tall = width * known.Size.Y / known.Size.X;
        SpriteShapes.Add(mesh, page, known, new Rect(0, (height - tall) / 2, width, tall), sliced: false);
        // Pictures are painted from the top down.
        foreach (ref Vertex corner in mesh.Vertices.AsSpan(0, mesh.Count))
            corner.Position = corner.Position with { Y = height - corner.Position.Y };
        using SKBitmap picture = Paint(app, mesh, new Rect(0, 0, width, height), ground);
        Save(picture, path);
    }

    /// <summary>Saves a picture that was taken before, or put together from several.</summary>
    public static void Save(SKBitmap picture, string path)
    {
        bool isJpg = Path.GetExtension(path).ToLowerInvariant() is ".jpg" or ".jpeg";
        using SKData data = picture.Encode(isJpg ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, JPG_QUALITY);
        SafeFile.Write(path, data.AsSpan());
    }

    public static SKBitmap Take(App app, int width = 0, int height = 0, Color? ground = null)
    {
        Screen screen = app.Screen;
        Vector2 window = screen.Window;
        if (width > 0 && height > 0)
            Resize(app, new Vector2(width, height));
        try
        {
            Frame frame = app.Service<Frame>();
            frame.Update();
            return Paint(app, frame.Picture, new Rect(0, 0, screen.Window.X, screen.Window.Y), ground ?? Color.Black);
        }
        finally
        {
            Resize(app, window);
        }
    }

    public static SKBitmap Take(Node node)
    {
        App app = node.App;
        Frame frame = app.Service<Frame>();
        frame.Update();
        Mesh part = frame.PartBelow(node);
        return Paint(app, part, part.Bounds(), Color.Clear);
    }

    private static void Resize(App app, Vector2 window)
    {
        if (app.Screen.Window == window)
            return;
        app.Screen.Resize(window.X, window.Y);
        app.Service<Layouts>().Run();
    }

    private static SKBitmap Paint(App app, Mesh mesh, Rect part, Color ground)
    {
        int left = (int)MathF.Floor(part.X);
        int top = (int)MathF.Floor(part.Y);
        SKBitmap picture = new(PageImages.Format(
            Math.Max(1, (int)MathF.Ceiling(part.Right) - left), Math.Max(1, (int)MathF.Ceiling(part.Top) - top)));
        using SKCanvas canvas = new(picture);
        canvas.Clear(new SKColorF(ground.R, ground.G, ground.B, ground.A));
        canvas.Translate(-left, -top);
        app.Service<PicturePainter>().Paint(canvas, mesh);
        return picture;
    }
}
