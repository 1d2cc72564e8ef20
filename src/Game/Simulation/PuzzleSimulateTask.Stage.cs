/*
 * Answers what the boards ask and report during a simulated play, and decides when that play ends.
 * Score, limit, reshuffles and rulings go to the Referee, while CurrentStageState, isSkillActing
 * and endCheck hold back the next move. CheckEndGame starts a routine that waits for the board to
 * settle, then asks for a ruling and ends the play, turns to the next board or lets it go on.
 * OnGameResult counts an ended play and schedules what follows.
 */
using System.Text.Json.Serialization;
using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Pieces;

namespace Game.Simulation;

// What the board reports and asks.
public sealed partial class PuzzleSimulateTask : IPuzzleStage, IStagePlayer, ISkillStage
{
    private bool isSkillActing;

    /// <summary>Moves or seconds that skills gave to the current play.</summary>
    [JsonIgnore] public int GivenLimit { get; private set; }

    [JsonIgnore] bool ISkillStage.IsWatched => false;

    int IStagePlayer.ConsecutiveDefeats => 0;

    [JsonIgnore] public IPuzzleScreen CurrentScreen => simulateScreen;

    public bool IsEndGame() => CurrentStageState == StageState.Finished;

    public bool IsGoalsComplete() => Referee.IsGoalsComplete;

    /// <summary>
    /// The delay is ignored: the loss is counted within this call.
    /// </summary>
    public void LoseGame(float delay)
    {
        if (IsEndGame())
            return;
        Referee.Lose();
        EndGame(isEndStage: true);
        OnGameResult(StageEndData.LOST);
    }

    /// <summary>
    /// A new call replaces a check still waiting. IsReady is false while one runs, so no move comes
    /// in between.
    /// </summary>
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

    /// <summary>
    /// Without a board, null != false is true, so the limit is set as if awarding.
    /// </summary>
    public void SetLimit(int limit) => Referee.SetLimit(limit, isAwarding: CurrentPhaseBoard?.CurrentlyAwarding() != false);

    public void UpdateScore(int score)
    {
        Referee.AddScore(score);
        simulateScreen.UpdateGoals(CurrentScore);
    }

    public void StartRegenLevel()
    {
        if (CurrentStageState != StageState.Started || CurrentPhaseBoard is not { } board || board.IsLevelRegening()
            || !board.IsNeedRegenLevel())
            return;
        // Paused keeps IsReady false, so no move is made until EndRegenLevel sets Started again.
        CurrentStageState = StageState.Paused;
        if (!Referee.AllowsReshuffle(Config.mRegenLimitCount))
        {
            board.LoseStage(0);
            return;
        }
        Referee.CountReshuffle();
        board.OnStartRegenLevel(EndRegenLevel, isBooster: false, operationEffect: 0);
    }

    public void SuggestedMatch() => Referee.OnMoveSeen();

    public int UpdateBonusScore(int turnCount) => Referee.AddBonus(turnCount);
    public void ShowCompliment() => Referee.Praise();

    public void UpdateCompliment(int consecutiveCount) => CurrentScore.consecutiveMaxCombo = consecutiveCount;
    public void OpenResultPopup(short result, Action? callback) => OnGameResult(result);

    void IStagePlayer.OnBlockDestroyed(int blockID) => SkillManager.Instance.OnUpdateConditionSkill(blockID);

    void IStagePlayer.OnEventBlockCollected() { }

    void ISkillStage.OnSkillUsed() => OnUsedCharSkill();

    void ISkillStage.OnChangedBoostMode(BoosterModeType mode, SkillCastingInput? castingState)
    {
        // Other modes leave the flag as it is.
        if (mode is BoosterModeType.ActionMode or BoosterModeType.ActionExit)
            isSkillActing = mode == BoosterModeType.ActionMode;
    }

    void ISkillStage.SkillAddTurn(int count, Action? finishCallBack)
    {
        // Kept apart from the Referee's limit because the timed check computes that anew from
        // limitValue; without this sum it would drop the gift.
        GivenLimit += count;
        Referee.Extend(CurrentLimit + count);
        finishCallBack?.Invoke();
    }

    private void EndRegenLevel()
    {
        CurrentPhaseBoard?.OnEndRegenLevel();
        // Another state, such as PhaseTransStarted, must not be overwritten.
        if (CurrentStageState == StageState.Paused)
            CurrentStageState = StageState.Started;
    }

    /// <summary>
    /// Judges the play when the board has settled: pieces may still act after a move. A clock is read only then, and
    /// where none is to run out, a number of moves ends what would never end.
    /// </summary>
    private IEnumerator<Wait> CheckEndGameRoutine(PuzzleBoard board)
    {
        yield return Wait.Until(() => !isSkillActing);
        yield return Wait.For(Simulator.Run(PuzzleYieldInstruction.WaitWhileTileMoving(board)));
        yield return Wait.For(Simulator.Run(PuzzleYieldInstruction.WaitWhileRegenSync(board)));
        yield return Wait.For(Simulator.Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(board, null)));
        // Cleared before the ruling, since OnGameResult calls StopCheckEndGame, which would
        // otherwise stop this very routine.
        endCheck = null;
        if (CurrentStage.limitType == LimitType.Time && CurrentProperty.mStageLimitTurnType == StageLimitTurnType.Limit)
        {
            // Each move costs 3 seconds on top of game time: 10.2 seconds and 4 moves use 22.2, so
            // a limit of 60 leaves 37.8, rounded up to 38.
            double used = App.Current.Now() - begun + MoveCount * THINKING_SECONDS;
            SetLimit((int)Math.Ceiling(CurrentStage.limitValue + GivenLimit - used));
        }
        bool isEndless = CurrentStage.limitType == LimitType.Time && MoveCount >= Config.mDefaultLimitCount;
        switch (Referee.Judge(Referee.IsLimitOut || isEndless))
        {
            case Ruling.Won:
                EndGame(isEndStage: true);
                // An award counts no result here; that waits for a later call such as
                // OpenResultPopup.
                if (Referee.EndsInAward)
                    OnStageAwarding();
                else
                    OnGameResult(StageEndData.WON);
                break;
            case Ruling.LimitOut:
                EndGame(isEndStage: false);
                OnGameResult(StageEndData.LOST);
                break;
            case Ruling.NextBoard:
                NextPhase();
                break;
        }
    }
}
