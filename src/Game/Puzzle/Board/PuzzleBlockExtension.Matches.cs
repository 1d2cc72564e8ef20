using Game.Puzzle.Matches;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// Merging and sorting found matches.
public static partial class PuzzleBlockExtension
{
    extension(List<Match> matches)
    {
        public int GetSpecialMatchCount()
        {
            int count = 0;
            foreach (Match match in matches)
            {
                if (match.IsMatchCompleted())
                    count++;
            }
            return count;
        }

        /// <summary>Adds a match unless it shares a tile with one of at least its priority; weaker ones make way.</summary>
        public void AddMatch(Match? from)
        {
            if (from == null || from.tileObjects.Count == 0)
                return;
            bool overlaps = false;
            foreach (Match match in matches)
            {
                if (!Overlap(match, from))
                    continue;
                if (match.priority >= from.priority)
                    return;
                overlaps = true;
            }
            if (overlaps)
                matches.RemoveAll(match => Overlap(match, from));
            matches.Add(from);
        }

        /// <summary>Merges the matches of a detector; those of the first one are taken as they are.</summary>
        public void AddMatches(List<Match> from)
        {
            if (matches.Count == 0)
            {
                matches.AddRange(from);
                return;
            }
            foreach (Match match in from)
                matches.AddMatch(match);
        }

        /// <summary>Splits the matches, in their order, into plain ones and those that make a special block.</summary>
        public void SortMatches(List<Match>? threeMatches, List<Match>? specialMatches)
        {
            foreach (Match match in matches)
                (match.IsMatchCompleted() ? specialMatches : threeMatches)?.Add(match);
        }
    }

    private static bool Overlap(Match one, Match other)
    {
        foreach (Tile tile in one.tileObjects)
        {
            if (other.tileObjects.Contains(tile))
                return true;
        }
        return false;
    }
}
