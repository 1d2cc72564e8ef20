namespace Game.Puzzle.Board;

// The course of a stage, as the host tells it.
public sealed partial class PuzzleBoard
{
    /// <summary>The board was stored, maybe while its pieces fell, and hasn't come to rest since.</summary>
    private bool isRestored;

    public void OnStartGame()
    {
        if (isRestored)
        {
            isRestored = false;
            StartApplyGravityWaitAsync();
        }
        else if (!HandleDetectMatches())
            CurrentSuggest.OnStartGame();
    }

    /// <param name="isEndStage">False while the player may still buy more moves.</param>
    public void OnEndGame(bool isEndStage)
    {
        OnStopRegenLevel();
        if (isEndStage)
            DisableCollectEvent();
        CurrentSuggest?.OnEndGame();
        MatchingSequenceKill();
        CurrentPuzzleGrid?.OnEndGame();
    }

    public void OnContinueGame()
    {
        CurrentSuggest.OnContinueGame();
        CurrentPuzzleStage?.CheckEndGame();
    }

    public void OnStartPhase(int phaseNum)
    {
        GetEvent<BoardPhaseStarted>()?.Invoke(phaseNum);
        if (phaseNum > 1)
            HandleDetectMatches();
        CurrentSuggest.OnStartPhase(phaseNum);
        CurrentPuzzleScroller?.SyncPositionFxPools(this);
    }

    public void OnEndPhase()
    {
        GetEvent<BoardPhaseEnd>()?.Invoke();
        RemoveAllListeners();
        OnStopRegenLevel();
        CurrentSuggest?.OnEndPhase();
        CurrentPuzzleGrid?.OnEndPhase();
        MatchingSequenceKill();
        StopAll();
        DrawDarkScreen(false);
    }

    public void OnStopRegenLevel()
    {
        levelRegenCoroutine?.Stop();
        levelRegenCoroutine = null;
    }
}
