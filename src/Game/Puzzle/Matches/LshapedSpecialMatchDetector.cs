/*
 * Gives the shape search four L shapes, one for each way the two arms can point from the corner.
 */
namespace Game.Puzzle.Matches;

/// <summary>Two lines of three that share a corner, the start cell.</summary>
public sealed class LshapedSpecialMatchDetector : ShapeMatchDetector
{
    /// <summary>
    /// Order matters: the first shape that fits takes the start cell, so the later ones fail there.
    /// </summary>
    internal static readonly Shape[] AllShapes =
    [
        new(0, (0, 0), (1, 0), (2, 0), (0, 1), (0, 2)),
        new(0, (0, 0), (1, 0), (2, 0), (0, -1), (0, -2)),
        new(0, (0, 0), (-1, 0), (-2, 0), (0, 1), (0, 2)),
        new(0, (0, 0), (-1, 0), (-2, 0), (0, -1), (0, -2)),
    ];

    private protected override BlockMatchType Type => BlockMatchType.LShape;
    private protected override Shape[] Shapes => AllShapes;
}
