using Game.Puzzle.Board;
using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;
using Game.Puzzle.Targets;

namespace Game.Stage.Skills;

// What a skill aims at.
public abstract partial class SkillAction
{
    private static readonly int[] COLOR_BLOCKS = [(int)BlockType.Normal];

    /// <summary>How many targets the row asks for.</summary>
    protected int TargetCount => mSkill.ValueOf(mSkill.Table.targetCount);

    /// <summary>What luck adds to this use.</summary>
    protected int GetEfxValue() =>
        mSkill.Table.efx == SkillEfxType.Efx_Sup && mSkill.IsEffectSkill() ? mSkill.ValueOf(mSkill.Table.efxValue) : 0;

    protected static List<Vector2> GetPosData() => [.. SkillManager.Instance.GetSkillInputData().Select(pick => pick.mTouchPos)];

    protected static List<Vector2> GetPosData(List<Tile> objects) =>
        [.. objects.Where(tile => tile.Exists && !tile.IsPartition()).Select(tile => tile.Node.WorldPosition)];

    protected List<int> GetRandomTileIndex() => GetCurrentPuzzleBoard() is { } board
        ? Cells(Draw(GetRandomCandidates(isAvailableColorCheck: false).FindAll(tile => Booster.FindHit(board, tile) != null), TargetCount))
        : [];

    /// <summary>Blocks of the colour of which there are most, or fewest.</summary>
    protected List<int> GetMinMaxTileIndex(bool isMax) => Cells(Draw(GetMinMaxCandidates(isMax, isAvailableColorCheck: false), TargetCount));

    protected List<Tile> GetRandomCandidates(bool isAvailableColorCheck) => mSkill.Table.targetSubType switch
    {
        SkillTargetSubType.BlockSubType =>
            GetCurrentPuzzleBoard()?.CollectTopLayerTilesBySubTypes(mSkill.TargetIds, isAvailableColorCheck) ?? [],
        SkillTargetSubType.BlockMainType =>
            GetCurrentPuzzleBoard()?.CollectTopLayerTilesByTypes(mSkill.TargetIds, isAvailableColorCheck) ?? [],
        _ => [],
    };

    protected static List<Tile> GetMinMaxCandidates(bool isMax, bool isAvailableColorCheck) =>
        GetCurrentPuzzleBoard()?.CollectTopLayerTilesByTypesMinMax(COLOR_BLOCKS, isMax, isAvailableColorCheck) ?? [];

    /// <summary>Draws so many of them, each once.</summary>
    protected static List<Tile> Draw(List<Tile> candidates, int count)
    {
        List<Tile> drawn = [];
        while (candidates.Count > 0 && drawn.Count < count)
            drawn.Add(App.Current.Rng.Take(candidates));
        return drawn;
    }

    /// <summary>What helps the goals most.</summary>
    protected static List<int> GetMissionBlock(int explodeCount) =>
        GetCurrentPuzzleBoard() is { } board ? Cells(new MissionBlockGuide().FoundTargetBlock(board, explodeCount)) : [];

    protected static List<int> Cells(IEnumerable<Tile> tiles) => [.. tiles.Select(tile => tile.GetCoord())];

    /// <summary>
    /// The cells and blocks of a row that hits single pieces. Who follows another skill hits what that one was aimed at.
    /// </summary>
    protected SkillTargets FindTargets(int count)
    {
        SkillManager manager = SkillManager.Instance;
        List<int> cells = manager.GetInputTileIndex(), blocks = manager.GetInputBlockIndex();
        return mSkill.Table.targetMainType switch
        {
            SkillTargetType.InputId or SkillTargetType.InputLoc => new(cells, blocks, count),
            SkillTargetType.PastId => new([], blocks, blocks.Count),
            SkillTargetType.PastLoc => new(cells, [], cells.Count),
            SkillTargetType.RandomBlock when mSkill.Table.targetSubType == SkillTargetSubType.BaseId =>
                new([], [.. mSkill.TargetIds], count),
            SkillTargetType.RandomBlock => new(GetRandomTileIndex(), [], count),
            SkillTargetType.MinBlock => new(GetMinMaxTileIndex(isMax: false), [], count),
            SkillTargetType.MaxBlock => new(GetMinMaxTileIndex(isMax: true), [], count),
            _ => new([], [], count),
        };
    }

    /// <param name="Cells">Hit in any case.</param>
    /// <param name="Blocks">Hit at random, up to the count.</param>
    protected readonly record struct SkillTargets(List<int> Cells, List<int> Blocks, int Count);
}
