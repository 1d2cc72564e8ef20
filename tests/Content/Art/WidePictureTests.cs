/*
 * Writes a wide picture as three page files with a sprite table, mounts that folder, and compares
 * a screenshot with the picture it began with. The files must be there before the app is asked to
 * draw the sprite, since the picture reaches it only through them.
 */
using Content.Art;
using SkiaSharp;

namespace Tests.Content.Art;

/// <summary>Wide pictures lie on three pages, and nobody may see that.</summary>
public sealed class WidePictureTests : FolderTest
{
    private const string PAGE = "atlas/hills.png";
    private const int WIDTH = 1000, HEIGHT = 40;

    [Fact]
    public void ThirdsLookLikeTheWhole()
    {
        using SKBitmap whole = new(new SKImageInfo(WIDTH, HEIGHT, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Neighbouring columns differ in blue, which runs through 0, 30 up to 180 and begins
        // again, so a seam that is off by one pixel shows.
        for (int x = 0; x < WIDTH; x++)
        {
            for (int y = 0; y < HEIGHT; y++)
                whole.SetPixel(x, y, new SKColor((byte)(x / 4), (byte)(y * 6), (byte)(x % 7 * 30)));
        }
        SpriteInfo hills = new("hills", PAGE, new(0, 0, WIDTH, HEIGHT), new(WIDTH, HEIGHT), default, new(0.5f)) { IsWide = true };
        Directory.CreateDirectory(Path.Combine(folder, "atlas"));
        // The sprite info itself names the file for each third, so names and table agree.
        foreach (var (third, png) in Pixels.ToThirds(whole).Index())
            File.WriteAllBytes(Path.Combine(folder, hills.PageOfThird(third)), png);
        File.WriteAllText(Path.Combine(folder, "atlas/hills.csv"), SpriteTable.Write([hills]));
        app.Assets.UseNothingPackaged();
        app.Assets.Mount(new AssetFolder(folder));
        new Node("hills", app.Root).Add<Sprite>().Image = "hills";

        using SKBitmap seen = Screenshot.Take(app, 1080, 1920);

        // The picture is centred: its column 0 lies at (1080 - 1000) / 2 = 40, and its row 20 at
        // 960. Exact colours also rule out blending at the seams.
        for (int x = 0; x < WIDTH; x++)
            Assert.Equal(whole.GetPixel(x, HEIGHT / 2), seen.GetPixel(x + (1080 - WIDTH) / 2, 960));
    }
}
