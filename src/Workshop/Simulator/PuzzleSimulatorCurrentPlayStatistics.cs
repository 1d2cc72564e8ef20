/*
 * Shows the figures of a simulation by polling: SetRuningTaskInfo names the task, and OnFrame then
 * rewrites the labels from its CurrentAnalytics. Until a task is named, the labels keep their
 * text. The limits beside the figures come from the simulator's CurrentConfig and the task's own
 * property.
 */
using System.Globalization;
using Game.Simulation;

namespace Workshop.Simulator;

/// <summary>What came out of the last play.</summary>
public sealed class PuzzleSimulatorCurrentPlayStatistics : Component
{
    public Label Current_PlayCount_Value = null!;
    public Label Current_PlayResult_Value = null!;
    public Label Current_PlayRegenCount_Value = null!;
    public Label Current_UseSkillCount_Value = null!;
    public Label Current_PlayTurn_Value = null!;
    public Label Current_PlayMoveTurn_Value = null!;
    public Label Current_PlayBombTurn_Value = null!;
    public Label Current_PlayScore_Value = null!;
    public Label Current_PlayBonusScore_Value = null!;
    public Label Current_PlayTime_Value = null!;

    private PuzzleSimulateTask? selectedSimulateTask;

    public void SetRuningTaskInfo(PuzzleSimulateTask task) => selectedSimulateTask = task;

    protected override void OnFrame()
    {
        if (selectedSimulateTask is not { } task)
            return;
        PuzzleSimulateAnalytics play = task.CurrentAnalytics;
        PuzzleSimulatorConfig config = PuzzleSimulator.Instance.CurrentConfig;
        bool isWon = play.mCurrentStageResult == StageEndData.WON;
        // Moves and bombs each count as turns, and their sum is the whole that both are measured
        // against: 12 moves and 3 bombs show as 12/15 and 3/15.
        int turns = play.CurrentPerformMove + play.CurrentPerformBomb;
        // A win and a defeat have their base score in different fields. The bonus is added to
        // either: a base of 1200 and a bonus of 300 read 1200/1500 and 300/1500.
        uint score = isWon ? play.CurrentSuccBaseScore : play.CurrentFailedBaseScore, all = score + play.CurrentSuccBonusScore;

        // One less than the loop counter, but not below 0: 0 and 1 both show 0, and 5 shows 4.
        // Without a scroller the phase reads 1/1.
        Current_PlayCount_Value.Text = $"{Math.Max(0, play.mTotalStageLoopCount - 1)} "
            + $"(페이즈:{task.CurrentScroller?.CurrentPhaseNum ?? 1}/{task.CurrentScroller?.PuzzleBoards.Count ?? 1})";
        Current_PlayResult_Value.Text = isWon ? "성공"
            : play.mCurrentStageLimitedRegen > 0 ? $"실패 (연속리젠:{play.mCurrentStageLimitedRegen}/{config.mRegenLimitCount})"
            : "실패";
        Current_PlayTurn_Value.Text = $"{turns}/{task.CurrentProperty.GetStageLimitTurnCount(config)} [턴수: 사용턴/할당턴]";
        Current_PlayRegenCount_Value.Text = $"{play.CurrentRegenCount}";
        Current_UseSkillCount_Value.Text = $"{play.CurrentUsedSkillCount}";
        Current_PlayMoveTurn_Value.Text = $"{play.CurrentPerformMove}/{turns} [턴수: 이동턴/사용턴]";
        Current_PlayBombTurn_Value.Text = $"{play.CurrentPerformBomb}/{turns} [턴수: 폭탄턴/사용턴]";
        Current_PlayScore_Value.Text = $"{score}/{all} [점수: 기본/합계]";
        Current_PlayBonusScore_Value.Text = $"{play.CurrentSuccBonusScore}/{all} [점수: 보너스/합계]";
        // The invariant culture keeps the decimal sign a point, whatever the machine's language.
        Current_PlayTime_Value.Text = string.Create(CultureInfo.InvariantCulture, $"{play.CurrentElapsedTime:F2} [시간단위: 초]");
    }
}
