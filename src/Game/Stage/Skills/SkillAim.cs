using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Targets;

namespace Game.Stage.Skills;

/// <summary>Finds the place at which a skill does the most for the goals, for whoever plays without a hand.</summary>
public static class SkillAim
{
    private const int WORTH_OF_GOAL = 10;

    /// <summary>So many pieces that the goals want most are worth more than others.</summary>
    private const int MOST_WANTED = 20;

    public static Tile? Find(PuzzleBoard board, SkillCastingInput skill)
    {
        SkillManager skills = SkillManager.Instance;
        HashSet<Tile> wanted = [.. new MissionBlockGuide().FoundTargetBlock(board, MOST_WANTED)];
        Tile? best = null;
        int mostWorth = 0;
        for (int y = 0; y < board.CurrentLevel.height; y++)
        {
            for (int x = 0; x < board.CurrentLevel.width; x++)
            {
                skills.ClearInputData();
                if (board.GetTopLayerTileForBooster(x, y).GetAvailableTile() is not { } tile || !skill.InputAvaliave(tile))
                    continue;
                // The skill tells only of chosen places what it would hit there.
                skills.AddInputData(tile);
                int worth = Measure(board, skill, tile, wanted);
                if (worth <= mostWorth)
                    continue;
                mostWorth = worth;
                best = tile;
            }
        }
        skills.ClearInputData();
        return best;
    }

    private static int Measure(PuzzleBoard board, SkillCastingInput skill, Tile tile, HashSet<Tile> wanted)
    {
        List<Tile> hit = skill is SkillCastingInputColor
            ? board.CollectTilesByColor(tile.GetBlockColor(), includeOther: true)
            : skill.GetExplosionList(board) is { Count: > 0 } area ? area : [tile];
        return hit.Sum(one => wanted.Contains(one) ? WORTH_OF_GOAL : 1);
    }
}
