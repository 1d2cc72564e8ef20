namespace Game.Puzzle.Matches;

/// <summary>Two by two, centred on the upper left tile.</summary>
public sealed class SquareSpecialMatchDetector : ShapeMatchDetector
{
    private static readonly Shape[] AllShapes = [new(0, (0, 0), (1, 0), (1, 1), (0, 1))];

    private protected override BlockMatchType Type => BlockMatchType.Square;
    private protected override int Extent => 2;
    private protected override Shape[] Shapes => AllShapes;
}
