using Game.Puzzle.Board;

namespace Game.Stage;

// Moves, seconds, points and praise.
public sealed partial class PuzzleStageManager
{
    private const float SKILL_TURN_SHOWN = 0.15f;

    /// <summary>How much more an event pays for the score, in percent.</summary>
    internal int mScoreAdd { get; private set; }
    private Routine? mCountdownRoutine;

    /// <summary>What is left of the running second.</summary>
    internal float SecondLeft { get; private set; }

    /// <summary>Whether a move costs one. Only developers switch it off.</summary>
    public bool UsesUpMoves { get; set; } = true;

    private bool IsTimeStage => CurrentStage.limitType == LimitType.Time;

    /// <summary>Moves or seconds were used up.</summary>
    public void SetLimit(int limit)
    {
        if (!UsesUpMoves && !IsTimeStage && CurrentPhaseBoard?.CurrentlyAwarding() == false)
            limit = Math.Max(limit, CurrentLimit);
        Figures.UseLimitAdd(Referee.SetLimit(limit, isAwarding: CurrentPhaseBoard?.CurrentlyAwarding() != false));
        ShowLimit();
    }

    public void UpdateScore(int score)
    {
        Referee.AddScore(score);
        ShowScore();
    }

    public int UpdateBonusScore(int turnCount)
    {
        int bonus = Referee.AddBonus(turnCount);
        ShowScore();
        return bonus;
    }

    public void UpdateCompliment(int consecutiveCount) => CurrentScore.consecutiveMaxCombo = consecutiveCount;

    public void ShowCompliment()
    {
        // What falls before play begins is neither to be praised nor to be frowned at.
        if (CurrentStageState == StageState.Idle || CrashPuzzleDataManager.Instance.IsPuttingBack)
            return;
        CurrentScreen?.SetCompliment(CurrentScore.consecutiveMaxCombo);
        if (Referee.Praise() is not ComplimentType.None and var praise)
        {
            QuestManager.Instance.AddCeremonyData(praise);
            ShowScore();
        }
    }

    /// <summary>A skill gives moves or seconds.</summary>
    public void SkillAddTurn(int count, Action? finishCallBack)
    {
        Figures.AdditionalLimitAdd(count);
        Referee.Extend(CurrentLimit + count);
        ShowLimit();
        DelayAction(SKILL_TURN_SHOWN, finishCallBack);
    }

    public bool IsEmptyMoveTurn() => CurrentLimit < 1;

    private void ShowLimit() => CurrentScreen?.SetLimit(CurrentLimit);
    private void ShowScore() => CurrentScreen?.SetScore(CurrentScore.score);

    private void StartCountdown(float secondLeft = 1)
    {
        StopCountdown();
        SecondLeft = secondLeft;
        if (IsTimeStage)
            mCountdownRoutine = Run(CountdownRoutine());
    }

    private void StopCountdown()
    {
        mCountdownRoutine?.Stop();
        mCountdownRoutine = null;
    }

    /// <summary>Counts only while the player could play: windows and the way to the next board take no time.</summary>
    private IEnumerator<Wait> CountdownRoutine()
    {
        while (CurrentLimit >= 1)
        {
            yield return Wait.Frame;
            if (!StagePause.Instance.Any && !CrashPuzzleDataManager.Instance.IsPuttingBack
                && CurrentStageState is (StageState.Started or StageState.Paused))
                SecondLeft -= App.Delta();
            if (SecondLeft > 0)
                continue;
            SecondLeft += 1;
            SetLimit(CurrentLimit - 1);
        }
        mCountdownRoutine = null;
        CheckEndGame();
    }
}
