namespace Shared.Tables;

// Pieces, what matches make of them, and how far blasts reach.
public partial class GameTables
{
    /// <summary>The plain piece of each colour.</summary>
    public readonly Dictionary<BlockColor, int> mBlockColors = [];
    public readonly Dictionary<BlockMatchType, List<BlockMatchData>> mBlockMatchs = [];

    /// <summary>The pieces that each match rule can make.</summary>
    public readonly Dictionary<int, List<BlockData>> mBlockRecipes = [];

    /// <summary>Obstacles by the colour that breaks them, then by their base id.</summary>
    public readonly Dictionary<BlockColor, Dictionary<int, int>> mBlockObstacleNearColors = [];

    private readonly Dictionary<(int, int), BlockMixhintData> mixhints = [];

    private static readonly Vector4 OneCell = new(0, 1, 0, 1);

    /// <summary>Sorts pieces and match rules for the board. Tests call it after they have set their own rows.</summary>
    public void WrapPuzzleTable()
    {
        mBlockColors.Clear();
        mBlockMatchs.Clear();
        mBlockRecipes.Clear();
        mBlockObstacleNearColors.Clear();
        mixhints.Clear();
        foreach (BlockMixhintData row in Rows<BlockMixhintData>())
            mixhints.TryAdd((row.mixA, row.mixB), row);
        foreach (BlockMatchData rule in Rows<BlockMatchData>())
            ListOf(mBlockMatchs, rule.type).Add(rule);
        foreach (BlockData row in Rows<BlockData>())
        {
            if (row.type == BlockType.Normal)
            {
                mBlockColors.TryAdd(row.color, row.index);
                continue;
            }
            if (row.matching >= 1 && row.recipe is { Length: > 0 })
                ListOf(mBlockRecipes, row.matching).Add(row);
            if (row.type == BlockType.Obstacle && row.nearExplodeMatch != BlockColor.None)
            {
                if (!mBlockObstacleNearColors.TryGetValue(row.nearExplodeMatch, out var blocks))
                    mBlockObstacleNearColors[row.nearExplodeMatch] = blocks = [];
                blocks[row.baseID] = row.index;
            }
        }
    }

    public BlockData? GetBlockData(int index) => FindNullableData<BlockData>(index);

    public BlockData? GetBlockDataByColor(BlockColor color) =>
        mBlockColors.TryGetValue(color, out int block) ? GetBlockData(block) : null;

    /// <summary>The piece that changes its colour.</summary>
    public BlockData? GetColorChanageBlockData() => GetBlockDataByColor(BlockColor.None);

    public int? GetBlockIndexByColor(BlockColor color) => mBlockColors.TryGetValue(color, out int block) ? block : null;

    public List<int> GetBlockIndexByType(BlockType blockType)
    {
        List<int> blocks = [];
        foreach (BlockData row in Rows<BlockData>())
        {
            if (row.type == blockType)
                blocks.Add(row.index);
        }
        return blocks;
    }

    public BlockData? GetObstacleBlockDataByNearExplodeMatchColor(BlockColor color, int baseId) =>
        mBlockObstacleNearColors.TryGetValue(color, out var blocks) && blocks.TryGetValue(baseId, out int block)
            ? GetBlockData(block)
            : null;

    /// <summary>
    /// The rule that a shape follows with these counts in its horizontal and vertical line. A shape that has rules, but
    /// none that fits, gives an empty one.
    /// </summary>
    public BlockMatchData? GetMatchData(BlockMatchType matchType, int[]? matchCounts)
    {
        if (matchCounts is not { Length: >= 2 } || !mBlockMatchs.TryGetValue(matchType, out var rules))
            return null;
        var best = new BlockMatchData(-1);
        foreach (BlockMatchData rule in rules)
        {
            if (rule.priority >= best.priority && IsQualified(rule, matchCounts))
                best = rule;
        }
        return best;
    }

    public BlockMatchData? GetSwapMatchData() => GetBlockMatchDatas(BlockMatchType.Swap) is [var first, ..] ? first : null;

    /// <summary>The rules of a shape, in the order of the file.</summary>
    public List<BlockMatchData>? GetBlockMatchDatas(BlockMatchType matchType) => mBlockMatchs.GetValueOrDefault(matchType);

    /// <summary>The special piece that a match makes of its pieces, or none.</summary>
    public BlockData? GetMatchBlockData(int matchIndex, List<int> tileIndies)
    {
        if (!mBlockRecipes.TryGetValue(matchIndex, out var makers))
            return null;
        foreach (BlockData maker in makers)
        {
            if (maker.recipe is [< 1, ..] || (maker.recipe is { Length: > 0 } recipe && IsCookable(recipe, tileIndies)))
                return maker;
        }
        return null;
    }

    /// <summary>How much the hint likes the swap of a piece onto its neighbour. The order of the two counts.</summary>
    public BlockMixhintData? GetMixhintData(int mixA, int mixB) =>
        mixhints.TryGetValue((mixA, mixB), out BlockMixhintData row) ? row : null;

    /// <summary>Whether a blast reaches its own cell only.</summary>
    public bool IsSelfExplodeRange(int explodeRangeIndex)
    {
        if (FindNullableData<BlockExplodeRangeData>(explodeRangeIndex) is not { } range)
            return false;
        return (range.coordinate1 ?? [], range.coordinate2 ?? []) switch
        {
            ([var only], []) => only == OneCell,
            ([], [var only]) => only == Vector2.Zero,
            _ => false,
        };
    }

    private static bool IsQualified(in BlockMatchData rule, int[] counts)
    {
        if (rule.coordinate is not { Length: >= 2 } wanted)
            return false;
        bool horizontal = counts[0] >= wanted[0];
        bool vertical = counts[1] >= wanted[1];
        return rule.type switch
        {
            BlockMatchType.Swap => horizontal || vertical,
            BlockMatchType.Horizontal => horizontal,
            BlockMatchType.Vertical => vertical,
            BlockMatchType.TShape or BlockMatchType.LShape or BlockMatchType.Square => horizontal && vertical,
            _ => false,
        };
    }

    // Each matched piece serves one entry of the recipe.
    private static bool IsCookable(int[] recipe, List<int> matched)
    {
        foreach (int wanted in recipe)
        {
            if (recipe.Count(id => id == wanted) > matched.Count(id => id == wanted))
                return false;
        }
        return true;
    }
}
