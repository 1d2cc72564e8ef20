using Game.Puzzle.Board;

namespace Game.Puzzle.Matches;

/// <summary>Finds one kind of match. Detectors keep nothing between two calls.</summary>
public abstract class MatchDetector
{
    /// <summary>Finds the matches of the board as it stands. Inside the result a tile belongs to one match at most.</summary>
    public List<Match> DetectMatches(PuzzleBoard board)
    {
        board.MatchScan.Read(board);
        return DetectMatches(board.MatchScan);
    }

    /// <summary>The same on colours that have been read already.</summary>
    internal List<Match> DetectMatches(MatchScan scan)
    {
        scan.StartDetector();
        List<Match> found = [];
        Detect(scan, found);
        return found;
    }

    private protected abstract void Detect(MatchScan scan, List<Match> found);
}
