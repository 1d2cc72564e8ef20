using Game.Puzzle.Boosters;

namespace Game.Stage.Skills;

/// <summary>Lets pieces take more hits.</summary>
public sealed class SkillActionShield : SkillAction
{
    private SkillTargets targets;

    /// <summary>How many hits more.</summary>
    private int mLife;

    protected override void InitOperationData()
    {
        targets = FindTargets(TargetCount);
        mLife = mSkill.ValueOf(mSkill.Table.GetActionValue(mSkill.mLevel)) + GetEfxValue();
    }

    protected override void OnOperationCallback()
    {
        if (GetCurrentPuzzleBoard() is not { } board)
        {
            EndUse();
            return;
        }
        ShieldBooster booster = new();
        booster.SetResolveData(board, targets.Cells, targets.Blocks, targets.Count);
        TargetingDisplay(booster.mShieldObjects, () =>
        {
            PlayDamageEffectSounde();
            booster.Resolve(mLife, GetDamageEffectIndex(), EndUse);
        });
    }
}
