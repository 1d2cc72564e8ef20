using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Content.Stages;

/// <summary>Turns what a board asks for into its goals, and refuses what nobody could reach there.</summary>
internal sealed class GoalMaker(StageSheet sheet, StagePieces pieces, PhaseDrawing phase, PhaseSettings settings, Level level)
{
    private const string SCORE = "score";

    /// <summary>As many have room beside the moves.</summary>
    private const int MOST = 4;

    public List<Goal> Make()
    {
        string[] asked = [.. phase.Goals.Select(NameOf)];
        if (asked.GroupBy(name => name).FirstOrDefault(same => same.Count() > 1) is { Key: var twice })
            throw Wrong($"it asks for \"{twice}\" twice");
        if (phase.Stage.Phases.SelectMany(board => board.Goals).Select(NameOf).Where(name => name != SCORE).Distinct().Count() > MOST)
            throw Wrong($"the screen has room for {MOST} kinds of goals");
        return [.. phase.Goals.Zip(asked, MakeGoal)];
    }

    private static string NameOf(string goal) => goal[..Math.Max(goal.LastIndexOf(' '), 0)];

    private Goal MakeGoal(string goal, string name)
    {
        bool isAll = goal.EndsWith(" all", StringComparison.Ordinal);
        int amount = 0;
        if (!isAll && (!int.TryParse(goal[(name.Length + 1)..], out amount) || amount < 1))
            throw Wrong($"the goal \"{goal}\" needs a number behind it, or \"all\"");
        if (name == SCORE)
            return new ReachScoreGoal { score = amount };
        if (pieces.FindName(name) is not { } block)
            throw Wrong(StagePieces.UnknownName(name));
        if (isAll)
        {
            int there = pieces.On(level).Count(row => row.baseID == block.baseID);
            return there > 0 ? new DestroyAllProliferationGoal { collect = block.index, amount = there }
                : throw Wrong($"the goal \"{goal}\" has nothing to destroy");
        }
        if (!IsEndless(block) && Count(block) is var most && most < amount)
            throw Wrong($"the goal \"{goal}\" asks for more than the {most} there are");
        CollectBlockGoal made = block.type switch
        {
            BlockType.Normal => new CollectColorBlockGoal(),
            BlockType.Special => new CollectSpecialBlockGoal(),
            BlockType.Rainbow => new CollectRainbowBlockGoal(),
            _ => new CollectObstacleBlockGoal(),
        };
        made.collect = ShownVariant(block).index;
        made.amount = amount;
        return made;
    }

    /// <summary>
    /// Every variant counts, but the goal shows one that the stage has: where there are only red ones, a red one. The
    /// first block of a kind that has colours bears a picture without any, for several at once.
    /// </summary>
    private BlockData ShownVariant(BlockData block)
    {
        BlockData[] drawn =
        [
            .. phase.Stage.Phases.SelectMany(board => board.Layers)
                .SelectMany(layer => layer.Value.SelectMany(row => row.Cells).SelectMany(code => PhaseDrawing.Signs(layer.Key, code)))
                .Select(code => pieces.FindCode(code)?.Block).OfType<BlockData>()
                .Where(row => row.baseID == block.baseID)
                .GroupBy(row => row.icon).OrderByDescending(same => same.Count()).Select(same => same.First()),
        ];
        bool standsForAll = drawn.Length != 1 && drawn.All(row => row.icon.StartsWith($"{block.icon}_"));
        return standsForAll || drawn.Any(row => row.icon == block.icon) ? block : drawn[0];
    }

    /// <summary>Whether more of it come as long as the play lasts.</summary>
    private bool IsEndless(BlockData block) => level.availableColors.Contains(block.color)
        || settings.Climbs.Exists(climb => climb.Block == block.index)
        || pieces.On(level).Any(row => row.sub != BlockSubType.Generator && row.cloneBlockID > 0 && IsKind(row.cloneBlockID, block));

    /// <summary>How many of it there will ever be.</summary>
    private int Count(BlockData block) => Coming().Where(some => IsKind(some.Block, block)).Sum(some => some.Count);

    private IEnumerable<(int Block, int Count)> Coming()
    {
        foreach (BlockData row in pieces.On(level))
        {
            // A train counts once, with its engine.
            if (row.sub is not (BlockSubType.GeneralTrainTail or BlockSubType.ExpressTrainTail))
                yield return (row.index, 1);
        }
        foreach (int made in pieces.On(level).Where(row => row.sub == BlockSubType.Generator).Select(row => row.cloneBlockID).Distinct())
            yield return (made, settings.Butterflies);
        foreach (PhaseSettings.Arrival drop in settings.Drops)
            yield return (drop.Block, drop.Count);
        if (settings.Mix is not { } mix)
            yield break;
        yield return (mix.Block, mix.Count);
        foreach (int other in mix.Others)
            yield return (other, phase.Count(StageSheet.MIXED) - mix.Count);
    }

    private bool IsKind(int index, in BlockData block) => pieces.Blocks[index].baseID == block.baseID;

    private ContentException Wrong(string message) => sheet.Wrong(phase.Stage.Line, $"stage {phase.Stage.Number}: {message}");
}
