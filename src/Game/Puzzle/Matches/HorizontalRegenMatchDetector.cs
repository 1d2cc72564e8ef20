using Game.Puzzle.Board;

namespace Game.Puzzle.Matches;

/// <summary>Finds whole rows of a colour that belongs to the level.</summary>
public sealed class HorizontalRegenMatchDetector : RegenMatchDetector
{
    private protected override bool IsHorizontal => true;

    private protected override bool CanStart(PuzzleBoard board, BlockColor color) =>
        board.CurrentLevel.IsAvailableColor(color);
}
