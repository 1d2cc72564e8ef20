/*
 * Packs 150 rectangles of chance sizes and checks the result by its properties, not by exact
 * places. So another packing method may pass, as long as it keeps sizes, gaps and margins and
 * wastes little.
 */
using Content.Art;
using SkiaSharp;

namespace Tests.Content.Art;

public sealed class PackerTests
{
    private const int SIDE = 512;
    private const int GAP = 4;

    [Fact]
    public void NothingOverlapsOrLeavesItsPageAndLittleStaysEmpty()
    {
        // The fixed seed gives the same sizes in each run, so a failure can be repeated.
        Rng chance = new(5);
        SKSizeI[] sizes = [.. Enumerable.Range(0, 150).Select(_ => new SKSizeI(chance.Int(10, 120), chance.Int(10, 120)))];

        List<Packer.Page> pages = new Packer(SIDE, GAP).Pack(sizes);

        // Sorted, the placed items must be 0 to 149: none lost, none placed twice.
        Assert.Equal(Enumerable.Range(0, sizes.Length), pages.SelectMany(page => page.Places).Select(place => place.Item).Order());
        foreach (Packer.Page page in pages)
        {
            foreach ((int item, SKRectI area) in page.Places)
            {
                Assert.Equal(sizes[item], area.Size);
                Assert.True(new SKRectI(GAP, GAP, SIDE - GAP, SIDE - GAP).Contains(area));
                // Growing to the right and bottom is enough, since each area of a pair takes its
                // turn. The single hit is the area itself.
                SKRectI withGap = SKRectI.Create(area.Left, area.Top, area.Width + GAP, area.Height + GAP);
                Assert.Single(page.Places, other => other.Area.IntersectsWith(withGap));
            }
        }
        // Gaps and margins count as empty here.
        double filled = sizes.Sum(size => size.Width * size.Height) / (double)pages.Sum(page => page.Width * page.Height);
        Assert.InRange(filled, 0.8, 1);
    }
}
