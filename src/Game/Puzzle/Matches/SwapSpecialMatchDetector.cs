using Game.Puzzle.Board;

namespace Game.Puzzle.Matches;

/// <summary>Finds neighbouring special blocks that would make a stronger one together.</summary>
public sealed class SwapSpecialMatchDetector : MatchDetector
{
    private protected override void Detect(MatchScan scan, List<Match> found)
    {
        if (GameTableManager.Instance.GetSwapMatchData() is not { } rule)
            return;
        for (int y = 0; y < scan.Height; y++)
        {
            for (int x = 0; x < scan.Width; x++)
            {
                AddPair(scan.Board, rule, x, y, x + 1, y, found);
                AddPair(scan.Board, rule, x, y, x, y + 1, found);
            }
        }
    }

    private static void AddPair(PuzzleBoard board, BlockMatchData rule, int x, int y, int toX, int toY, List<Match> found)
    {
        if (board.GetCenterAvailableTile(x, y) is not { } first || !first.IsAvailableSpecialBlock()
            || board.GetCenterAvailableTile(toX, toY) is not { } second || !second.IsAvailableSpecialBlock())
            return;
        Match match = new(BlockMatchType.Swap) { priority = rule.priority, matchIndex = rule.index };
        match.AddTile(first);
        match.AddTile(second);
        if (GameTableManager.Instance.GetMatchBlockData(rule.index, match.tileIndies) is not { } made)
            return;
        match.matchBlock = made.index;
        match.SetPosition(first);
        found.AddMatch(match);
    }
}
