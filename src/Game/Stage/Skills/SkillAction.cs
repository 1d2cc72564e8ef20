using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Stage.Skills;

/// <summary>
/// A skill that acts. It shows itself in up to three steps, each in a window of its own, and then a booster works on the
/// board. The board is closed from the first to the last of it.
/// </summary>
public abstract partial class SkillAction : FsmState
{
    private const float QUIET_MUSIC = 0.3f;

    /// <summary>How the skill shows itself, if at all.</summary>
    private SkillDirectingGroupTable? mDirectingGroupTable;

    /// <summary>The steps of its show, as they stand in its row.</summary>
    public enum SkillDirect
    {
        CAST = 0,
        ACTION = 1,
        TARGETING = 2,
    }

    protected Skill mSkill { get; private set; } = null!;
    protected static ISkillStage Stage => SkillManager.Instance.Stage;

    /// <summary>None for a row that nothing acts for.</summary>
    public static SkillAction? CreateClass(Skill skill)
    {
        SkillAction? action = Make(skill.Table.action);
        action?.Init(skill);
        return action;
    }

    /// <summary>Whether anything acts for skills of a kind.</summary>
    public static bool IsKnown(SkillActionType kind) => Make(kind) != null;

    public virtual void Init(Skill skill)
    {
        mSkill = skill;
        mDirectingGroupTable = GameTableManager.GetNullableData<SkillDirectingGroupTable>(skill.Table.index);
    }

    public override bool OnEnter()
    {
        base.OnEnter();
        GetCurrentPuzzleBoard()?.InitConsecutiveCascades();
        InitOperationData();
        CastingDisplay();
        SkillProgressReset();
        return true;
    }

    public override bool OnExit()
    {
        if (!base.OnExit())
            return false;
        SetMusicVolume(1);
        if (SkillManager.Instance.IsMainSkill(mSkill))
            CheckRaidBossDamage();
        Stage.OnChangedBoostMode(BoosterModeType.ActionExit);
        return true;
    }

    /// <summary>Whether the skill has something to show at a step.</summary>
    public bool DirectEffectAvaliable(SkillDirect directIndex) => Stage.IsWatched
        && mDirectingGroupTable?.directingGroup is { } steps && steps.IsInOfRange((int)directIndex) && steps[(int)directIndex] > 0;

    /// <summary>Chooses targets and amounts, before anything is seen.</summary>
    protected abstract void InitOperationData();

    /// <summary>Works on the board, once the skill has been seen.</summary>
    protected abstract void OnOperationCallback();

    /// <summary>The show at the chosen places is about to play.</summary>
    protected virtual void OnDirectingSuccess(UISkillDirectingWindow directingWindow) { }

    protected virtual void CastingDisplay()
    {
        SetMusicVolume(QUIET_MUSIC);
        // A skill that follows another may come before that one's window has gone; it needs no second one.
        if (!DirectEffectAvaliable(SkillDirect.CAST)
            || UIManager.Instance.FindUIWindow<UISkillCastingWindow>(active: true, window => !window.mIsClose) != null
            || UIManager.Instance.OpenModalWindow<UISkillCastingWindow>() is not { } window)
        {
            ActionDisplay();
            return;
        }
        window.SetNextShowCallBack(IfStillActing(ActionDisplay));
        window.CreateCastingSkill(mSkill.Table, Step(SkillDirect.CAST));
        window.Play();
    }

    protected virtual void ActionDisplay()
    {
        if (!DirectEffectAvaliable(SkillDirect.ACTION) || UIManager.Instance.OpenModalWindow<UISkillDirectingWindow>() is not { } window)
        {
            OnOperationCallback();
            return;
        }
        window.SetSkillTabel(Step(SkillDirect.ACTION), GetPosData());
        window.SetNextShowCallBack(IfStillActing(OnOperationCallback));
        OnDirectingSuccess(window);
        window.Play();
    }

    /// <summary>Shows what will be hit, and goes on.</summary>
    protected virtual void TargetingDisplay(List<Tile> objectList, Action callback)
    {
        if (!DirectEffectAvaliable(SkillDirect.TARGETING) || UIManager.Instance.OpenModalWindow<UISkillTargetingWindow>() is not { } window)
        {
            SetMusicVolume(1);
            callback();
            return;
        }
        window.SetSkillTabel(Step(SkillDirect.TARGETING), mDirectingGroupTable!.Value.targetingSound, GetPosData(objectList));
        window.SetNextShowCallBack(IfStillActing(callback));
        window.Play();
    }

    protected static PuzzleBoard? GetCurrentPuzzleBoard() => Stage.CurrentPhaseBoard;

    /// <summary>The effect on whatever is hit.</summary>
    protected int GetDamageEffectIndex() => mDirectingGroupTable?.operationEffect ?? 0;

    protected void PlayDamageEffectSounde()
    {
        if (Stage.IsWatched && mDirectingGroupTable is { operationSound: >= 1 and var sound })
            SoundManager.Instance.PlaySound(sound);
    }

    /// <summary>The work is done. A stage that was left or started anew meanwhile hears nothing of it.</summary>
    protected void EndUse() => IfStillActing(mSkill.EfxEffectCheck)();

    protected static void SetMusicVolume(float volume)
    {
        if (Stage.IsWatched)
            SoundManager.Instance.SetBGMVolume(volume);
    }

    private static SkillAction? Make(SkillActionType kind) => kind switch
    {
        SkillActionType.Destroy => new SkillActionDestroy(),
        SkillActionType.Bomb => new SkillActionBomb(),
        SkillActionType.Replace => new SkillActionReplace(),
        SkillActionType.Regen => new SkillActionRegen(),
        SkillActionType.AddTurn => new SkillActionAddTurn(),
        SkillActionType.Lock => new SkillActionShield(),
        _ => null,
    };

    private Action IfStillActing(Action next) => () =>
    {
        if (IsEnter)
            next();
    };

    private int Step(SkillDirect step) => mDirectingGroupTable!.Value.directingGroup![(int)step];

    private void SkillProgressReset()
    {
        if (SkillManager.Instance.IsMainSkill(mSkill))
            UIEvent.Invoke<EventSkillProgress>(new IntEventData(0));
    }

    private static void CheckRaidBossDamage()
    {
        if (Stage.CurrentStage is { Mode: StageModeType.Raid })
            GetCurrentPuzzleBoard()?.UseSkillDamageForRaid();
    }
}
