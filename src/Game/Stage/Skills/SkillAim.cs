using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Targets;

namespace Game.Stage.Skills;

/// <summary>Finds the place at which a skill does the most for the goals, for whoever plays without a hand.</summary>
public static class SkillAim
{
    private const int WORTH_OF_GOAL = 10;

    /// <param name="aim">Chooses a tile, so that it can be asked what the skill would hit there.</param>
    public static Tile? Find(PuzzleBoard board, SkillCastingInput skill, Action<Tile> aim)
    {
        HashSet<Tile> wanted = [.. new MissionBlockGuide().FoundTargetBlock(board, int.MaxValue)];
        Tile? best = null;
        int mostWorth = 0;
        for (int y = 0; y < board.CurrentLevel.height; y++)
        {
            for (int x = 0; x < board.CurrentLevel.width; x++)
            {
                SkillManager.Instance.ClearInputData();
                if (board.GetTopLayerTileForBooster(x, y).GetAvailableTile() is not { } tile || !skill.InputAvaliave(tile))
                    continue;
                aim(tile);
                int worth = Measure(board, skill, tile, wanted);
                if (worth <= mostWorth)
                    continue;
                mostWorth = worth;
                best = tile;
            }
        }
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
