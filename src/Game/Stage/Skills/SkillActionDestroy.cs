using Game.Puzzle.Boosters;

namespace Game.Stage.Skills;

/// <summary>Hits single pieces.</summary>
public sealed class SkillActionDestroy : SkillAction
{
    private SkillTargets targets;
    private List<BlockColor> mBlockColor = [];

    protected override void InitOperationData()
    {
        int explodeCount = TargetCount + GetEfxValue();
        targets = FindTargets(explodeCount);
        mBlockColor = [];
        if (mSkill.Table.targetMainType == SkillTargetType.MissionBlock)
            targets = targets with { Cells = GetMissionBlock(explodeCount) };
        else if (mSkill.Table.targetMainType == SkillTargetType.InputColor)
        {
            targets = targets with { Cells = SkillManager.Instance.GetInputTileIndex() };
            mBlockColor = SkillManager.Instance.GetInputColors();
        }
    }

    protected override void OnOperationCallback()
    {
        if (GetCurrentPuzzleBoard() is not { } board)
        {
            EndUse();
            return;
        }
        DartBooster booster = new();
        booster.SetResolveData(board, targets.Cells, targets.Blocks, mBlockColor, targets.Count, GetDamageEffectIndex());
        TargetingDisplay(booster.mExplosionTiles, () =>
        {
            PlayDamageEffectSounde();
            booster.Resolve(board, mSkill.Table.GetActionValue(mSkill.mLevel), EndUse);
        });
    }
}
