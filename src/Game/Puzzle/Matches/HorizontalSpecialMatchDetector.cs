/*
 * Turns the line search to rows, keeping the cap of five tiles.
 */
namespace Game.Puzzle.Matches;

public sealed class HorizontalSpecialMatchDetector : LineMatchDetector
{
    private protected override bool IsHorizontal => true;
}
