namespace Game.Puzzle.Matches;

/// <summary>Finds shapes of fixed cells: at each start cell, row by row, one shape after the other is tried.</summary>
public abstract class ShapeMatchDetector : MatchDetector
{
    /// <summary>Cells are offsets from the start cell, which comes first; Centre is the place of the centre among them.</summary>
    internal sealed record Shape(int Centre, params (int X, int Y)[] Cells);

    private protected abstract BlockMatchType Type { get; }

    /// <summary>The extent of each shape across and down.</summary>
    private protected virtual int Extent => 3;

    private protected abstract Shape[] Shapes { get; }

    private protected override void Detect(MatchScan scan, List<Match> found)
    {
        Shape[] shapes = Shapes;
        for (int y = 0; y < scan.Height; y++)
        {
            for (int x = 0; x < scan.Width; x++)
            {
                BlockColor color = scan.Free(x, y);
                if (color == BlockColor.None)
                    continue;
                foreach (Shape shape in shapes)
                {
                    if (Fits(scan, shape, color, x, y))
                        found.Add(Make(scan, shape, x, y));
                }
            }
        }
    }

    private static bool Fits(MatchScan scan, Shape shape, BlockColor color, int x, int y)
    {
        foreach ((int dx, int dy) in shape.Cells)
        {
            if (scan.Free(x + dx, y + dy) != color)
                return false;
        }
        return true;
    }

    private Match Make(MatchScan scan, Shape shape, int x, int y)
    {
        Match match = new(Type);
        foreach ((int dx, int dy) in shape.Cells)
            match.AddTile(scan.Take(x + dx, y + dy));
        match.SetPosition(match.tileObjects[shape.Centre]);
        match.matchCounts[0] = match.matchCounts[1] = Extent;
        match.EnsureMatchBlock();
        return match;
    }
}
