namespace Game.UI.Dialogs;

/// <summary>
/// Covers the windows while the player has to wait for an answer, so that nothing can be pressed twice.
/// Dialogs lie above it.
/// </summary>
public sealed class UIIndicator : MonoSingleton<UIIndicator>
{
    private const string TEMPLATE = "ui/prefabs/indicator";
    private const int TEXT_LOADING = 100000095;
    private const float UNSEEN_TIME = 1;
    private const float AFTER_TIME_OUT = 0.1f;

    /// <summary>Seconds between an answer and the next question in which the player goes on waiting.</summary>
    private const float SAME_WAIT = 0.1f;

    private Node? mIndicator;
    private Node? mIndicatorAni;
    private Routine? mCorPlay;
    private double began;
    private double ended = double.NegativeInfinity;

    public bool IsShown => mIndicator.Live is { Active: true };

    /// <summary>
    /// Takes all touches at once; the sign itself comes a second later unless it is wanted immediately. Many answers may be needed
    /// for one thing, and it stays until the last.
    /// </summary>
    public void StartIndicator(bool isImmediate = false, float timeoutSec = -1, [TextId] int strKey = TEXT_LOADING)
    {
        if (mIndicator.Live == null)
            Create();
        mIndicatorAni?.Get<UILocailLabel>(Search.BelowWithHidden).SetText(GameTableManager.GetText(strKey));
        if (!IsShown && App.Now(Clock.Ui) > ended + SAME_WAIT)
            began = App.Now(Clock.Ui);
        mIndicator.SetActiveSelf(true);
        mCorPlay?.Stop();
        if (timeoutSec <= 0)
            timeoutSec = GameTableManager.Instance.PlatformWebRequestTimeOut + AFTER_TIME_OUT;
        mCorPlay = Run(Play(isImmediate, timeoutSec));
    }

    /// <summary>With the check, it stays while the player waits for more.</summary>
    public void StopIndicator(bool isCheckPacket = false)
    {
        if (isCheckPacket && WebManager.Instance.IsAwaited)
            return;
        if (IsShown)
            ended = App.Now(Clock.Ui);
        mIndicator.SetActiveSelf(false);
        mCorPlay?.Stop();
        mCorPlay = null;
    }

    private void Create()
    {
        if (UIRootDontDestory.GetTransform() is not { } root)
            return;
        mIndicator = SceneObjectFactory.CreateObject(TEMPLATE, bundle: false, root);
        mIndicatorAni = mIndicator?.Find("ani");
    }

    private IEnumerator<Wait> Play(bool isImmediate, float timeoutSec)
    {
        float unseen = isImmediate ? 0 : (float)Math.Max(0, began + UNSEEN_TIME - App.Now(Clock.Ui));
        mIndicatorAni.SetActiveSelf(unseen == 0);
        yield return Wait.Seconds(unseen, Clock.Ui);
        timeoutSec -= unseen;
        mIndicatorAni.SetActiveSelf(true);
        yield return Wait.Seconds(timeoutSec, Clock.Ui);
        StopIndicator();
    }
}
