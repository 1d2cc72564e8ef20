namespace Game.Puzzle.Matches;

/// <summary>Three in a line, and at its middle or end two more to the side.</summary>
public sealed class TshapedSpecialMatchDetector : ShapeMatchDetector
{
    internal static readonly Shape[] AllShapes =
    [
        new(0, (0, 0), (1, 0), (2, 0), (0, -1), (0, 1)),
        new(2, (0, 0), (1, 0), (2, 0), (2, -1), (2, 1)),
        new(0, (0, 0), (-1, 0), (1, 0), (0, -1), (0, -2)),
        new(0, (0, 0), (-1, 0), (1, 0), (0, 1), (0, 2)),
    ];

    private protected override BlockMatchType Type => BlockMatchType.TShape;
    private protected override Shape[] Shapes => AllShapes;
}
