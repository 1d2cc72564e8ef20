namespace Game.UI.Dialogs;

public sealed class UIWindowFadeData : IUIInfoData
{
    public Fade mFadeActionType;
    public float mDuration;
    public float mStartDelay;

    /// <summary>How long the screen stays covered on the way there and back.</summary>
    public float mDelayTillEnd;

    /// <summary>The screen is clear again.</summary>
    public Action? mFadeInCallBack;

    /// <summary>The screen is covered.</summary>
    public Action? mFadeOutCallBack;
}

/// <summary>
/// Covers the whole screen. A fade to covered that is asked for during another waits its turn, because a change
/// of scene hangs on its callback; other fades are dropped then, which guards against double taps.
/// </summary>
[Window(10000)]
public sealed class UIWindowFade : UIBaseWindow
{
    [Required]
    public FadeAction? mFade;

    private readonly Queue<UIWindowFadeData> waiting = new();

    public override bool IgnoreBanner => true;

    public override void SetInfo(IUIInfoData? data)
    {
        if (data == null)
            return;
        if (data is not UIWindowFadeData fade)
        {
            Close();
            return;
        }
        if (mFade is { mIsPlaying: true })
        {
            if (fade.mFadeActionType == Fade.Out)
                waiting.Enqueue(fade);
            return;
        }
        base.SetInfo(data);
        Play(fade);
    }

    public override bool OnKeyEscapeExcute() => true;
    public override bool OnKeyConfirmExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    /// <summary>Whether no fade is playing and the last one ended there.</summary>
    public bool IsFadeStateEnd(Fade state) => mFade == null || (!mFade.mIsPlaying && mFade.IsFadeState(state));

    protected override void OnCreated() => mFade?.Ended.Add(PlayNext);

    private void Play(UIWindowFadeData fade)
    {
        if (fade.mFadeActionType == Fade.Out && mFade?.IsFadeState(Fade.Out) == true)
        {
            // It is dark already.
            fade.mFadeOutCallBack?.Invoke();
            PlayNext();
            return;
        }
        fade.mFadeInCallBack = Close;
        mFade?.Play(fade);
    }

    private void PlayNext()
    {
        if (mFade is { mIsPlaying: true } || !waiting.TryDequeue(out UIWindowFadeData? next))
            return;
        // The last fade may have closed the window.
        Node.Active = true;
        SetInfo(next);
    }
}
