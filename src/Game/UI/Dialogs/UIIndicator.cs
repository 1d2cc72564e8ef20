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

    private Node? mIndicator;
    private Node? mIndicatorAni;
    private Routine? mCorPlay;

    public bool IsShown => mIndicator.Live is { Active: true };

    /// <summary>Takes all touches at once; the sign itself comes a second later unless it is wanted immediately.</summary>
    public void StartIndicator(bool isImmediate = false, float timeoutSec = -1, [TextId] int strKey = TEXT_LOADING)
    {
        if (mIndicator.Live == null)
            Create();
        mIndicatorAni?.Get<UILocailLabel>(Search.BelowWithHidden).SetText(GameTableManager.GetText(strKey));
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
        mIndicatorAni.SetActiveSelf(isImmediate);
        if (!isImmediate)
        {
            yield return Wait.Seconds(UNSEEN_TIME, Clock.Ui);
            timeoutSec -= UNSEEN_TIME;
        }
        mIndicatorAni.SetActiveSelf(true);
        yield return Wait.Seconds(timeoutSec, Clock.Ui);
        StopIndicator();
    }
}
