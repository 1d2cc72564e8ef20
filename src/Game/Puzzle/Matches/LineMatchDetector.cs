/*
 * Walks the rows or columns of a MatchScan and turns runs of equal colour into matches. Detect
 * measures a run, CanStart may refuse its colour, and Make takes the cells, then lets Complete
 * look up the rule and set the centre. Subclasses choose the direction and may override the cap,
 * the colour test and the completion.
 */
using Game.Puzzle.Board;

namespace Game.Puzzle.Matches;

/// <summary>Finds straight lines of three or more.</summary>
public abstract class LineMatchDetector : MatchDetector
{
    private const int SHORTEST = 3;

    private protected abstract bool IsHorizontal { get; }

    /// <summary>Longer lines fall into several matches.</summary>
    private protected virtual int Longest => 5;

    private protected virtual bool CanStart(PuzzleBoard board, BlockColor color) => true;

    /// <summary>Looks up what the line makes and centres it.</summary>
    private protected virtual void Complete(Match match)
    {
        match.EnsureMatchBlock();
        // The middle rounds up: of 4 tiles the third is the centre.
        match.SetPosition(match.tileObjects[match.tileObjects.Count / 2]);
    }

    private protected override void Detect(MatchScan scan, List<Match> found)
    {
        int lines = IsHorizontal ? scan.Height : scan.Width;
        int length = IsHorizontal ? scan.Width : scan.Height;
        for (int line = 0; line < lines; line++)
        {
            for (int at = 0; at <= length - SHORTEST;)
            {
                int run = Run(scan, line, at);
                if (run >= SHORTEST && CanStart(scan.Board, Color(scan, line, at)))
                    found.Add(Make(scan, line, at, run));
                // A None cell gives a run of 0, so without the minimum of 1 the loop would never
                // end. With a cap of 5, a line of 8 becomes 5 and 3, while a line of 7 leaves 2
                // tiles unmatched.
                at += Math.Max(run, 1);
            }
        }
    }

    private int Run(MatchScan scan, int line, int at)
    {
        BlockColor color = Color(scan, line, at);
        if (color == BlockColor.None)
            return 0;
        int run = 1;
        // Free returns None beyond the edge, which ends the run there even without a real cap.
        while (run < Longest && Color(scan, line, at + run) == color)
            run++;
        return run;
    }

    private BlockColor Color(MatchScan scan, int line, int at) =>
        IsHorizontal ? scan.Free(at, line) : scan.Free(line, at);

    private Match Make(MatchScan scan, int line, int at, int run)
    {
        Match match = new(IsHorizontal ? BlockMatchType.Horizontal : BlockMatchType.Vertical);
        for (int i = at; i < at + run; i++)
        {
            if (IsHorizontal)
                match.AddRowTile(scan.Take(i, line));
            else
                match.AddColumTile(scan.Take(line, i));
        }
        Complete(match);
        return match;
    }
}
