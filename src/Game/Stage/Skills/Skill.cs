using Game.Puzzle.Goals;

namespace Game.Stage.Skills;

/// <summary>
/// A skill in a running stage: a helper's, that of the hammer, or one that may follow another. It collects its charge,
/// looks for targets and acts; whoever uses it again has to wait until it has done so.
/// </summary>
public sealed class Skill
{
    private const int PERCENT = 100;

    private readonly SkillWappingTable mWappingTable;
    private readonly bool mIsMainSkill;
    private SkillCoolTime? mCoolTimeState;
    private SkillCasting? mCastingState;
    private SkillAction? mActionState;
    private FsmState? mCurState;

    /// <summary>What follows this skill, with luck.</summary>
    private Skill? mEfxSkill;

    /// <summary>Whether luck was with this use.</summary>
    private bool mEffectSkillUse;

    /// <param name="isMainSkill">Whether the skill rests in its cool time, and the helper's begins anew when it ends.</param>
    public Skill(int skillIndex, int level, in SkillWappingTable row, bool isMainSkill)
    {
        mWappingTable = row;
        mLevel = level;
        mSkillIndex = skillIndex;
        mIsMainSkill = isMainSkill;
        if (Table.index == 0)
            return;
        mCoolTimeState = SkillCoolTime.CreateClass(this);
        mCastingState = SkillCasting.CreateClass(this);
        mActionState = SkillAction.CreateClass(this);
        if (Table.efx == SkillEfxType.Efx && GameTableManager.Instance.GetSkillWappingTable(Table.efxValue) is { } next)
            mEfxSkill = new Skill(Table.efxValue, level, next, isMainSkill: true);
    }

    public int mLevel { get; }
    public int mSkillIndex { get; }
    public SkillState mCurrentState { get; private set; }
    public SkillTable Table => mWappingTable.table;
    public SkillWappingTable WappingTable => mWappingTable;

    /// <summary>What the row aims at: kinds of blocks or single ones.</summary>
    public int[] TargetIds => mWappingTable.targetId ?? [];

    public SkillCharge? Charge => mCoolTimeState?.Charge;

    /// <summary>Whether anything acts for the row.</summary>
    public bool CanAct => mActionState != null;

    /// <summary>The value of one of the row's value rows at the skill's level.</summary>
    public int ValueOf(int valueRow) => GameTableManager.GetSkillValue(valueRow, mLevel);

    public void SkillStart()
    {
        mEffectSkillUse = false;
        InitializeValue();
        ChangeState(SkillState.CoolTime);
    }

    public void ReSkillStart()
    {
        mEffectSkillUse = false;
        if (mIsMainSkill)
            InitializeValue();
        ChangeState(SkillState.CoolTime);
    }

    public void InitializeValue() => mCoolTimeState?.ConditionInitializeValue();

    public void ChangeState(SkillState state)
    {
        if (state == mCurrentState)
            return;
        FsmState? left = mCurState;
        mCurState = null;
        left?.OnExit();
        // What isn't charged has nothing to wait for.
        mCurrentState = state == SkillState.CoolTime && !mIsMainSkill ? SkillState.None : state;
        mCurState = mCurrentState switch
        {
            SkillState.CoolTime => mCoolTimeState,
            SkillState.Casting => mCastingState,
            SkillState.Action => mActionState,
            _ => null,
        };
        mCurState?.OnEnter();
    }

    /// <summary>A block was destroyed, which may charge the skill or one that follows it.</summary>
    public void OnUpdateCondition(int blockIndex)
    {
        for (Skill? skill = this; skill != null; skill = skill.mEfxSkill)
        {
            if (skill.IsSkillCoolTimeState())
                skill.mCoolTimeState?.OnUpdateCondition(blockIndex);
        }
    }

    public bool IsSkillCoolTimeState() => mCurrentState == SkillState.CoolTime;
    public bool IsUseSkillAble() => IsSkillCoolTimeState() && mCoolTimeState?.IsUseSkillAble() == true;

    public void MaxCondition()
    {
        if (IsSkillCoolTimeState())
            mCoolTimeState?.ConditionMax();
    }

    public void HalfCondition()
    {
        if (IsSkillCoolTimeState())
            mCoolTimeState?.ConditionHalf();
    }

    public int GetCurrentSkillCooltime() => mCoolTimeState?.GetSkillCurrentCooltime() ?? 0;
    public void SetSkillCurrentCooltime(int charge) => mCoolTimeState?.SetSkillCurrentCooltime(charge);

    public void SetEffectSkillUse(bool isUse) => mEffectSkillUse = isUse;
    public bool IsEffectSkill() => mEffectSkillUse;

    /// <summary>Draws whether this use has its additional effect.</summary>
    public void DrawEffect()
    {
        if (Table.efx != SkillEfxType.None)
            mEffectSkillUse = App.Current.Rng.Int(PERCENT) < ValueOf(Table.efxRate);
    }

    /// <summary>The use has ended: what may follow it does, or the helper's skill collects anew.</summary>
    public void EfxEffectCheck()
    {
        ChangeState(SkillState.None);
        SkillManager manager = SkillManager.Instance;
        if (Table.efx == SkillEfxType.Efx && mEffectSkillUse && mEfxSkill != null && !manager.Stage.IsEndGame())
        {
            mEfxSkill.ReSkillStart();
            return;
        }
        manager.ClearInputData();
        if (mIsMainSkill)
            manager.GetMainSkillStart();
    }

    /// <summary>Ends the skill wherever it is. It can't be used again.</summary>
    public void Clear()
    {
        mEfxSkill?.Clear();
        FsmState? left = mCurState;
        mCurState = null;
        mCurrentState = SkillState.None;
        mCoolTimeState = null;
        mCastingState = null;
        mActionState = null;
        left?.OnExit();
    }
}
