namespace Game.UI.Dialogs;

/// <summary>Fades the whole screen, in seconds of real time.</summary>
public static class UIFade
{
    public static void FadeIn(float duration, float delayTillEnd = 0) => FadeAction(new UIWindowFadeData
    {
        mFadeActionType = Fade.In,
        mDuration = duration,
        mDelayTillEnd = delayTillEnd,
    });

    /// <summary>Leaves the screen covered. The callback always comes, also when another fade is under way.</summary>
    public static void FadeOut(Action? fadeOutCallBack, float duration, float startDelay = 0) => FadeAction(new UIWindowFadeData
    {
        mFadeActionType = Fade.Out,
        mDuration = duration,
        mStartDelay = startDelay,
        mFadeOutCallBack = fadeOutCallBack,
    });

    /// <summary>Covers the screen, calls back, and clears it again. Does nothing during another fade.</summary>
    public static void FadeInOut(Action? fadeOutCallBack, float duration, float startDelay, float delayTillEnd) =>
        FadeAction(new UIWindowFadeData
        {
            mFadeActionType = Fade.InOut,
            mDuration = duration,
            mStartDelay = startDelay,
            mDelayTillEnd = delayTillEnd,
            mFadeOutCallBack = fadeOutCallBack,
        });

    public static void FadeAction(UIWindowFadeData fadeData)
    {
        if (Window is not { } window)
        {
            // Without a curtain the play goes on all the same.
            if (UIManager.Instance.OpenModalWindow<UIWindowFade>(fadeData) == null)
            {
                fadeData.mFadeInCallBack?.Invoke();
                fadeData.mFadeOutCallBack?.Invoke();
            }
            return;
        }
        window.Node.Active = true;
        window.SetInfo(fadeData);
    }

    /// <summary>Out: the screen is covered now; None: the last fade has cleared it.</summary>
    public static bool IsFadeStateEnd(Fade state) => Window?.IsFadeStateEnd(state) == true;

    private static UIWindowFade? Window => UIManager.Instance.FindUIWindow<UIWindowFade>(active: false);
}
