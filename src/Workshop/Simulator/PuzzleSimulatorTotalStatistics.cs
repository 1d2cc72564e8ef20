/*
 * Writes the sums, extremes and averages of a task's plays into labels. SetRuningTaskInfo only
 * stores the task; OnFrame then reads its analytics and formats all the labels anew, so nothing is
 * counted or kept here. The four lines about turns share one layout, which comes from Turns.
 */
using System.Globalization;
using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>What came out of all plays of a stage.</summary>
public sealed class PuzzleSimulatorTotalStatistics : Component
{
    public Label Total_PlayCount_Value = null!;
    public Label Total_PlayResult_Value = null!;
    public Label Total_PlayTurn_Value = null!;
    public Label Total_PlaySuccessTurn_Value = null!;
    public Label Total_PlayMoveTurn_Value = null!;
    public Label Total_PlayBombTurn_Value = null!;
    public Label Total_PlaySuccessScore_Value = null!;
    public Label Total_PlayFailScore_Value = null!;
    public Label Total_PlayRegenCount_Value = null!;
    public Label Total_PlayTime_Value = null!;

    private PuzzleSimulateTask? selectedSimulateTask;

    public void SetRuningTaskInfo(PuzzleSimulateTask task) => selectedSimulateTask = task;

    protected override void OnFrame()
    {
        // Until a task is set, the labels keep the text they have.
        if (selectedSimulateTask is not { } task)
            return;
        PuzzleSimulateAnalytics all = task.CurrentAnalytics;
        // At least 1, because the averages below divide by it and the loop count may still be 0.
        // Used turns are moves and bombs together.
        int plays = Math.Max(1, all.mTotalStageLoopCount), used = all.mTotalPerformMove + all.mTotalPerformBomb, won = all.GetSuccPercent();
        // The turns allowed in one play times the plays: a limit of 20 gives 60 after 3 plays, and
        // 20 while the count is 0.
        int given = task.CurrentProperty.GetStageLimitTurnCount(PuzzleSimulator.Instance.CurrentConfig) * plays;

        Total_PlayCount_Value.Text = $"{all.mTotalStageLoopCount}/{task.CurrentProperty.GetStageLoopCount()}";
        // The failed share is what the successes leave of 100, so 67% stands beside 33%.
        Total_PlayResult_Value.Text = $"성공:{all.mTotalSuccCount} ({won}%)  실패:{all.mTotalFailedCount} ({100 - won}%)";
        // Averages of turns are whole numbers, cut and not rounded: 50 turns in 3 plays show 16.
        Total_PlayTurn_Value.Text = Turns($"{used}/{given}", all.mMinPerformTurn, all.mMaxPerformTurn, used / plays, "사용턴/할당턴");
        // The cast cuts the fraction, as the whole-number division does in the other lines.
        Total_PlaySuccessTurn_Value.Text = Turns(
            $"{all.mTotalSuccUsedTurns}/{given}", all.mMinSuccUsedTurns, all.mMaxSuccUsedTurns, (int)all.GetSuccAvgUsedTurns(), "성공턴/할당턴");
        Total_PlayMoveTurn_Value.Text = Turns(
            $"{all.mTotalPerformMove}/{used}", all.mMinPerformMove, all.mMaxPerformMove, all.mTotalPerformMove / plays, "이동턴/사용턴");
        Total_PlayBombTurn_Value.Text = Turns(
            $"{all.mTotalPerformBomb}/{used}", all.mMinPerformBomb, all.mMaxPerformBomb, all.mTotalPerformBomb / plays, "폭탄턴/사용턴");
        Total_PlaySuccessScore_Value.Text = $"{all.GetSuccTotalScore()} (기본:{all.mTotalSuccBaseScore} 보너스:{all.mTotalSuccBonusScore} "
            + $"min:{all.mMinSuccTotalScore} max:{all.mMaxSuccTotalScore} avg:{all.GetSuccAvgTotalScore()})";
        Total_PlayFailScore_Value.Text = $"{all.mTotalFailedScore} (avg:{all.GetFailedAvgScore()})";
        Total_PlayRegenCount_Value.Text = $"{all.mTotalRegenCount} (min:{all.mMinRegenCount} max:{all.mMaxRegenCount})";
        // Whole seconds keep fractions out of the clock: 3725.8 shows as 01:02:05. The invariant
        // culture writes a point in the decimals, whatever the system's language.
        Total_PlayTime_Value.Text = string.Create(CultureInfo.InvariantCulture,
            $"{TimeSpan.FromSeconds((int)all.mTotalElapsedTime)} (min:{all.mMinElapsedTime:F2} max:{all.mMaxElapsedTime:F2} avg:{all.mTotalElapsedTime / Math.Max(1, all.mTotalStageLoopCount):F3}) [시간단위: 시:분:초]");
    }

    /// <summary>
    /// The unit names both sides of the share, in the same order.
    /// </summary>
    private static string Turns(string share, int min, int max, int mean, string unit) => $"{share} (min:{min} max:{max} avg:{mean}) [턴수: {unit}]";
}
