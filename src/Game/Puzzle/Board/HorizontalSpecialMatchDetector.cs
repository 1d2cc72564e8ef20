/*
 * Supplies LineMatchDetector with the horizontal direction; everything else is inherited.
 */
namespace Game.Puzzle.Board;

public sealed class HorizontalSpecialMatchDetector : LineMatchDetector
{
    private protected override bool IsHorizontal => true;
}
