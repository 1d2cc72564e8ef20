namespace Game.Tools;

/// <summary>Plays stage after stage in the player's place, slowly enough to be watched.</summary>
public sealed class AutoPlayer : Component
{
    private const float THINKING = 0.25f;

    /// <summary>How long the end of a stage stays to be read.</summary>
    private const float READING = 2;

    private float rested;
    private float read;

    protected override void OnFrame()
    {
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        GoOn(stage);
        if (!stage.IsPlayersTurn)
        {
            rested = 0;
            return;
        }
        rested += App.Delta();
        var board = stage.CurrentPhaseBoard!;
        if (rested < THINKING || !board.CurrentSuggest.IsPossibleRandomMatch(needDetectPossible: false))
            return;
        rested = 0;
        stage.SuggestedMatch();
        board.SimulatorInput();
    }

    private void GoOn(PuzzleStageManager stage)
    {
        // Who watches may well do something else beside it.
        if (stage.CurrentStageState == StageState.Paused)
            App.First<UIStagePausePopup>()?.OnClickContinueEvent();
        if (!stage.HasResult || App.First<UIWindowDialogCommon>() is not { } question)
        {
            read = 0;
            return;
        }
        read += App.Delta(Clock.Ui);
        if (read < READING)
            return;
        read = 0;
        question.OnConfirmClick();
    }
}
