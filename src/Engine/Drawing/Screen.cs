using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// The part of the window in which things are laid out. It always shows the whole design space and keeps between a
/// tall phone's shape and a tablet's. What reaches beyond it is seen too: backdrops fill the rest of a wide window.
/// </summary>
public sealed class Screen
{
    public const float DESIGN_WIDTH = 1080;
    public const float DESIGN_HEIGHT = 1920;
    private const float NARROWEST = 9f / 21;
    private const float WIDEST = 3f / 4;

    private readonly Holds hurries = new();
    private readonly Holds calms = new();

    public Screen() => Resize(DESIGN_WIDTH, DESIGN_HEIGHT);

    /// <summary>Raised when the picture has another size or shape.</summary>
    public Signal Resized { get; } = new();

    /// <summary>How many pictures a second are wanted; 0 and below stand for the usual number.</summary>
    public int FrameRate { get; set; }

    /// <summary>By what means the window is drawn; empty without one.</summary>
    public string Device { get; internal set; } = "";

    /// <summary>Whether time goes on while another window is in use.</summary>
    public bool RunInBackground { get; set; } = true;

    /// <summary>How much the player hasn't seen yet. Task lists show it, as the window's title begins with it.</summary>
    public int Badge { get; set; }

    /// <summary>Frames follow one another as fast as they can, and only some are shown.</summary>
    public bool IsHurried => hurries.Any;

    /// <summary>Whether what is shown may stand for hours, and nothing in it is quick.</summary>
    public bool IsCalm => calms.Any;

    /// <summary>The whole window in pixels.</summary>
    public Vector2 Window { get; private set; }

    /// <summary>The picture in pixels.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The picture's place in the window, in pixels from its top left corner.</summary>
    public Rect Picture { get; private set; }

    /// <summary>Pixels for a design unit.</summary>
    public float Scale { get; private set; }

    /// <summary>What the picture shows of the design space; at least 1080 × 1920.</summary>
    public Vector2 Units => Size / Scale;

    /// <summary>The visible rectangle around the middle, in design units.</summary>
    public Rect Bounds => Rect.Around(Vector2.Zero, Units);

    /// <summary>The same for the whole window, with what lies beside the picture.</summary>
    public Rect Whole => Rect.Around(Vector2.Zero, Window / Scale);

    /// <summary>Hurries until the returned hold is let go: for loading behind a curtain, which takes many small steps.</summary>
    public IDisposable Hurry() => hurries.Hold();

    /// <summary>
    /// Until the returned hold is let go, half the pictures are enough while nobody touches anything, where the processor
    /// has to draw them.
    /// </summary>
    public IDisposable Calm() => calms.Hold();

    public void Resize(float width, float height)
    {
        Vector2 window = Vector2.Max(new Vector2(width, height), Vector2.One);
        if (window == Window)
            return;
        Window = window;
        float shape = Math.Clamp(window.X / window.Y, NARROWEST, WIDEST);
        Vector2 size = window.X / window.Y > shape
            ? new Vector2(MathF.Round(window.Y * shape), window.Y)
            : new Vector2(window.X, MathF.Round(window.X / shape));
        Vector2 corner = (window - size) / 2;
        Picture = new Rect(MathF.Floor(corner.X), MathF.Floor(corner.Y), size.X, size.Y);
        Size = size;
        Scale = Math.Min(size.X / DESIGN_WIDTH, size.Y / DESIGN_HEIGHT);
        Resized.Raise();
    }

    /// <summary>From window pixels to design units around the middle of the picture, y going up.</summary>
    public Vector2 ToDesign(Vector2 pixel)
    {
        Vector2 from = pixel - Picture.Center;
        return new Vector2(from.X, -from.Y) / Scale;
    }

    /// <summary>From design units to window pixels.</summary>
    public Vector2 ToPixel(Vector2 design) => Picture.Center + new Vector2(design.X, -design.Y) * Scale;
}
