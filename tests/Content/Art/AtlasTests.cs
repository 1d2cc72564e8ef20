/*
 * Builds an atlas from four drawn squares and reads back from its table which of them share a
 * page. Each case has one PageUse and the grouping it must lead to: a space joins sprites on one
 * page, a comma parts the pages.
 */
using System.Text;
using Content;
using Content.Art;

namespace Tests.Content.Art;

/// <summary>A window that shows one large picture mustn't hold all others of its kind in memory.</summary>
public sealed class AtlasTests : FolderTest
{
    [Theory]
    [InlineData(PageUse.Usual, "large, larger, small tiny")]
    [InlineData(PageUse.Together, "large larger small tiny")]
    [InlineData(PageUse.Own, "large, larger, small, tiny")]
    public void LargePicturesShareNoPage(PageUse use, string expected)
    {
        SpriteSource[] sprites = [Draw("tiny", 20), Draw("small", 40), Draw("large", 300), Draw("larger", 320)];

        var files = new Atlas(new AtlasSource("all", "", sprites, use)).GetOrMake(new KeptPieces(folder));

        // The atlas yields several files. Single also fails if there is no table or more than one.
        string table = Encoding.UTF8.GetString(files.Single(file => file.Name.EndsWith(".csv", StringComparison.Ordinal)).Bytes);
        // Names stay in the table's order within a page, while the pages are sorted below, so the
        // order of pages doesn't matter but that of the rows does.
        var pages = SpriteTable.Parse(table).GroupBy(sprite => sprite.Page).Select(page => string.Join(' ', page.Select(sprite => sprite.Name)));
        Assert.Equal(expected, string.Join(", ", pages.Order(StringComparer.Ordinal)));
    }

    private static SpriteSource Draw(string name, int side) => new(
        name, name, $"""<svg xmlns="http://www.w3.org/2000/svg" width="{side}" height="{side}"><rect width="{side}" height="{side}" fill="red"/></svg>""",
        Units: 1, Density: 1, default, [], [], Joint: null);
}
