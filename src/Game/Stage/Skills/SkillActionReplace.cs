using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;

namespace Game.Stage.Skills;

/// <summary>Turns pieces into others.</summary>
public sealed class SkillActionReplace : SkillAction
{
    private ReplaceData mTempReplaceData;

    protected override void InitOperationData()
    {
        SkillManager manager = SkillManager.Instance;
        int count = TargetCount + GetEfxValue();
        List<int> cells = manager.GetInputTileIndex(), blocks = manager.GetInputBlockIndex();
        mTempReplaceData = mSkill.Table.targetMainType switch
        {
            SkillTargetType.InputId or SkillTargetType.InputLoc => Replace(GetReplaceType(blocks), count, cells, blocks),
            SkillTargetType.PastId => Replace(GetReplaceType(blocks), count, [], blocks),
            SkillTargetType.PastLoc => Replace(GetTileBlockType(cells), cells.Count + GetEfxValue(), cells, []),
            SkillTargetType.RandomBlock when mSkill.Table.targetSubType == SkillTargetSubType.BaseId =>
                Replace(GetReplaceType([.. mSkill.TargetIds]), count, [], [.. mSkill.TargetIds]),
            SkillTargetType.RandomBlock => Replace(Draw(GetRandomCandidates(isAvailableColorCheck: true), count)),
            SkillTargetType.MinBlock => Replace(Draw(GetMinMaxCandidates(isMax: false, isAvailableColorCheck: true), count)),
            SkillTargetType.MaxBlock => Replace(Draw(GetMinMaxCandidates(isMax: true, isAvailableColorCheck: true), count)),
            _ => Replace([]),
        };
    }

    protected override void OnOperationCallback()
    {
        if (GetCurrentPuzzleBoard() is not { } board)
        {
            EndUse();
            return;
        }
        ReplaceBooster booster = new();
        booster.SetResolveData(board, mTempReplaceData, GetDamageEffectIndex());
        TargetingDisplay(booster.mReplaceTileObjects, () =>
        {
            PlayDamageEffectSounde();
            booster.Resolve(board, EndUse);
        });
    }

    private ReplaceData Replace(List<BlockType> types, int count, List<int> cells, List<int> blocks) =>
        new(types, count, cells, blocks, [.. mSkill.Table.actionId ?? []]);

    private ReplaceData Replace(List<Tile> tiles) =>
        Replace([.. tiles.Select(tile => tile.GetBlockType()).Distinct()], tiles.Count, Cells(tiles), []);

    private static List<BlockType> GetReplaceType(List<int> blocks) =>
    [
        .. blocks.Select(block => GameTableManager.Instance.GetBlockData(block)?.type ?? BlockType.Empty)
            .Where(type => type is not (BlockType.Empty or BlockType.Hole)).Distinct(),
    ];

    private static List<BlockType> GetTileBlockType(List<int> cells) => GetCurrentPuzzleBoard() is { } board
        ? [.. cells.Select(cell => board.GetCenterAvailableTile(cell % board.CurrentLevel.width, cell / board.CurrentLevel.width))
            .OfType<Tile>().Select(tile => tile.GetBlockType()).Distinct()]
        : [];
}
