namespace Game.Puzzle.Matches;

public sealed class VerticalSpecialMatchDetector : LineMatchDetector
{
    private protected override bool IsHorizontal => false;
}
