using SkiaSharp;

namespace Content.Art;

/// <summary>Finds places for rectangles on pages, so that little of the pages stays empty: all of it takes memory when it is shown.</summary>
public sealed class Packer(int pageSize, int gap)
{
    private const int WIDTH_STEP = 64;

    public sealed record Page(List<(int Item, SKRectI Area)> Places)
    {
        public int Width => Places.Max(place => place.Area.Right);
        public int Height => Places.Max(place => place.Area.Bottom);
    }

    /// <summary>
    /// The tightest of several tries, since the page's width decides how well its last row is filled. More pages would
    /// cost more than they save: each change between them is a call to the graphics card.
    /// </summary>
    public List<Page> Pack(IReadOnlyList<SKSizeI> sizes)
    {
        if (sizes.Count == 0)
            return [];
        int widest = sizes.Max(size => size.Width) + 2 * gap;
        var widths = Enumerable.Range(0, pageSize / WIDTH_STEP).Select(step => pageSize - step * WIDTH_STEP);
        return widths.Where(width => width >= Math.Min(widest, pageSize))
            .Select(width => Pack(sizes, width))
            .MinBy(pages => (pages.Count, pages.Sum(page => (long)(page.Width + gap) * (page.Height + gap))))!;
    }

    private List<Page> Pack(IReadOnlyList<SKSizeI> sizes, int width)
    {
        List<(Page Page, List<SKRectI> Free)> pages = [];
        foreach (int item in Enumerable.Range(0, sizes.Count).OrderByDescending(item => sizes[item].Height))
        {
            // A gap goes with each rectangle to its right and below; the page begins with one.
            SKSizeI size = new(sizes[item].Width + gap, sizes[item].Height + gap);
            int at = pages.FindIndex(page => FindPlace(page.Free, size) != null);
            if (at < 0)
            {
                at = pages.Count;
                pages.Add((new Page([]), [new SKRectI(gap, gap, width, pageSize)]));
            }
            SKRectI place = SKRectI.Create(FindPlace(pages[at].Free, size) ?? new SKPointI(gap, gap), size);
            Take(pages[at].Free, place);
            pages[at].Page.Places.Add((item, SKRectI.Create(place.Location, sizes[item])));
        }
        return [.. pages.Select(page => page.Page)];
    }

    /// <summary>The highest place that is free, and of those the leftmost.</summary>
    private static SKPointI? FindPlace(List<SKRectI> free, SKSizeI size)
    {
        SKPointI? best = null;
        foreach (SKRectI area in free)
        {
            if (area.Width >= size.Width && area.Height >= size.Height
                && (best is not { } known || (area.Top, area.Left).CompareTo((known.Y, known.X)) < 0))
                best = area.Location;
        }
        return best;
    }

    /// <summary>The free areas overlap: each is as large as it can be. What one loses leaves up to four smaller ones.</summary>
    private static void Take(List<SKRectI> free, SKRectI taken)
    {
        List<SKRectI> cut = free.FindAll(area => area.IntersectsWith(taken));
        free.RemoveAll(area => area.IntersectsWith(taken));
        foreach (SKRectI area in cut)
        {
            foreach (SKRectI rest in (SKRectI[])
            [
                new(area.Left, area.Top, taken.Left, area.Bottom), new(taken.Right, area.Top, area.Right, area.Bottom),
                new(area.Left, area.Top, area.Right, taken.Top), new(area.Left, taken.Bottom, area.Right, area.Bottom),
            ])
            {
                if (rest.Width <= 0 || rest.Height <= 0 || free.Exists(other => other.Contains(rest)))
                    continue;
                free.RemoveAll(other => rest.Contains(other));
                free.Add(rest);
            }
        }
    }
}
