namespace Game.Stage;

// A stage stands still for its own reasons and for windows. It goes on when none of them is left.
public sealed partial class PuzzleStageManager
{
    /// <summary>The board had no move while the stage stood still; it is reshuffled when play goes on.</summary>
    private bool isRegenWaiting;
    private bool isAwarding;

    private bool IsBusy => StagePause.Instance.Any || isRegening || isAwarding || mCheckGameRoutine is { Running: true };

    public void OnPauseButtonPressed()
    {
        if (CurrentStageState == StageState.Started)
            UIManager.Instance.OpenModalWindow<UIStagePausePopup>();
    }

    public void OnChangeStageState(StageState state) => CurrentStageState = state;

    private void OnWindowPauseChanged()
    {
        if (!StagePause.Instance.Any)
            GoOn();
        else if (CurrentStageState == StageState.Started)
            CurrentStageState = StageState.Paused;
    }

    /// <summary>Lets the player play, at once or as soon as the last window that stops the stage has gone.</summary>
    private void Begin()
    {
        CurrentStageState = StageState.Paused;
        GoOn();
    }

    private void GoOn()
    {
        if (CurrentStageState != StageState.Paused || IsBusy)
            return;
        CurrentStageState = StageState.Started;
        if (isRegenWaiting)
            StartRegenLevel();
        else if (App.IsLeft)
            // A tour may begin at once; it waits for him by itself.
            App.Post(() => UIWindowStageScreen.Instance?.OnLeft());
    }
}
