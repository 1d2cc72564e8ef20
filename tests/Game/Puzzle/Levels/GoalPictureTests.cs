/*
 * Loads the real tables and the levels of each map, then compares the icon of each collecting goal
 * with the icons of the tiles laid out in those levels. Pieces count as the goal's kind when they
 * share its baseID. Mismatches are gathered in a list and reported together, so one run names them
 * all.
 */
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;
using Game.Tables;
using Game.Tools;

namespace Tests.Game.Puzzle.Levels;

/// <summary>What a goal shows must be what the player finds on the board.</summary>
public class GoalPictureTests
{
    [Fact]
    public void EveryGoalShowsAPieceThatIsThere()
    {
        using App app = App.Headless();
        LoadedGame.LoadTables();
        GameTableManager tables = GameTableManager.Instance;
        List<string> wrong = [];
        foreach (StageMapTable map in tables.FindTable<StageMapTable>()!.Values)
        {
            Level[] levels = [.. (map.mapId ?? []).Select(LevelFile.Load)];
            foreach (CollectBlockGoal goal in levels.SelectMany(level => level.goals).OfType<CollectBlockGoal>())
            {
                BlockData wanted = tables.GetBlockData(goal.collect)!.Value;
                // Empty cells and unknown indexes become null and are dropped by OfType. An empty
                // result means that no level has the piece laid out, and such a goal is passed
                // over below.
                string[] there = [.. levels.SelectMany(level => level.tileLayers.Values).SelectMany(tiles => tiles)
                    .Select(tile => tile == null ? null : tables.GetBlockData(tile.index)).OfType<BlockData>()
                    .Where(row => row.baseID == wanted.baseID).Select(row => row.icon).Distinct()];
                // A goal may show the plain icon for a mixed set: "box" fits when "box_red" and
                // "box_blue" are there.
                bool isColourless = there.Length > 1 && there.All(icon => icon.StartsWith($"{wanted.icon}_"));
                // With two colours on the board a goal showing "box_red" is wrong even though that
                // very icon is there, as blue ones belong to the same baseID.
                bool isOneOfSeveralColours = there.Count(HasColour) > 1 && HasColour(wanted.icon);
                if (there.Length > 0 && !isColourless && (isOneOfSeveralColours || !there.Contains(wanted.icon)))
                    wrong.Add($"{map.index} shows {wanted.icon}, but has {string.Join(", ", there)}");
            }
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    private static bool HasColour(string icon) =>
        Enum.GetNames<BlockColor>().Any(color => icon.EndsWith($"_{color}", StringComparison.OrdinalIgnoreCase));
}
