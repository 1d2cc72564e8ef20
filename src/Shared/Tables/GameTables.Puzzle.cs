namespace Shared.Tables;

// Pieces, what matches make of them, and how far blasts reach.
public partial class GameTables
{
    /// <summary>The plain piece of each colour.</summary>
    public Dictionary<BlockColor, int> mBlockColors { get => field ??= FindPlainBlocks(); private set; }

    public Dictionary<BlockMatchType, List<BlockMatchData>> mBlockMatchs
    {
        get => field ??= Group(Rows<BlockMatchData>(), rule => rule.type);
        private set;
    }

    /// <summary>The pieces that each match rule can make.</summary>
    public Dictionary<int, List<BlockData>> mBlockRecipes { get => field ??= Group(Rows<BlockData>().Where(IsMade), row => row.matching); private set; }

    /// <summary>Obstacles by the colour that breaks them, then by their base id.</summary>
    public Dictionary<BlockColor, Dictionary<int, int>> mBlockObstacleNearColors { get => field ??= FindColoredObstacles(); private set; }

    private Dictionary<(int, int), BlockMixhintData> Mixhints { get => field ??= FindMixhints(); set; }

    private static readonly Vector4 OneCell = new(0, 1, 0, 1);

    /// <summary>To be called after pieces or match rules were changed.</summary>
    public void WrapPuzzleTable()
    {
        (mBlockColors, mBlockMatchs, mBlockRecipes) = (null!, null!, null!);
        (mBlockObstacleNearColors, Mixhints) = (null!, null!);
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
        Mixhints.TryGetValue((mixA, mixB), out BlockMixhintData row) ? row : null;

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

    private static bool IsMade(BlockData row) => row.type != BlockType.Normal && row.matching >= 1 && row.recipe is { Length: > 0 };

    private Dictionary<BlockColor, int> FindPlainBlocks()
    {
        Dictionary<BlockColor, int> plain = [];
        foreach (BlockData row in Rows<BlockData>())
        {
            if (row.type == BlockType.Normal)
                plain.TryAdd(row.color, row.index);
        }
        return plain;
    }

    private Dictionary<BlockColor, Dictionary<int, int>> FindColoredObstacles()
    {
        Dictionary<BlockColor, Dictionary<int, int>> obstacles = [];
        foreach (BlockData row in Rows<BlockData>())
        {
            if (row.type != BlockType.Obstacle || row.nearExplodeMatch == BlockColor.None)
                continue;
            if (!obstacles.TryGetValue(row.nearExplodeMatch, out var blocks))
                obstacles[row.nearExplodeMatch] = blocks = [];
            blocks[row.baseID] = row.index;
        }
        return obstacles;
    }

    private Dictionary<(int, int), BlockMixhintData> FindMixhints()
    {
        Dictionary<(int, int), BlockMixhintData> hints = [];
        foreach (BlockMixhintData row in Rows<BlockMixhintData>())
            hints.TryAdd((row.mixA, row.mixB), row);
        return hints;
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
