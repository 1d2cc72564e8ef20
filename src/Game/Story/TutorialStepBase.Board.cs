namespace Game.Story;

// Tours on the board.
public abstract partial class TutorialStepBase
{
    /// <summary>Stops the player's moves and his clock.</summary>
    protected static void BoardHandleInputBlock() => PuzzleStageManager.Instance.OnChangedBoostMode(BoosterModeType.ActionMode);

    protected static void BoardHandleInputRelease() => PuzzleStageManager.Instance.OnChangedBoostMode(BoosterModeType.ActionExit);
}
