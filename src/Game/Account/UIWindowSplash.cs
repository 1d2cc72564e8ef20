namespace Game.Account;

/// <summary>Shows the game's name for a moment, and goes by itself.</summary>
[Window(20000)]
public sealed class UIWindowSplash : UIBaseWindow
{
    [Required]
    public Panel? mFirstFadePanel;

    /// <summary>How much of a fade is done in a second.</summary>
    public float mFadeValocity = 2;
    public float mFadeWait = 0.5f;

    private Action? mSplashFinishCallback;

    public void SetSplashFinishEvent(Action? callback) => mSplashFinishCallback = callback;

    protected override void OnStart()
    {
        base.OnStart();
        Run(Play());
    }

    private IEnumerator<Wait> Play()
    {
        mFirstFadePanel!.Alpha = 0;
        yield return Wait.Frame;
        yield return Wait.For(Run(Fade(passed => passed)));
        yield return Wait.Seconds(mFadeWait);
        yield return Wait.For(Run(Fade(passed => MathF.Sqrt(1 - passed * passed))));
        Once.Call(ref mSplashFinishCallback);
        Close();
    }

    private IEnumerator<Wait> Fade(Func<float, float> alphaAt)
    {
        float passed = 0;
        while (passed < 1)
        {
            // A game that stands still would never see the end.
            passed = App.TimeScale == 0 || mFadeValocity <= 0 ? 1 : Math.Min(1, passed + App.Delta() * mFadeValocity);
            mFirstFadePanel!.Alpha = alphaAt(passed);
            yield return Wait.Frame;
        }
    }
}
