/*
 * Stops time while the menu of a stage is shown, and offers to go on, start over or give up,
 * besides switches for sound, music and vibration. Starting over and giving up pass AskFirst,
 * which may put a question first, and then Leave, which lets only one way out through. Going on
 * closes the window through a routine one frame later, and Leave refuses while that runs. OnShown
 * opens the lock again for the next use, and OnHidden resets the time scale.
 */
namespace Game.Stage;

/// <summary>The menu of a running stage, which stands still meanwhile.</summary>
[Window(40004)]
public sealed class UIStagePausePopup : UIBasePopup
{
    private const short RESULT_GIVEN_UP = -1;
    private const float FADE_TIME = 0.3f;
    private const float AFTER_WARNING = 0.3f;

    public Node? mRetryObj;
    public Table? mButtonUiTable;
    public Toggle? mSound;
    public Toggle? mMusic;
    public Toggle? mVibrate;

    private Routine? mClosePopupRoutine;
    private bool isLeaving;

    private static PuzzleStageManager Stage => PuzzleStageManager.Instance;

    public override void SetInfo(IUIInfoData? data)
    {
        SetUseStagePause();
        mRetryObj.SetActiveSelf(Stage.LastStageType != StageModeType.Raid);
        base.SetInfo(data);
    }

    public override bool OnKeyEscapeExcute()
    {
        OnClickContinueEvent();
        return true;
    }

    public void OnClickContinueEvent()
    {
        // Further clicks while the window is closing, or after another way out was taken, do
        // nothing.
        if (!isLeaving && mClosePopupRoutine is not { Running: true })
            mClosePopupRoutine = Run(NextFrameClosePopup());
    }

    /// <summary>Starts the stage over.</summary>
    public void OnClickRetryEvent()
    {
        // The button is hidden in a raid, and the rule is kept here too, whoever calls.
        if (Stage.LastStageType != StageModeType.Raid)
            AskFirst(Retry, AFTER_WARNING);
    }

    /// <summary>Gives the stage up.</summary>
    public void OnClickQuitEvent() => AskFirst(Quit, 0);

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
    private static void AskFirst(Action leave, float delay)
    {
        StageModeType mode = Stage.LastStageType;
        // BombCheck is asked only if BoosterCheck returned false, so one question at most appears.
        // When either returns true, leaving is left to Answer.
        if (!UIUtils.BoosterCheck(mode, Stage.LastSelectedStage, Answer) && !UIUtils.BombCheck(mode, Answer))
            leave();

        void Answer(DialogButtonClickType answer)
        {
            // Time stands still under this menu, so the delay must run on unscaled time. Any other
            // answer leaves the menu open.
            if (answer == DialogButtonClickType.Confirm)
                UIUtils.DelayUnScaledTime(delay, leave);
        }
    }

    private void Retry()
    {
        // Checked now rather than at the click, because the answer to a question may come after
        // the window began to close.
        if (!Leave())
            return;
        Stage.IsInGameMenuRetry = true;
        UIFade.FadeOut(() =>
        {
            // The window goes and the stage restarts only once the screen has faded out.
            UIManager.Instance.InActiveWindow(this, isDepthSorting: true);
            Stage.RestartGame();
        }, FADE_TIME);
    }

    private void Quit()
    {
        if (!Leave())
            return;
        // The stage ends whether or not the server agrees; a failure only puts an error message
        // before GamePlayEnd.
        WebManager.Instance.RequestStageEnd(
            Stage.LastStageType, Stage.LastSelectedStage, RESULT_GIVEN_UP, 0, 0, 0, reply =>
            {
                ClosePopup();
                if (reply.success)
                    GameSceneManager.Instance.GamePlayEnd();
                else
                    UIUtils.StageErrorPopup(reply.code, _ => GameSceneManager.Instance.GamePlayEnd());
            });
    }

    /// <summary>The player may choose one way out.</summary>
    private bool Leave()
    {
        if (isLeaving || mIsClose || mClosePopupRoutine is { Running: true })
            return false;
        // Assigns and returns true in one step, so the next call is refused.
        return isLeaving = true;
    }

    private IEnumerator<Wait> NextFrameClosePopup()
    {
        yield return Wait.Frame;
        ClosePopup();
        mClosePopupRoutine = null;
    }
}
