using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;

namespace Game.Stage;

// Boosters and skills take the board over for a moment.
public sealed partial class PuzzleStageManager : ISkillStage
{
    /// <summary>Whether a skill or item acts. It is judged with all that follows from it, once, when it has ended.</summary>
    private bool isSkillActing;

    bool ISkillStage.IsWatched => true;

    /// <summary>Whether a booster or skill waits for its target.</summary>
    public bool BoosterMode { get; private set; }
    public SkillCastingInput? CurrentBoosterState { get; private set; }

    public void OnChangedBoostMode(BoosterModeType mode, SkillCastingInput? castingState = null)
    {
        switch (mode)
        {
            case BoosterModeType.InputMode:
                SetBooster(castingState, isOn: true);
                break;
            case BoosterModeType.InputExit when BoosterMode:
                SetBooster(null, isOn: false);
                break;
            case BoosterModeType.ActionMode:
                isSkillActing = true;
                StopCountdown();
                CurrentlyHandleInput = false;
                CurrentPhaseBoard?.OnBoosterActionMode(true);
                break;
            case BoosterModeType.ActionExit when isSkillActing:
                isSkillActing = false;
                if (IsEndGame())
                    break;
                StartCountdown();
                CurrentlyHandleInput = true;
                CurrentPhaseBoard?.OnBoosterActionMode(false);
                break;
        }
    }

    /// <summary>Whether a skill or item may be used now: one at a time, and only when the player could move as well.</summary>
    public bool IsSkillActionAble() =>
        CurrentLimit >= 1 && !IsGoalsComplete() && IsPlayersTurn;

    void ISkillStage.OnSkillUsed()
    {
        if (LastStageType != StageModeType.Raid)
            Figures.UseSkill();
        if (SkillManager.GetCharacter() is { } helper && GainEvents.Name(helper.mIndex) is { } name)
            LogManager.Send("SkillUse", new Dictionary<string, LogData>
            {
                ["CharacterID"] = name,
                ["Level"] = $"{SkillManager.Instance.CurrentCharSkill?.mLevel}",
            });
    }

    /// <summary>Turns a colour block anywhere on the board into one of these.</summary>
    public void SetReplaceBooster(int[]? replaceBlock)
    {
        if (replaceBlock is not { Length: > 0 } || CurrentPhaseBoard is not { } board)
            return;
        List<Tile> blocks = board.CollectTopLayerTilesByColor([.. board.CurrentLevel.availableColors], isAvailableColorCheck: true);
        if (blocks.Count == 0)
            return;
        Tile block = blocks[App.Rng.Int(blocks.Count)];
        ReplaceBooster booster = new();
        booster.SetResolveData(board, new ReplaceData([block.GetBlockType()], 1, [block.GetCoord()], [], [.. replaceBlock]), 0);
        booster.Resolve(board, callback: null);
    }

    /// <summary>Brings what the booster event gives, and begins after it. False when it gives nothing.</summary>
    private bool BoosterEventShow()
    {
        int step = CrashPuzzleDataManager.Instance.IsCrashContinueStatus()
            ? 0
            : UserManager.Instance.GetEventStep(LimitedEvent.BOOSTER);
        if (step > 0)
            UIStageEventBoosterPopup.OpenPopup(step, StageStart);
        return step > 0;
    }

    private void SetBooster(SkillCastingInput? castingState, bool isOn)
    {
        CurrentBoosterState = castingState;
        BoosterMode = isOn;
        CurrentPhaseBoard?.OnBoosterInputMode(isOn, castingState);
    }
}
