using SkiaSharp;

namespace Content.Art;

/// <summary>Finds places for rectangles on pages, in rows from the highest to the lowest.</summary>
public sealed class Packer(int pageSize, int gap)
{
    public sealed record Page(List<(int Item, SKRectI Area)> Places)
    {
        public int Width => Places.Max(place => place.Area.Right);
        public int Height => Places.Max(place => place.Area.Bottom);
    }

    public List<Page> Pack(IReadOnlyList<SKSizeI> sizes)
    {
        var pages = new List<Page>();
        // Same heights in the order given, so that a page changes only where its sprites do.
        var order = Enumerable.Range(0, sizes.Count).OrderByDescending(item => sizes[item].Height);
        var rows = new List<(Page Page, int Top, int Height, int Right)>();
        foreach (int item in order)
        {
            SKSizeI size = sizes[item];
            int row = rows.FindIndex(row => row.Right + size.Width + gap <= pageSize && size.Height <= row.Height);
            if (row < 0)
            {
                rows.Add(OpenRow(pages, rows, size));
                row = rows.Count - 1;
            }
            var (page, top, height, right) = rows[row];
            page.Places.Add((item, SKRectI.Create(right, top, size.Width, size.Height)));
            rows[row] = (page, top, height, right + size.Width + gap);
        }
        return pages;
    }

    private (Page, int, int, int) OpenRow(List<Page> pages, List<(Page Page, int Top, int Height, int)> rows, SKSizeI size)
    {
        foreach (Page page in pages)
        {
            int top = rows.Where(row => row.Page == page).Max(row => row.Top + row.Height) + gap;
            if (top + size.Height + gap <= pageSize)
                return (page, top, size.Height, gap);
        }
        pages.Add(new Page([]));
        return (pages[^1], gap, size.Height, gap);
    }
}
