namespace Game.Stage.Skills;

/// <summary>A skill that is about to act. From here on it is used up.</summary>
public abstract class SkillCasting : FsmState
{
    private const int HAMMER = (int)GoodsType.ItemToyHammer;

    /// <summary>Stops the stage while the server is asked.</summary>
    private IDisposable? asking;

    protected Skill mSkill { get; private set; } = null!;
    protected static SkillManager Skills => SkillManager.Instance;
    protected static ISkillStage Stage => SkillManager.Instance.Stage;

    public static SkillCasting CreateClass(Skill skill)
    {
        SkillCasting state = skill.Table.targetMainType switch
        {
            SkillTargetType.InputId => new SkillCastingInputBlockIndex(),
            SkillTargetType.InputLoc => new SkillCastingInputPosition(),
            SkillTargetType.InputColor => new SkillCastingInputColor(),
            _ => new SkillCastingNone(),
        };
        state.Init(skill);
        return state;
    }

    public virtual void Init(Skill skill) => mSkill = skill;

    public override bool OnExit()
    {
        EndAsking();
        return base.OnExit();
    }

    /// <summary>Commits the use.</summary>
    public virtual void ChangeSkillActionState()
    {
        if (Skills.IsMainSkill(mSkill))
        {
            mSkill.Charge!.Use();
            Stage.OnSkillUsed();
        }
        mSkill.DrawEffect();
        SkillUse();
    }

    /// <summary>A helper's skill acts at once; an item has to be paid for first.</summary>
    public virtual void SkillUse()
    {
        if (Skills.IsMainSkill(mSkill) || mSkill.Table.type == SkillType.Efx)
        {
            OnSkillUse();
        }
        else if (Skills.IsHammerPaid)
        {
            Skills.UsePaidHammer();
            OnSkillUse();
        }
        else
        {
            RequestSkillItemUse();
        }
    }

    /// <summary>The item isn't there, or can't be used now.</summary>
    protected virtual void OnRefused() => mSkill.ChangeState(SkillState.CoolTime);

    private void OnSkillUse()
    {
        if (this is SkillCastingInput)
            Stage.OnChangedBoostMode(BoosterModeType.InputExit);
        // The stage may have ended while the server was asked. And nothing may act for the row.
        if (Stage.IsEndGame() || !mSkill.CanAct)
        {
            mSkill.EfxEffectCheck();
            return;
        }
        Stage.OnChangedBoostMode(BoosterModeType.ActionMode);
        mSkill.ChangeState(SkillState.Action);
    }

    private void RequestSkillItemUse()
    {
        // Whoever strikes in the last second has struck in time, however long the answer takes.
        asking = StagePause.Instance.Hold();
        WebManager.Instance.RequestSkillItemUse(HAMMER, PuzzleStageManager.Instance.LastSelectedStage, reply =>
        {
            // A stage that was left meanwhile has no use for it.
            if (!IsEnter)
                return;
            EndAsking();
            if (!reply.success)
            {
                OnRefused();
                return;
            }
            CrashPuzzleDataManager.Instance.KeepPaidHammer();
            OnSkillUse();
        });
    }

    private void EndAsking()
    {
        asking?.Dispose();
        asking = null;
    }
}

/// <summary>Needs no target to be chosen.</summary>
public sealed class SkillCastingNone : SkillCasting
{
    public override bool OnEnter()
    {
        if (!base.OnEnter())
            return false;
        ChangeSkillActionState();
        return true;
    }
}
