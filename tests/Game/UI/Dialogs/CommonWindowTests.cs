/*
 * Checks fades, curtains, dialogs, toasts and waiting signs by the time at which they act and the
 * order in which they call back. Callbacks write into a shared log, Pass moves the clock, and the
 * log is compared afterwards. As Pass runs a little longer than it is told, the times chosen keep
 * some distance from each limit.
 */
namespace Tests.Game.UI.Dialogs;

public sealed class CommonWindowTests : WindowTest
{
    /// <summary>
    /// Keeps the order of the callbacks, so one that is missing, doubled or too early shows up in
    /// the comparison.
    /// </summary>
    private readonly List<string> log = [];

    [Fact]
    public void AFadeToDarkWaitsItsTurnAndOthersAreDropped()
    {
        UIFade.FadeInOut(() => log.Add("there and back"), 0.4f, 0, 0.5f);
        Pass(0.2f);
        // Asked for while the first fade is running, so it has to wait. The fade there and back
        // that follows is dropped, and its callback never comes.
        UIFade.FadeOut(() => log.Add("scene change"), 0.2f);
        UIFade.FadeInOut(() => log.Add("double tap"), 0.2f, 0, 0);
        Pass(0.3f);
        Assert.Equal(["there and back"], log);

        Pass(1.3f);
        Assert.Equal(["there and back", "scene change"], log);
        Assert.True(UIFade.IsFadeStateEnd(Fade.Out));

        // The screen is dark already, so the callback comes at once and not after five seconds.
        UIFade.FadeOut(() => log.Add("dark already"), 5);
        Assert.Equal("dark already", log[^1]);

        UIFade.FadeIn(0.2f);
        Pass(0.3f);
        Assert.True(UIFade.IsFadeStateEnd(Fade.None));
        Assert.Null(windows.FindUIWindow<UIWindowFade>(active: true));
    }

    [Fact]
    public void AFadeThatWasBrokenOffLeavesTheScreenClear()
    {
        FadeAction fade = new Node("fade", app.Root).Add<FadeAction>();
        fade.mSpriteFade = fade.Node.Add<Area>();
        fade.Play(new UIWindowFadeData { mFadeActionType = Fade.Out, mDuration = 1, mFadeOutCallBack = () => log.Add("covered") });
        Pass(0.5f);
        // Broken off halfway through its one second. The callback for the covered screen must not
        // come any more, only the one for the clear screen.
        fade.StopOutFade(0.2f, () => log.Add("clear"));
        Pass(1);

        Assert.Equal(["clear"], log);
        Assert.Equal((0, true), (fade.mSpriteFade.Alpha, fade.IsFadeState(Fade.None)));
    }

    [Fact]
    public void ACurtainThatIsNeededAgainStaysClosedAndForgetsNobody()
    {
        UIWindowSceneLoading.Show();
        UIWindowSceneLoading.End(() => log.Add("first"));
        Pass(0.1f);
        // Shown again while it is still opening. The curtain stays, and the first callback is kept
        // until the next End, where it comes before the second.
        UIWindowSceneLoading.Show();
        Pass(1);
        Assert.True(UIWindowSceneLoading.IsOpen);

        UIWindowSceneLoading.End(() => log.Add("second"));
        Pass(0.3f);
        Assert.Equal(["first", "second"], log);
    }

    [Fact]
    public void FadesGoOnWhileTheGameStandsStill()
    {
        app.TimeScale = 0;
        // Delay and fade take 0.4 seconds together and have to pass although the game's time scale
        // is zero.
        UIFade.FadeOut(() => log.Add("dark"), 0.2f, startDelay: 0.2f);
        Pass(0.5f);
        Assert.Equal(["dark"], log);
    }

    [Fact]
    public void AQuestionInTheDarkCanBeSeen()
    {
        UIFade.FadeOut(null, 0.1f);
        Pass(0.2f);
        UIWindowDialogCommon dialog = UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, "The stage is broken")!;

        Panel fade = windows.FindUIWindow<UIWindowFade>(active: true)!.mPanel!;
        // Within one layer the higher order is drawn on top, so the dialog is seen above the
        // darkness.
        Assert.Equal((fade.Layer, true), (dialog.mPanel!.Layer, dialog.mPanel.Order > fade.Order));
    }

    [Fact]
    public void ADialogMayStayOpenAndItsConfirmationMayWait()
    {
        UIWindowDialogCommon dialog = UIWindowDialogCommon.Open(
            DialogButtonOptionType.ButtonTwo, "?", answer => log.Add($"{answer}"))!;
        dialog.SetDontClose(isDontCloseConfirm: true, isDontCloseCancel: false);
        dialog.SetComfirmBtnEventFreezeTime(1);

        // This press falls into the one second of freezing and is ignored. The one after 1.1
        // seconds counts, so the log holds a single "Confirm".
        dialog.OnConfirmClick();
        Pass(1.1f);
        dialog.OnConfirmClick();
        Assert.True(dialog.Node.Active);
        // Escape answers with "Cancel", which is still allowed to close the dialog.
        dialog.OnKeyEscapeExcute();

        Assert.Equal(["Confirm", "Cancel"], log);
        Assert.False(dialog.Node.Active);
    }

    [Fact]
    public void AToastTakesTheNextTextAndGoesByItself()
    {
        UIWindowToast toast = UIWindowToast.Open("one", 1)!;
        Pass(0.9f);
        // The open toast is used again and its time starts anew: 1.8 seconds after the first text
        // it is still fully visible.
        Assert.Same(toast, UIWindowToast.Open("two", 1));
        Pass(0.9f);
        Assert.Equal(("two", 1), (toast.mLabelToastMessage!.Text, toast.mPanel!.Alpha));
        Pass(0.6f);
        Assert.False(toast.Exists);
    }

    [Fact]
    public void AToastStaysUntilItCanHaveBeenRead()
    {
        // One second is asked for, but a text this long holds the toast for more than three. It is
        // gone by seven.
        UIWindowToast toast = UIWindowToast.Open("This computer has no room left. Make some, and everything that you win will be kept again.", 1)!;
        Pass(3);
        Assert.Equal(1, toast.mPanel!.Alpha);
        Pass(4);
        Assert.False(toast.Exists);
    }

    [Fact]
    public void OnlyOneNetworkErrorOpensAndItsAnswerComesOnce()
    {
        UINetworkErrorPopup popup = UINetworkErrorPopup.OpenModal(callBack: () => log.Add("again"))!;
        // While one is open a second isn't made, and its callback is not kept.
        Assert.Null(UINetworkErrorPopup.OpenModal(callBack: () => log.Add("never")));
        popup.OnKeyEscapeExcute();
        popup.OnKeyEscapeExcute();
        Assert.Equal(["again"], log);
    }

    [Fact]
    public void TheBusySignComesLateAndGoesByItself()
    {
        UIIndicator.Instance.StartIndicator(timeoutSec: 5);
        Node sign = app.Root.FindDeep("ani")!;
        // Counts as shown from the start, but the sign itself appears only after about a second.
        // The steps below add up to 4.9 seconds, just inside the limit of five, and then go beyond
        // it.
        Pass(0.9f);
        Assert.Equal((true, false), (UIIndicator.Instance.IsShown, sign.Active));
        Pass(0.2f);
        Assert.True(sign.ActiveInTree);
        Pass(3.7f);
        Assert.True(sign.ActiveInTree);
        Pass(0.3f);
        Assert.False(UIIndicator.Instance.IsShown);
    }

    /// <summary>Else whoever waits for many would hardly see it, though nothing can be pressed.</summary>
    [Fact]
    public void TheBusySignStaysFromOneAnswerToTheNextQuestion()
    {
        UIIndicator.Instance.StartIndicator();
        Node sign = app.Root.FindDeep("ani")!;
        Pass(0.6f);
        // The gap is so short that the waiting goes on: 0.6 seconds before it and 0.6 after it are
        // enough to bring up the sign.
        GoOn(pause: 0);
        Pass(0.6f);
        Assert.True(sign.ActiveInTree);
        GoOn(pause: 0);
        Assert.True(sign.ActiveInTree);
        // After a whole second without a question the waiting begins anew, so the sign is hidden
        // again.
        GoOn(pause: 1);
        Assert.Equal((true, false), (UIIndicator.Instance.IsShown, sign.Active));

        void GoOn(float pause)
        {
            UIIndicator.Instance.StopIndicator();
            Pass(pause);
            UIIndicator.Instance.StartIndicator();
        }
    }

    [Fact]
    public void TheLoadingBarFollowsFilesOrTheDownload()
    {
        // Both calls come before Show and have to do no harm.
        UIWindowLoading.SetProgress(1);
        UIWindowLoading.End();
        UIWindowLoading.Show();
        UIWindowLoading window = UIWindowLoading.Instance!;

        // Without a download the files count: 3 of 12 is 0.25, and the 0.5 is ignored. During a
        // download it is the other way round.
        UIWindowLoading.SetDownloadProgress(3, 12, 0.5f);
        Assert.Equal(("Preparing", 0.25f), (window.mPatchLabel!.Text, window.mPatchSlider!.Value));

        window.IsDownloading = true;
        UIWindowLoading.SetDownloadProgress(0, 12, 0.5f);
        Assert.Equal(("Loading", 0.5f), (window.mPatchLabel.Text, window.mPatchSlider.Value));
        UIWindowLoading.SetDownloadCount(3, 12);
        Assert.Equal("Loading(3/12)", window.mPatchLabel.Text);

        UIWindowLoading.End();
        // A second End must be harmless.
        UIWindowLoading.End();
        Assert.True(UIWindowLoading.IsEnded());
        Assert.False(window.Exists);
    }

    /// <summary>
    /// The extra 0.02 seconds make sure that what is due at the given time has happened. Even
    /// Pass(0) moves the clock.
    /// </summary>
    private void Pass(float seconds) => app.StepFor(seconds + 0.02f);
}
