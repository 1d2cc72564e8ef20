namespace Game.Puzzle.Board;

public sealed class VerticalSpecialMatchDetector : LineMatchDetector
{
    private protected override bool IsHorizontal => false;
}
