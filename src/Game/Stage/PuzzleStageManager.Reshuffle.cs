using Game.Puzzle.Board;

namespace Game.Stage;

// A board without a possible move is mixed anew, a few times in a row at most.
public sealed partial class PuzzleStageManager
{
    private const float LEAST_NOTICE = 1;

    private bool isRegening;
    private Routine? regenRoutine;

    /// <summary>The board found a move.</summary>
    public void SuggestedMatch() => Referee.OnMoveSeen();

    public void StartRegenLevel()
    {
        // While a window stops the stage nobody would ask again.
        isRegenWaiting = CurrentStageState == StageState.Paused && !isRegening;
        if (CurrentStageState != StageState.Started || CurrentPhaseBoard is not { } board || board.IsLevelRegening())
            return;
        if (!Referee.AllowsReshuffle(GameTableManager.Instance.SystemConf?.regenLimitCount ?? int.MaxValue))
        {
            board.LoseStage(0);
            return;
        }
        isRegening = true;
        CurrentStageState = StageState.Paused;
        regenRoutine = Run(RegenLevelRoutine(board));
    }

    private IEnumerator<Wait> RegenLevelRoutine(PuzzleBoard board)
    {
        float waited = 0;
        yield return Wait.For(Run(PuzzleYieldInstruction.WaitWhileApplyGravitySync(board, seconds => waited = seconds)));
        if (waited < LEAST_NOTICE)
            yield return Wait.Seconds(LEAST_NOTICE - waited);
        if (!board.IsNeedRegenLevel())
        {
            EndRegen();
            yield break;
        }
        Referee.CountReshuffle();
        if (UIManager.Instance.OpenModalWindow<UIRegenLevelPopup>() is { } notice)
            notice.OpenPopup(() => Mix(board), closeCallback: null);
        else
            Mix(board);
    }

    private void Mix(PuzzleBoard board)
    {
        // The stage may have ended while the notice opened.
        if (isRegening && board == CurrentPhaseBoard)
            board.OnStartRegenLevel(EndRegenLevel, isBooster: false, operationEffect: 0);
    }

    private void EndRegenLevel()
    {
        UIManager.Instance.FindUIWindow<UIRegenLevelPopup>(active: true)?.CloseTrigger();
        CurrentPhaseBoard?.OnEndRegenLevel();
        EndRegen();
    }

    private void EndRegen()
    {
        isRegening = false;
        GoOn();
    }

    private void StopRegen()
    {
        regenRoutine?.Stop();
        regenRoutine = null;
        isRegenWaiting = false;
        if (!isRegening)
            return;
        isRegening = false;
        UIManager.Instance.FindUIWindow<UIRegenLevelPopup>(active: true)?.CloseTrigger();
    }
}
