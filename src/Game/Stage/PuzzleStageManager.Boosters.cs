using Game.Puzzle.Board;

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

    private void SetBooster(SkillCastingInput? castingState, bool isOn)
    {
        CurrentBoosterState = castingState;
        BoosterMode = isOn;
        CurrentPhaseBoard?.OnBoosterInputMode(isOn, castingState);
    }
}
