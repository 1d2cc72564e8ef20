namespace Game.Ads;

/// <summary>Stands in for an advert: a helper sings, and then there is the gift. Whoever doesn't want to wait gets it as well.</summary>
[Window(30068)]
public sealed class UIAdLoadingPopup : UIBaseWindow
{
    private const int SECONDS = 20;
    private const short SINGER = 210;
    [SoundId] private const int SONG = 128;

    public Label? mRemainTime;

    /// <summary>What is left of the film, as a share.</summary>
    public Sprite? mReel;

    /// <summary>Where she stands.</summary>
    public Node mStage = null!;

    private long mCloseTime;
    private Action? mCloseCallBack;
    private Action? abandoned;
    private StoryCharacterBase? singer;

    /// <summary>Whether somebody waits for what comes of it.</summary>
    public bool IsPromising => mCloseCallBack != null;

    /// <param name="callback">Called when the wait is over.</param>
    /// <param name="left">Called instead when the window goes in another way.</param>
    public void SetInfo(Action? callback, Action? left = null)
    {
        mCloseCallBack = callback;
        abandoned = left;
        mCloseTime = ServerClock.Seconds + SECONDS;
        ShowTime();
        singer ??= StoryCharacterBase.Create(SINGER, mStage);
        singer?.SetSpeaking(true);
        SoundManager.Instance.PlaySound(SONG);
    }

    public void OnClose()
    {
        if (mIsClose)
            return;
        abandoned = null;
        Close();
        Once.Call(ref mCloseCallBack);
    }

    /// <summary>The window below doesn't hear the key.</summary>
    public override bool OnKeyEscapeExcute() => true;
    public override bool IsKeyEscapeExcute() => true;

    public override bool OnKeyConfirmExcute()
    {
        OnClose();
        return true;
    }

    protected override void OnFrame()
    {
        if (mIsClose || mCloseTime == 0)
            return;
        if (ServerClock.Seconds > mCloseTime)
            OnClose();
        else
            ShowTime();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        SoundManager.Instance.StopSound(SONG);
        mCloseTime = 0;
        mCloseCallBack = null;
        Once.Call(ref abandoned);
    }

    private void ShowTime()
    {
        long left = Math.Max(0, mCloseTime - ServerClock.Seconds);
        mRemainTime.SetText($"{left}");
        mReel?.Fill = left / (float)SECONDS;
    }
}
