using Game.Puzzle.Goals;

namespace Game.Stage.Skills;

/// <summary>A skill that is being charged, or waits to be used. Only the helper's own tells how far it is.</summary>
public abstract class SkillCoolTime : FsmState
{
    private const float HALF = 0.5f;

    protected Skill mSkill { get; private set; } = null!;

    public SkillCharge Charge { get; private set; } = null!;
    public int mMax => Charge.Needed;
    public int mCurrent => Charge.Collected;

    public static SkillCoolTime CreateClass(Skill skill)
    {
        SkillCoolTime state = skill.Table.IsCoolTimeSkill() ? new SkillCoolTimeCollect() : new SkillCoolTimeCollectNone();
        state.Init(skill);
        return state;
    }

    public void Init(Skill skill)
    {
        mSkill = skill;
        Charge = new SkillCharge(skill.ValueOf(skill.Table.chargingCount), skill.Table.chargingId ?? []);
        Charge.Adding.Add(charge => Tell<EventSkillCharge>(new BoolEventData(charge != 1)));
        Charge.Added.Add(() =>
        {
            if (mSkill.Table.type != SkillType.Efx)
                TellPercent<EventSkillProgress>();
        });
    }

    public override bool OnEnter()
    {
        TellPercent<EventSkillProgressRefresh>();
        return base.OnEnter();
    }

    /// <summary>A block was destroyed.</summary>
    public abstract void OnUpdateCondition(int blockIndex);

    public void ConditionIncrease(int charge) => Charge.Add(charge);
    public void ConditionMax() => ConditionIncrease(mMax);
    public void ConditionHalf() => ConditionIncrease((int)(mMax * HALF));
    public void ConditionMaxValue() => Charge.Restore(mMax);
    public void ConditionInitializeValue() => Charge.Restore(0);
    public bool IsUseSkillAble() => mSkill.Table.type != SkillType.Passive && Charge.IsReady;
    public int GetSkillCurrentCooltime() => mCurrent;
    public int GetSkillPersent() => Charge.Percent;

    public void SetSkillCurrentCooltime(int charge)
    {
        Charge.Restore(charge);
        TellPercent<EventSkillProgressRefresh>();
    }

    private void TellPercent<T>() where T : UIEventObjectBase => Tell<T>(new IntEventData(GetSkillPersent()));

    private void Tell<T>(IEvent payload) where T : UIEventObjectBase
    {
        if (SkillManager.Instance.IsMainSkill(mSkill))
            UIEvent.Invoke<T>(payload);
    }
}

/// <summary>Charged by the blocks that the skill's row names.</summary>
public sealed class SkillCoolTimeCollect : SkillCoolTime
{
    public override void OnUpdateCondition(int blockIndex) => Charge.Count(blockIndex);
}

/// <summary>Charged by nothing on the board. One that only follows others goes off at once.</summary>
public sealed class SkillCoolTimeCollectNone : SkillCoolTime
{
    public override bool OnEnter()
    {
        if (mSkill.Table.type == SkillType.Efx)
            mSkill.ChangeState(SkillState.Casting);
        return false;
    }

    public override void OnUpdateCondition(int blockIndex) { }
}
