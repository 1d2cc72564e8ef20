using Game.Events.Bombs;
using Game.Events.Boosters;

namespace Game.Stage.Popups;

/// <summary>The menu of a running stage, which stands still meanwhile.</summary>
[Window(40004)]
public sealed class UIStagePausePopup : UIBasePopup
{
    private const float FADE_TIME = 0.3f;
    private const float AFTER_WARNING = 0.3f;
    private const int TEXT_SEASON_OVER = 1022009;

    public Node? mRetryObj;
    public Table? mButtonUiTable;
    public Toggle? mSound;
    public Toggle? mMusic;
    public Toggle? mVibrate;

    private Routine? mClosePopupRoutine;
    private bool isLeaving;
    private StageModeType mMode;
    private short mIndex;

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    public override void SetInfo(IUIInfoData? data)
    {
        SetUseStagePause();
        UserManager.Instance.GetLastSelectStage(out mMode, out mIndex, out _);
        mRetryObj.SetActiveSelf(mMode != StageModeType.Raid);
        mButtonUiTable?.Reposition();
        base.SetInfo(data);
    }

    public override bool OnKeyEscapeExcute()
    {
        OnClickContinueEvent();
        return true;
    }

    public override bool OnKeyConfirmExcute() => OnKeyEscapeExcute();

    public void OnClickContinueEvent()
    {
        if (!isLeaving && mClosePopupRoutine is not { Running: true })
            mClosePopupRoutine = Run(NextFrameClosePopup());
    }

    /// <summary>Starts the stage over. Whoever can't pay for it learns that while he still has the one that he plays.</summary>
    public void OnClickRetryEvent()
    {
        // A stage of the day looks for itself, as its day may be over, too.
        if (mMode == StageModeType.Special || (mMode != StageModeType.Raid && UIUtils.HasHeart()))
            AskFirst(Retry, AFTER_WARNING);
    }

    /// <summary>Gives the stage up.</summary>
    public void OnClickQuitEvent() => AskFirst(Quit, 0);

    public void OnHelpClick() => UIManager.Instance.OpenModalWindow<UITutorialList>();

    public void OnEffectSound() => SoundManager.Instance.SetEffectSoundMute(!mSound!.On);
    public void OnBGMSound() => SoundManager.Instance.SetBGMMute(!mMusic!.On);
    public void OnVibration() => VibrationManager.Instance.SetVibrate(mVibrate!.On);

    protected override void OnShown()
    {
        base.OnShown();
        isLeaving = false;
        TimeManager.Instance.StopTime();
        mSound?.Show(!SoundManager.Instance.mIsFXSoundMute);
        mMusic?.Show(!SoundManager.Instance.mIsBGMSoundMute);
        mVibrate?.Show(VibrationManager.Instance.IsVibrate);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        TimeManager.Instance.ResetTimeScale();
    }

    /// <summary>Leaves at once, or when the player doesn't mind what an event loses by it.</summary>
    private void AskFirst(Action leave, float delay)
    {
        // Without a server no event runs.
        if (LocalModeManager.IsLocal
            || (!UIUtils.BoosterCheck(mMode, mIndex, Answer) && !UIUtils.BombCheck(mMode, Answer)))
            leave();

        void Answer(DialogButtonClickType answer)
        {
            if (answer == DialogButtonClickType.Confirm)
                UIUtils.DelayUnScaledTime(delay, leave);
        }
    }

    private void Retry()
    {
        if (!Leave())
            return;
        Stage.IsInGameMenuRetry = true;
        UserManager user = UserManager.Instance;
        if (user.GetPlayPassStageData(Stage.LastStageType, Stage.LastSelectedStage) is { } plays)
            user.SetPlayPassStageData(Stage.LastStageType, Stage.LastSelectedStage, plays.cnt + 1);
        if (Stage.LastStageType == StageModeType.Special)
            SpecialStageRestart();
        else
            StageRestart();
    }

    /// <summary>Another try is chosen and paid for like the first. Whoever doesn't want it after all has given up.</summary>
    private void StageRestart()
    {
        if (UIWindowStageReady.Open(retry: true, ReStartGame, GiveUp, SeasonEnd) == null)
            isLeaving = false;

        void GiveUp()
        {
            isLeaving = false;
            Quit();
        }

        void SeasonEnd() => UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_SEASON_OVER, _ => GiveUp());
    }

    /// <summary>The stage of a day costs a heart each time, and only that day.</summary>
    private void SpecialStageRestart()
    {
        isLeaving = false;
        if (!DailyStage.CanRestart())
            return;
        isLeaving = true;
        WebManager.Instance.RequestReStageStart(mMode, Stage.LastSelectedStage, UserManager.Instance.GetLastSelectStageDay(), reply =>
        {
            if (reply.success)
            {
                AdManager.Instance.GetAdRecord(AdApiType.STAGE_SCORE)?.UsePlayReward();
                ReStartGame();
                return;
            }
            isLeaving = false;
            UIUtils.SpecialStageStartErrorPopup(reply.code, SpecialStageRestart);
        });
    }

    private void ReStartGame()
    {
        UIFade.FadeOut(() =>
        {
            UIManager.Instance.InActiveWindowSubTopLayer();
            Stage.RestartGame();
        }, FADE_TIME);
    }

    private void Quit()
    {
        if (!Leave())
            return;
        TutorialManager.Instance.TutorialStepStop();
        WebManager.Instance.RequestStageEnd(
            Stage.LastStageType, Stage.LastSelectedStage, StageEndData.GIVEN_UP, 0, 0, Stage.RaidBossKey, reply =>
            {
                ClosePopup();
                if (reply.success)
                    GameSceneManager.Instance.GamePlayEnd();
                else
                    PuzzleStageManager.LeaveUnsettled(reply.code);
            });
    }

    /// <summary>The player may choose one way out.</summary>
    private bool Leave()
    {
        if (isLeaving || mIsClose || mClosePopupRoutine is { Running: true })
            return false;
        return isLeaving = true;
    }

    private IEnumerator<Wait> NextFrameClosePopup()
    {
        yield return Wait.Frame;
        ClosePopup();
        mClosePopupRoutine = null;
    }
}
