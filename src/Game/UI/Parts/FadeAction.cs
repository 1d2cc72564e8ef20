namespace Game.UI.Parts;

/// <summary>Covers and uncovers what lies below with a sprite, on real time.</summary>
public sealed class FadeAction : Component
{
    [Required]
    public Widget? mSpriteFade;

    private Fade mState;
    private UIWindowFadeData mFadeData = new();
    private Routine? routine;
    private Tween? change;

    public bool mIsPlaying { get; private set; }

    /// <summary>Raised after the callbacks, when nothing is left to play.</summary>
    public Signal Ended { get; } = new();

    /// <summary>None: the last fade left the screen clear; Out: it covered it, or is on its way there.</summary>
    public bool IsFadeState(Fade state) => mState == state;

    /// <summary>Does nothing while a fade is playing.</summary>
    public void Play(UIWindowFadeData data)
    {
        if (mIsPlaying)
            return;
        mFadeData = data;
        if (data.mFadeActionType == Fade.In)
            Uncover(data.mStartDelay);
        else
            Start(Fade.Out, 0, 1, data.mStartDelay, OnCovered);
    }

    /// <summary>Breaks off a fade and goes back to clear from where it is.</summary>
    public void StopOutFade(float time, Action? stopOutCallBack)
    {
        routine?.Stop();
        change?.Kill();
        mFadeData = new UIWindowFadeData { mFadeActionType = Fade.In, mDuration = time, mFadeInCallBack = stopOutCallBack };
        Start(Fade.In, mSpriteFade?.Alpha ?? 0, 0, delay: 0, OnUncovered);
    }

    protected override void OnHidden()
    {
        change?.Kill();
        mIsPlaying = false;
        mState = Fade.None;
    }

    private void Uncover(float delay) => Start(Fade.In, 1, 0, delay, OnUncovered);

    private void Start(Fade state, float from, float to, float delay, Action finished)
    {
        mState = state;
        mIsPlaying = true;
        mSpriteFade?.Alpha = from;
        routine = Run(Play(from, to, delay, finished));
    }

    private IEnumerator<Wait> Play(float from, float to, float delay, Action finished)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay, Clock.Ui);
        change = Change(Node, share => mSpriteFade?.Alpha = from + (to - from) * share, mFadeData.mDuration);
        yield return Wait.For(change);
        finished();
    }

    private void OnCovered()
    {
        bool goesOn = mFadeData.mFadeActionType == Fade.InOut;
        if (goesOn)
            Uncover(mFadeData.mDelayTillEnd);
        else
            mIsPlaying = false;
        Once.Call(ref mFadeData.mFadeOutCallBack);
        if (!goesOn)
            Ended.Raise();
    }

    private void OnUncovered()
    {
        mState = Fade.None;
        mIsPlaying = false;
        Once.Call(ref mFadeData.mFadeInCallBack);
        Ended.Raise();
    }
}
