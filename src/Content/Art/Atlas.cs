using System.Text;
using Game.Shell.Bundles;
using SkiaSharp;

namespace Content.Art;

/// <summary>Draws the sprites of one atlas and lays them out on pages, with a table that tells where each lies.</summary>
public sealed class Atlas(AtlasSource source)
{
    /// <summary>To be raised when the same drawings are to give other pages.</summary>
    private const string METHOD = "8";

    private const int PAGE_SIZE = 2048;

    // Leaves room for the twice repeated edge of both neighbours: on small screens pages are drawn at half their size.
    private const int GAP = 4;

    /// <summary>
    /// Pixels. A window shows a few large pictures of a drawer full, and whatever shares their page takes memory with
    /// them. So each gets a page of its own, drawn up to its edge.
    /// </summary>
    private const int LARGEST_SHARED = 40_000;

    /// <summary>The same where many take turns in one picture: there each change between pages takes time.</summary>
    private const int LARGEST_TOGETHER = 500_000;

    public List<PackedFile> GetOrMake(KeptPieces kept)
    {
        var parts = source.Sprites.SelectMany(sprite => new[] { sprite.Settings, sprite.Svg }).Prepend($"{METHOD}{source.Pages}");
        string key = KeptPieces.Hash([.. parts.Select(Encoding.UTF8.GetBytes)]);
        return PackedFiles.Unpack(kept.GetOrMake(key, () => PackedFiles.Pack(Make())));
    }

    private List<PackedFile> Make()
    {
        // Sprites that look the same under several names are drawn once.
        List<SpriteSource>[] looks = [.. source.Sprites.GroupBy(sprite => sprite.Look).Select(same => same.ToList())];
        DrawnSprite[] drawn = AtOnce.Make(looks, same => same[0].Draw());
        var shared = drawn.Index().Where(sprite => !IsAlone(sprite.Item)).ToList();
        var pages = new Packer(PAGE_SIZE, GAP).Pack([.. shared.Select(sprite => sprite.Item.Picture.Info.Size)]);

        var files = new List<PackedFile>();
        var infos = new List<SpriteInfo>();
        foreach (var (page, png) in AtOnce.Make(pages, page => (page, Compose(page, [.. shared.Select(sprite => sprite.Item)]))))
        {
            string name = AddPage(files, source.Name, png);
            foreach (var (item, area) in page.Places)
                infos.AddRange(looks[shared[item].Index].Select(same => Describe(same, shared[item].Item, name, area)));
        }
        foreach (var (look, pngs) in AtOnce.Make([.. drawn.Index().Where(sprite => IsAlone(sprite.Item))],
            alone => (alone, IsWide(alone.Item) ? Pixels.ToThirds(alone.Item.Picture) : [Pixels.ToPng(alone.Item.Picture)])))
        {
            bool isWide = pngs.Length > 1;
            string name = AddPage(files, look.Item.Source.Name, pngs[isWide ? 1 : 0]);
            SpriteInfo[] same = [.. looks[look.Index].Select(same =>
                Describe(same, look.Item, name, SKRectI.Create(look.Item.Picture.Info.Size)) with { IsWide = isWide })];
            infos.AddRange(same);
            foreach (int third in isWide ? (int[])[0, 2] : [])
                files.Add(new PackedFile(AssetBundleManager.ASSET_ROOT + same[0].PageOfThird(third), pngs[third]));
        }

        foreach (DrawnSprite sprite in drawn)
            sprite.Picture.Dispose();
        infos.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));
        string table = SpriteTable.Write(infos);
        files.Add(new PackedFile($"{AssetBundleManager.ASSET_ROOT}{Assets.ATLASES}{source.Name}.csv", Encoding.UTF8.GetBytes(table)));
        return files;
    }

    /// <summary>
    /// Pages bear the hash of their picture: when a patch brings a new one, sprites that were looked up before
    /// still find the old.
    /// </summary>
    private string AddPage(List<PackedFile> files, string title, byte[] png)
    {
        string name = $"{Assets.ATLASES}{title}_{KeptPieces.Hash(png)[..8]}.png";
        files.Add(new PackedFile(AssetBundleManager.ASSET_ROOT + name, png));
        return name;
    }

    private bool IsAlone(DrawnSprite sprite) => sprite.Picture.Width * sprite.Picture.Height > source.Pages switch
    {
        PageUse.Own => 0,
        PageUse.Together => LARGEST_TOGETHER,
        _ => LARGEST_SHARED,
    };

    /// <summary>Whether the middle third alone fills a narrow window.</summary>
    private static bool IsWide(DrawnSprite sprite) => sprite.Size.X >= 3 * Screen.DESIGN_WIDTH;

    private static SpriteInfo Describe(SpriteSource name, DrawnSprite sprite, string page, SKRectI area) => new(
        name.Name, page, new PixelRect(area.Left, area.Top, area.Width, area.Height), sprite.Size, name.Border, sprite.Pivot);

    private static byte[] Compose(Packer.Page page, List<DrawnSprite> sprites)
    {
        using var picture = new SKBitmap(
            new SKImageInfo(page.Width + GAP, page.Height + GAP, SKColorType.Rgba8888, SKAlphaType.Premul));
        Pixels.Of(picture).Clear();
        foreach (var (item, area) in page.Places)
        {
            SKBitmap sprite = sprites[item].Picture;
            Pixels.Copy(sprite, SKRectI.Create(sprite.Info.Size), picture, area.Left, area.Top);
            Pixels.Surround(picture, area);
            Pixels.Surround(picture, SKRectI.Inflate(area, 1, 1));
        }
        return Pixels.ToPng(picture);
    }
}
