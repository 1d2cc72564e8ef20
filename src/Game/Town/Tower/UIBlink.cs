namespace Game.Town.Tower;

/// <summary>Lets somebody blink who is drawn once with open and once with shut eyes.</summary>
public sealed class UIBlink : Component
{
    private const float BLINK_TIME = 0.13f;

    public Sprite mBody = null!;

    /// <summary>Seconds until the first blink, so that neighbours don't blink in step.</summary>
    public float mFirst = 1.7f;

    private string open = "";
    private string shut = "";
    private double nextBlink;

    /// <summary>Shows a drawing, and now and then for a moment the one with shut eyes.</summary>
    public void Show(string open, string shut)
    {
        this.open = open;
        this.shut = shut;
        mBody.Image = open;
    }

    // Blinking is only for show, and nothing else waits for it.
    protected override bool Idle => true;

    protected override void OnShown() => nextBlink = App.Now() + mFirst;

    protected override void OnFrame()
    {
        double late = App.Now() - nextBlink;
        if (late < 0 || open == "")
            return;
        mBody.Image = late < BLINK_TIME ? shut : open;
        if (late >= BLINK_TIME)
            nextBlink = App.Now() + mFirst + App.Frame % 13 * 0.2;
    }
}
