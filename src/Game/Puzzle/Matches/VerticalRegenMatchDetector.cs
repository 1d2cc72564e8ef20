namespace Game.Puzzle.Matches;

/// <summary>Finds whole columns of any colour.</summary>
public sealed class VerticalRegenMatchDetector : RegenMatchDetector
{
    private protected override bool IsHorizontal => false;
}
