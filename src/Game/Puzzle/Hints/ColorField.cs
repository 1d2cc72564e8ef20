using Game.Puzzle.Board;
using Game.Puzzle.Matches;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Hints;

/// <summary>
/// The match colours of a board as bare numbers, on which a move can be tried and taken back
/// without touching a tile.
/// </summary>
internal sealed class ColorField
{
    // The longest look from a cell, so that no look needs a test of the bounds.
    private const int MARGIN = 4;
    private const BlockColor NONE = BlockColor.None;
    private const int LONGEST_LINE = 5;

    // The other cells of each shape, as steps from the start cell.
    private static readonly (int X, int Y)[][] TShapes = [.. TshapedSpecialMatchDetector.AllShapes.Select(shape => shape.Cells[1..])];
    private static readonly (int X, int Y)[][] LShapes = [.. LshapedSpecialMatchDetector.AllShapes.Select(shape => shape.Cells[1..])];

    private static readonly (int X, int Y)[][] Squares =
    [
        [(-1, 0), (0, -1), (-1, -1)],
        [(1, 0), (0, -1), (1, -1)],
        [(-1, 0), (0, 1), (-1, 1)],
        [(1, 0), (0, 1), (1, 1)],
    ];

    /// <summary>What a cell would match as if nothing lay on it, and whether something does that forbids it.</summary>
    private BlockColor[] own = [];
    private bool[] covered = [];
    private BlockColor[] colors = [];
    private int width;
    private int height;
    private int stride;

    public void Read(PuzzleBoard board, int levelWidth, int levelHeight)
    {
        Resize(levelWidth, levelHeight);
        List<Tile?>? center = board.GetLayer(TileLayer.Center);
        List<Tile?>? upper = board.GetLayer(TileLayer.Upper);
        for (int cell = 0; cell < width * height; cell++)
        {
            int at = At(cell % width, cell / width);
            own[at] = center != null && cell < center.Count ? OwnColor(center[cell]) : NONE;
            covered[at] = upper != null && cell < upper.Count && upper[cell] is { } cover
                && cover.GetAvailableTile() != null && !cover.IsMatchCheck();
            colors[at] = covered[at] ? NONE : own[at];
        }
    }

    public void Exchange(int x1, int y1, int x2, int y2)
    {
        int a = At(x1, y1), b = At(x2, y2);
        (own[a], own[b]) = (own[b], own[a]);
        colors[a] = covered[a] ? NONE : own[a];
        colors[b] = covered[b] ? NONE : own[b];
    }

    /// <summary>
    /// Whether the piece at this cell completes a shape. The priority is that of the best shape found;
    /// the other cells of the last shape found go to <paramref name="others"/>.
    /// </summary>
    public bool HasMatch(int x, int y, ShapePriorities shapes, out int priority, List<int>? others = null)
    {
        priority = 0;
        int at = At(x, y);
        BlockColor color = colors[at];
        if (color == NONE)
            return false;

        int left = Run(at, -1, color, LONGEST_LINE - 1);
        int across = 1 + left + Run(at, 1, color, LONGEST_LINE - 1 - left);
        bool found = across >= 3;
        if (found)
        {
            priority = Math.Max(priority, shapes.Horizontal(across));
            TakeLine(others, x - left, y, 1, 0, across, x, y);
            if (priority == shapes.Horizontal(LONGEST_LINE))
                return true;
        }

        int above = Run(at, -stride, color, LONGEST_LINE - 1);
        int down = 1 + above + Run(at, stride, color, LONGEST_LINE - 1 - above);
        if (down >= 3)
        {
            found = true;
            priority = Math.Max(priority, shapes.Vertical(down));
            TakeLine(others, x, y - above, 0, 1, down, x, y);
            if (priority == shapes.Vertical(LONGEST_LINE))
                return true;
        }

        // Every T and L has a line of three across through its start cell.
        if (across >= 3)
        {
            if (HasShape(TShapes, x, y, color, others, all: true))
            {
                priority = Math.Max(priority, shapes.TShape);
                return true;
            }
            if (HasShape(LShapes, x, y, color, others, all: true))
            {
                priority = Math.Max(priority, shapes.LShape);
                return true;
            }
        }

        if (priority < shapes.Square && HasShape(Squares, x, y, color, others, all: false))
        {
            priority = shapes.Square;
            return true;
        }
        return found;
    }

    /// <summary>The colour with which a tile would match where nothing covers it.</summary>
    private static BlockColor OwnColor(Tile? tile) =>
        tile is ColorBlock block && block.GetAvailableTile() != null && block.IsCenterLayer && block.IsMatchCheck()
            ? block.color
            : NONE;

    private int Run(int from, int step, BlockColor color, int most)
    {
        int length = 0;
        while (length < most && colors[from + step * (length + 1)] == color)
            length++;
        return length;
    }

    private bool HasShape((int X, int Y)[][] shapes, int x, int y, BlockColor color, List<int>? others, bool all)
    {
        bool found = false;
        foreach ((int X, int Y)[] shape in shapes)
        {
            if (!Fits(shape, x, y, color))
                continue;
            if (others != null)
            {
                if (!found)
                    others.Clear();
                foreach ((int dx, int dy) in shape)
                    others.AddIfNotContains(x + dx + (y + dy) * width);
            }
            found = true;
            if (!all || others == null)
                break;
        }
        return found;
    }

    private bool Fits((int X, int Y)[] shape, int x, int y, BlockColor color)
    {
        foreach ((int dx, int dy) in shape)
        {
            if (colors[At(x + dx, y + dy)] != color)
                return false;
        }
        return true;
    }

    private void TakeLine(List<int>? others, int x, int y, int dx, int dy, int length, int exceptX, int exceptY)
    {
        if (others == null)
            return;
        others.Clear();
        for (int i = 0; i < length; i++, x += dx, y += dy)
        {
            if (x != exceptX || y != exceptY)
                others.Add(x + y * width);
        }
    }

    private int At(int x, int y) => (y + MARGIN) * stride + x + MARGIN;

    private void Resize(int levelWidth, int levelHeight)
    {
        if (width == levelWidth && height == levelHeight)
            return;
        width = levelWidth;
        height = levelHeight;
        stride = width + 2 * MARGIN;
        int size = stride * (height + 2 * MARGIN);
        own = new BlockColor[size];
        covered = new bool[size];
        colors = new BlockColor[size];
        Array.Fill(own, NONE);
        Array.Fill(colors, NONE);
    }
}
