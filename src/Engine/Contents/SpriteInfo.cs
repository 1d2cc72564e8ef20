using System.Numerics;

namespace Engine.Contents;

/// <summary>One picture of an atlas page: where it lies, how large it is drawn, where it may be stretched.</summary>
/// <param name="Name">Unique among all sprites; looked up without regard to case.</param>
/// <param name="Page">The asset path of the atlas page.</param>
/// <param name="Rect">The pixels on the page, the origin in its top left corner.</param>
/// <param name="Size">The size in design units.</param>
/// <param name="Border">The nine-slice borders in design units; all 0 when the picture is not sliced.</param>
/// <param name="Pivot">The point that lies on the node, as a share of the size: (0, 0) bottom left, (1, 1) top right.</param>
public sealed record SpriteInfo(
    string Name, string Page, PixelRect Rect, Vector2 Size, SpriteBorder Border, Vector2 Pivot)
{
    /// <summary>Pixels that neighbouring thirds of a wide picture have in common, so that no seam shows.</summary>
    public const int OVERLAP = 4;

    public bool IsSliced => Border != default;

    /// <summary>
    /// Whether the page only holds the middle third, beside two more pages: a narrow window never needs the others.
    /// The rectangle is that of the whole picture.
    /// </summary>
    public bool IsWide { get; init; }

    /// <summary>The page of a third, from 0 on the left to 2.</summary>
    public string PageOfThird(int third) =>
        third == 1 ? Page : $"{Path.ChangeExtension(Page, null)}_{third}{Path.GetExtension(Page)}";

    /// <summary>Which of a wide picture's pixels lie on the page of a third.</summary>
    public static (int From, int To) PixelsOfThird(int width, int third) =>
        (Math.Max(0, width * third / 3 - OVERLAP), Math.Min(width, width * (third + 1) / 3 + OVERLAP));
}

/// <summary>Whole pixels of a picture, the origin in its top left corner.</summary>
public readonly record struct PixelRect(int X, int Y, int Width, int Height);

/// <summary>How far the unstretched edges of a nine-sliced picture reach inwards.</summary>
public readonly record struct SpriteBorder(float Left, float Top, float Right, float Bottom);
