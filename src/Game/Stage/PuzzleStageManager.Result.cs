using Game.Puzzle.Board;

namespace Game.Stage;

// What a finished stage leads to: the result, another try, the next stage, or the way home.
public sealed partial class PuzzleStageManager
{
    private const float FADE_TIME = 0.3f;

    /// <summary>Whether the stage is over and its result on show, or about to be.</summary>
    public bool HasResult { get; private set; }

    public void OpenResultPopup(short result, Action? callback) => OpenResultPopup(isHome: false, result, callback);

    /// <param name="isHome">Whether a lost stage leads to the lobby and not to another try.</param>
    public void OpenResultPopup(bool isHome, short result, Action? callback)
    {
        // A stage has one result, whoever else still reports.
        if (HasResult)
            return;
        HasResult = true;
        CurrentScreen?.ShowAwardSpecialSkipBtn(false);
        if (LastStageType is StageModeType.Normal or StageModeType.Hard)
            UserManager.Instance.SetConsDefeat(result, LastSelectedStage);
        int score = CurrentScore.score;
        QuestManager.Instance.CheckDailyQuest(() =>
        {
            TellFirstSteps("A732_Exp1Win", "A832_Exp2Win");
            WebManager.Instance.RequestStageEnd(
                LastStageType, LastSelectedStage, result, score, EventScoreOf(score), RaidBossKey,
                reply => OnStageEndReply(reply, isHome, callback));
        });
    }

    /// <summary>Starts the same stage from the beginning.</summary>
    public void RestartGame()
    {
        if (CurrentScroller is not { } scroller)
            return;
        StopCheckEndGame();
        EndGame(isEndStage: true);
        TutorialManager.Instance.TutorialStepStop();
        CrashPuzzleDataManager.Instance.Forget();
        ResetPlay();
        HasResult = false;
        StartEnd(RestartRoutine(() =>
        {
            scroller.ResetBoards();
            ShowStage(resumed: null);
        }));
    }

    /// <summary>Leaves this stage for another of the same mode.</summary>
    public void OnNextStageStart(short nextStageId)
    {
        OnStageEnd();
        UserManager.Instance.SetLastSelectStage(LastStageType, nextStageId);
        LastSelectedStage = UserManager.Instance.GetStageIndex(LastStageType, nextStageId);
        StartEnd(RestartRoutine(OnStageStart));
    }

    /// <summary>The stage is left.</summary>
    public void OnStageEnd()
    {
        if (!IsEndGame())
            EndGame(isEndStage: true);
        CurrentStageState = StageState.Idle;
        HasResult = false;
        StopCheckEndGame();
        endRoutine?.Stop();
        CurrentScreen = null;
        CurrentPhaseBoard = null;
        CurrentScroller?.RemoveAllBoards();
        CurrentScroller = null;
        PuzzleCamera.OnStageEnd();
        UIManager.Instance.QuitDialogLocked = false;
    }

    private int EventScoreOf(int score) => (int)MathF.Round(score * mScoreAdd * 0.01f, MidpointRounding.ToEven);

    /// <summary>
    /// The program ends. A stage whose last goal is reached counts, however much of its end was still to be seen. Away from
    /// the roads only the server can say what it is worth: the next start shows that end again.
    /// </summary>
    private void OnQuitting()
    {
        if (HasResult || CurrentPhaseBoard == null || !Referee.IsWon || LastStageType is not (StageModeType.Normal or StageModeType.Hard))
            return;
        HasResult = true;
        // There is no time left to wait for an answer: the next login tells the server.
        OfflineStageEnd.Settle(ReportOfWin());
        CrashPuzzleDataManager.Instance.ClearCrashInGameStageData();
    }

    /// <summary>An errand that was cut off can't go on. A won one is settled by the next login, should the server not hear of it before.</summary>
    private void KeepWonErrand()
    {
        if (LastStageType == StageModeType.Mission && !WebManager.IsForNobody)
            OfflineStageEnd.KeepUntilAnswered(ReportOfWin());
    }

    private RQStageEndPacketBody ReportOfWin()
    {
        int score = Referee.FinalScore;
        return StageReport.OfEnd(LastStageType, LastSelectedStage, StageEndData.WON, score, EventScoreOf(score), RaidBossKey);
    }

    /// <summary>Out of moves or time. The fight against a boss is over then; any other stage may go on for a price.</summary>
    private void OpenNoMovesOrTimePopup()
    {
        if (LastStageType == StageModeType.Raid || !UIMissionContinuePopup.Open(ContinueCount))
            OpenResultPopup(isHome: false, StageEndData.LOST, null);
    }

    private void OnStageEndReply(RSCallBackData reply, bool isHome, Action? callback)
    {
        if (reply is { success: true, body: UIGameReultData record })
        {
            CallBackStageEnd(isHome, record, callback);
            TellFirstSteps("A733_Exp1Result", "A833_Exp2Result");
        }
        else
        {
            LeaveUnsettled(reply.code);
        }
    }

    private static void CallBackStageEnd(bool isHome, UIGameReultData record, Action? callback)
    {
        if (record.mResult == StageEndData.WON)
            UIManager.Instance.OpenModalWindow<UIWindowGameResult>(record);
        else if (isHome || record.mMode == (int)StageModeType.Special)
            GameSceneManager.Instance.GamePlayEnd();
        else
            OfferAnotherTry();
        callback?.Invoke();
    }

    private static void OfferAnotherTry()
    {
        UIWindowStageReady? ready = UIWindowStageReady.Open(
            retry: false,
            enter: () =>
            {
                UIManager.Instance.InActiveWindowSubTopLayer();
                Instance.RestartGame();
            },
            cancel: GameSceneManager.Instance.GamePlayEnd);
        // Whoever has just given up hasn't asked for it.
        ready?.mStart.SetDear(true);
        if (ready == null)
            GameSceneManager.Instance.GamePlayEnd();
    }

    /// <summary>Nobody knows how the stage ended. Without an answer the player has chosen to leave, else he reads why.</summary>
    internal static void LeaveUnsettled(int code)
    {
        if (code == RSCallBackData.NO_REPLY)
            GameSceneManager.Instance.GamePlayEnd();
        else
            UIUtils.StageErrorPopup(code, _ => GameSceneManager.Instance.GamePlayEnd());
    }

    private IEnumerator<Wait> RestartRoutine(Action start)
    {
        yield return Wait.For(Run(ResourcesManager.Instance.UnloadUnusedAssets()));
        try
        {
            start();
        }
        catch (Exception error)
        {
            Refuse("can't be started again", error);
        }
        UIFade.FadeIn(FADE_TIME);
    }
}
