using System.Text.Json.Serialization;
using Game.Puzzle.Board;

namespace Game.Simulation;

// What the board reports and asks.
public sealed partial class PuzzleSimulateTask : IPuzzleStage
{
    [JsonIgnore] public IPuzzleScreen CurrentScreen => simulateScreen;

    public bool IsEndGame() => CurrentStageState == StageState.Finished;

    public bool IsGoalsComplete() =>
        CurrentPhaseBoard is { } board && CurrentScore.CheckCollectGoalsComplete(board.CurrentLevel);

    public void LoseGame(float delay)
    {
        if (IsEndGame())
            return;
        EndGame(isEndStage: true);
        OnGameResult(LOST);
    }

    public void CheckEndGame()
    {
        StopCheckEndGame();
        if (CurrentStageState is not (StageState.Finished or StageState.PhaseTransStarted) && CurrentPhaseBoard is { } board)
            endCheck = Simulator.Run(CheckEndGameRoutine(board));
    }

    public void StopCheckEndGame()
    {
        endCheck?.Stop();
        endCheck = null;
    }

    public void SetLimit(int limit)
    {
        limit = Math.Max(0, limit);
        if (CurrentPhaseBoard is { } board && !board.CurrentlyAwarding())
            CurrentPerformMove += Math.Max(0, CurrentLimit - limit);
        CurrentLimit = limit;
    }

    public void UpdateScore(int score)
    {
        CurrentScore.score += score;
        simulateScreen.SetScore(CurrentScore.score);
    }

    public void StartRegenLevel()
    {
        if (CurrentStageState != StageState.Started || CurrentPhaseBoard is not { } board || board.IsLevelRegening()
            || !board.IsNeedRegenLevel())
            return;
        CurrentStageState = StageState.Paused;
        if (ContinueRegenCount >= Config.mRegenLimitCount)
        {
            board.LoseStage(0);
            return;
        }
        CurrentRegenCount++;
        ContinueRegenCount++;
        board.OnStartRegenLevel(EndRegenLevel, isBooster: false, operationEffect: 0);
    }

    public void SuggestedMatch() => ContinueRegenCount = 0;

    public int UpdateBonusScore(int turnCount)
    {
        int score = PuzzleCoreExtensions.CalcStageClearBonusScore(GameTableManager.Instance.SystemConf, turnCount);
        UpdateScore(score);
        return score;
    }

    public void ShowCompliment()
    {
        GameTableManager tables = GameTableManager.Instance;
        ComplimentType type = tables.GetComplimentTypeByCount(CurrentScore.consecutiveMaxCombo);
        if (type != ComplimentType.None)
            UpdateScore(tables.GetComplimentTypeByScore(type));
    }

    public void UpdateCompliment(int consecutiveCount) => CurrentScore.consecutiveMaxCombo = consecutiveCount;
    public void OpenResultPopup(short result, Action? callback) => OnGameResult(result);

    private void EndRegenLevel()
    {
        CurrentPhaseBoard?.OnEndRegenLevel();
        if (CurrentStageState == StageState.Paused)
            CurrentStageState = StageState.Started;
    }

    /// <summary>
    /// Judges the play when the board has settled: pieces may still act after a move. Nothing counts the seconds
    /// of a stage that is limited by time, so there a number of moves ends what would never end.
    /// </summary>
    private IEnumerator<Wait> CheckEndGameRoutine(PuzzleBoard board)
    {
        yield return Wait.For(Simulator.Run(PuzzleYieldInstruction.WaitWhileTileMoving(board)));
        yield return Wait.For(Simulator.Run(PuzzleYieldInstruction.WaitWhileRegenSync(board)));
        yield return Wait.For(Simulator.Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(board, null)));
        endCheck = null;
        if (IsGoalsComplete())
            EndPhase();
        else if (CurrentLimit < 1 || (CurrentStage.limitType == LimitType.Time && MoveCount >= Config.mDefaultLimitCount))
            Lose();
    }

    private void EndPhase()
    {
        if (CurrentScroller!.IsLastPhase())
        {
            EndGame(isEndStage: true);
            if (CurrentStage.limitType == LimitType.Moves && AwardSpecialBlocks && CurrentLimit >= 1)
                OnStageAwarding();
            else
                OnGameResult(WON);
        }
        else if (CurrentLimit >= 1)
        {
            NextPhase();
        }
        else
        {
            Lose();
        }
    }

    private void Lose()
    {
        EndGame(isEndStage: false);
        OnGameResult(LOST);
    }
}
