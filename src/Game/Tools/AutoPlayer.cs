using Game.Puzzle.Board;

namespace Game.Tools;

/// <summary>Plays the running stage in the player's place, slowly enough to be watched.</summary>
public sealed class AutoPlayer : Component
{
    private const float THINKING = 0.25f;

    private float rested;

    protected override void OnFrame()
    {
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        if (stage.CurrentStageState != StageState.Started || stage.CurrentPhaseBoard is not { } board || !board.CurrentlyHandleInput())
        {
            rested = 0;
            return;
        }
        rested += App.Delta();
        if (rested < THINKING || !board.CurrentSuggest.IsPossibleRandomMatch(needDetectPossible: false))
            return;
        rested = 0;
        stage.SuggestedMatch();
        board.SimulatorInput();
    }
}
