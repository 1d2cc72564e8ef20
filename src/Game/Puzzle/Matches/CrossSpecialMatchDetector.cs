namespace Game.Puzzle.Matches;

/// <summary>A tile and its four neighbours. It counts as a T.</summary>
public sealed class CrossSpecialMatchDetector : ShapeMatchDetector
{
    private static readonly Shape[] AllShapes = [new(0, (0, 0), (-1, 0), (1, 0), (0, 1), (0, -1))];

    private protected override BlockMatchType Type => BlockMatchType.TShape;
    private protected override Shape[] Shapes => AllShapes;
}
