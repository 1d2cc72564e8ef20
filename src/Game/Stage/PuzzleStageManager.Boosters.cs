using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;

namespace Game.Stage;

// Boosters and skills take the board over for a moment.
public sealed partial class PuzzleStageManager
{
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
                StopCountdown();
                CurrentlyHandleInput = false;
                CurrentPhaseBoard?.OnBoosterActionMode(true);
                break;
            case BoosterModeType.ActionExit:
                StartCountdown();
                CurrentlyHandleInput = true;
                CurrentPhaseBoard?.OnBoosterActionMode(false);
                break;
        }
    }

    public bool IsSkillActionAble() =>
        CurrentLimit >= 1 && !IsGoalsComplete() && CurrentPhaseBoard?.CurrentlyHandleInput() == true;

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
