namespace Game.Stage.Skills;

/// <summary>Gives moves, or seconds where a clock runs.</summary>
public sealed class SkillActionAddTurn : SkillAction
{
    private int mAddTurnCount;

    protected override void InitOperationData()
    {
        mAddTurnCount = mSkill.ValueOf(mSkill.Table.GetActionValue(mSkill.mLevel));
        if (Stage.CurrentStage is { limitType: LimitType.Time })
            mAddTurnCount *= GameTableManager.Instance.SystemConf?.exchangeTime ?? 1;
        mAddTurnCount += GetEfxValue();
    }

    protected override void OnDirectingSuccess(UISkillDirectingWindow directingWindow) =>
        directingWindow.EffectLabelChange($"+{mAddTurnCount}");

    protected override void OnOperationCallback() => Stage.SkillAddTurn(mAddTurnCount, EndUse);
}
