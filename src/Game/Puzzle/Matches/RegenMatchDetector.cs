namespace Game.Puzzle.Matches;

/// <summary>Finds lines of any length for a look at a board that isn't played yet: without marks and sound.</summary>
public abstract class RegenMatchDetector : LineMatchDetector
{
    private protected override int Longest => int.MaxValue;

    private protected override void Complete(Match match)
    {
        match.SetRule();
        match.SetPosition(match.tileObjects[match.tileObjects.Count / 2]);
    }
}
