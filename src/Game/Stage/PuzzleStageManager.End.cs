/*
 * Carries a stage from its last moves to a result, the next board or further play. CheckEndGame
 * starts CheckEndGameRoutine, which waits for the board to rest and acts on the ruling of
 * Referee.Judge. EndGame halts play, and StartEnd runs what follows as endRoutine: the award, the
 * wait before a popup or the change of board. LoseGame reaches the result without that judgement,
 * and Continue turns a reached limit back into play. CurrentStageState and isAwarding keep these
 * paths from overlapping.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Stage;

// Has the stage been won, is it lost, does another board follow, or does play go on?
public sealed partial class PuzzleStageManager
{
    private const float BEFORE_AWARD = 1;
    private const float BEFORE_RESULT = 0.5f;
    private const float BEFORE_NEXT_PHASE = 1.5f;
    [SoundId] private const int MORE_MOVES_SOUND = 802;

    private Routine? mCheckGameRoutine;

    /// <summary>What leads to the result or to the next board; one at a time.</summary>
    private Routine? endRoutine;

    /// <summary>
    /// A new call drops the check that is still waiting and starts its waits afresh, so the board
    /// is judged once, after the latest call.
    /// </summary>
    public void CheckEndGame()
    {
        // The fireworks of a won stage are no more play.
        if (isAwarding || CurrentStageState is StageState.Finished or StageState.PhaseTransStarted)
            return;
        StopCheckEndGame();
        if (CurrentPhaseBoard is { } board)
            mCheckGameRoutine = Run(CheckEndGameRoutine(board));
    }

    public void StopCheckEndGame()
    {
        mCheckGameRoutine?.Stop();
        mCheckGameRoutine = null;
    }

    /// <summary>The stage is lost for good, without a continue.</summary>
    public void LoseGame(float delay)
    {
        if (IsEndGame() || isAwarding)
            return;
        StopCheckEndGame();
        Referee.Lose();
        EndGame(isEndStage: true);
        // At the limit no continue is left, although the same popup opens as after
        // Ruling.LimitOut.
        ContinueCount = GameTableManager.Instance.ContentsConf?.continueLimit ?? 0;
        StartEnd(ResultRoutine(delay + BEFORE_RESULT, OpenNoMovesOrTimePopup));
    }

    /// <summary>The player bought more moves or time, and plays on.</summary>
    public void Continue()
    {
        ContinueCount++;
        if (CurrentPhaseBoard is not { } board)
            return;
        // A popup still waiting in endRoutine would otherwise open over the resumed play.
        endRoutine?.Stop();
        ContentsConfiguration? conf = GameTableManager.Instance.ContentsConf;
        // Seconds or turns by the kind of stage, and 0 without a configuration. Figures and
        // Referee both get the same amount before ShowLimit runs.
        int extra = (IsTimeStage ? conf?.continueExtraTime : conf?.continueExtraTurn) ?? 0;
        Figures.BuyLimitAdd(extra);
        Referee.Extend(extra);
        ShowLimit();
        CurrentlyHandleInput = true;
        Begin();
        StartCountdown();
        UIWindowStageScreen.SkillShow(UserManager.Instance.GetUseSkill());
        UIWindowStageScreen.HelperShow(true);
        UIWindowStageScreen.SkillItemShow(true);
        board.OnContinueGame();
        SoundManager.Instance.PlaySound(MORE_MOVES_SOUND);
        PlayStageMusic();
        CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
    }

    /// <summary>The moves left over go off faster from now on.</summary>
    public void OnAwardSkipButtonPressed()
    {
        if (CurrentPhaseBoard is not { } board || !board.CurrentlyAwarding() || CurrentScreen is not { } screen)
            return;
        // The button goes first, so it can't be pressed again while the frame plays; the board is
        // told to skip only when the frame calls back.
        screen.ShowAwardSpecialSkipBtn(false);
        screen.ShowStageFinishFrame(true, () => board.AddPBCondition(PBCondiType.AwardSkiped));
    }

    private IEnumerator<Wait> CheckEndGameRoutine(PuzzleBoard board)
    {
        yield return Wait.Until(() => !isSkillActing);
        // Read before the waits, and this reading is what Judge gets, whatever the falling blocks
        // still bring about.
        bool isLimitOut = Referee.IsLimitOut;
        if (isLimitOut || IsGoalsComplete())
            CurrentStageState = StageState.Paused;
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileTileMoving(board)));
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileRegenSync(board)));
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(board)));
        // No wait follows from here on. With the field cleared, a StopCheckEndGame called during
        // the steps below can't stop this routine halfway.
        mCheckGameRoutine = null;
        if (CurrentStageState is StageState.Finished or StageState.PhaseTransStarted)
            yield break;
        CrashPuzzleDataManager.Instance.TakeUpChance(isAtRest: true);
        Ruling ruling = Referee.Judge(isLimitOut);
        // A win whose fireworks are cut off is a win all the same, and they are seen the next time.
        if (ruling != Ruling.NextBoard)
            CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
        switch (ruling)
        {
            case Ruling.Won:
                KeepWonErrand();
                // EndGame has to come before StartEnd, here and below: it stops endRoutine and
                // clears isAwarding, and so would cut off steps already started.
                EndGame(isEndStage: true);
                StartEnd(Referee.EndsInAward
                    ? AwardRoutine()
                    : ResultRoutine(BEFORE_RESULT, () => OpenResultPopup(isHome: false, StageEndData.WON, null)));
                break;
            case Ruling.LimitOut:
                EndGame(isEndStage: false);
                StartEnd(ResultRoutine(BEFORE_RESULT, OpenNoMovesOrTimePopup));
                break;
            case Ruling.NextBoard:
                StartEnd(NextPhaseRoutine(board));
                break;
            default:
                GoOn();
                break;
        }
    }

    private IEnumerator<Wait> AwardRoutine()
    {
        // The state goes back from Finished to Paused for the fireworks, so this flag is what
        // makes CheckEndGame and LoseGame hold off meanwhile.
        isAwarding = true;
        CurrentStageState = StageState.Paused;
        yield return Wait.Seconds(BEFORE_AWARD);
        SoundManager.Instance.StopBgmSound();
        if (UIManager.Instance.OpenModalWindow<UIStageAwardPopup>() is { } notice)
            notice.OpenPopup(StartAward);
        else
            StartAward();
    }

    /// <summary>
    /// Runs only after the notice has closed, so it checks that the award still stands; an EndGame
    /// in between clears isAwarding.
    /// </summary>
    private void StartAward()
    {
        if (isAwarding)
            CurrentPhaseBoard?.AwardSpecialBlocks();
    }

    /// <summary>Waits until the board lies still, and a little longer.</summary>
    private IEnumerator<Wait> ResultRoutine(float delay, Action open)
    {
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(CurrentPhaseBoard)));
        // LoseGame(1) gives 1 + 0.5, so the popup opens 1.5 seconds after the board has come to
        // rest.
        yield return Wait.Seconds(delay);
        open();
    }

    private IEnumerator<Wait> NextPhaseRoutine(PuzzleBoard board)
    {
        Referee.OnMoveSeen();
        StopRegen();
        CurrentStageState = StageState.PhaseTransStarted;
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(board)));
        board.OnEndPhase();
        yield return Wait.Seconds(BEFORE_NEXT_PHASE);
        if (CurrentScroller is not { } scroller)
            yield break;
        UIWindowStageScreen.PhaseShow(scroller.CurrentPhaseNum + 1, scroller.GetPhaseTotalCount());
        scroller.NextPhase(OnNextPhase);
    }

    /// <summary>
    /// Takes over the new board only while the change is under way, so a call that comes after an
    /// EndGame does nothing. CheckEndGameRoutine leaves out the save for Ruling.NextBoard, and it
    /// is made here once the new board has begun.
    /// </summary>
    private void OnNextPhase()
    {
        if (CurrentStageState != StageState.PhaseTransStarted || CurrentScroller is not { } scroller)
            return;
        CurrentStageState = StageState.PhaseTransFinished;
        CurrentPhaseBoard = scroller.GetCurPhaseBoard();
        if (CurrentPhaseBoard is not { } board)
            return;
        board.OnStartPhase(scroller.CurrentPhaseNum);
        CurrentScreen?.SetPhase(scroller.CurrentPhaseNum);
        Begin();
        CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
    }

    /// <summary>Ends play; what follows is up to the caller.</summary>
    /// <param name="isEndStage">False while the player may still go on.</param>
    private void EndGame(bool isEndStage)
    {
        CurrentStageState = StageState.Finished;
        CurrentlyHandleInput = false;
        isAwarding = false;
        endRoutine?.Stop();
        endRoutine = null;
        StopRegen();
        StopCountdown();
        SoundManager.Instance.StopBgmSound();
        CurrentPhaseBoard?.OnEndGame(isEndStage);
        if (isEndStage)
            SkillManager.Instance.ClearSkill();
        else
            UIEvent.SendSkillCancel();
    }

    private void StartEnd(IEnumerator<Wait> steps)
    {
        endRoutine?.Stop();
        endRoutine = Run(steps);
    }
}
