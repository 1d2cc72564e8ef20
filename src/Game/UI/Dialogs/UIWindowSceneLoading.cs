namespace Game.UI.Dialogs;

/// <summary>Covers the change from the town to a stage and back, with a tip to look at.</summary>
[Window(20005)]
public sealed class UIWindowSceneLoading : UIBaseWindow
{
    private const float HIDE_TIME = 0.2f;

    /// <summary>Has a parameter "show".</summary>
    public Animator? mAni;
    public Widget? mTipRender;

    private Action? mDestoryAction;

    public static void Show() => UIManager.Instance.OpenModalWindow<UIWindowSceneLoading>();

    /// <summary>Calls back when the window has gone. Does nothing when none is open.</summary>
    public static void End(Action? destoryAction = null) =>
        UIManager.Instance.FindUIWindow<UIWindowSceneLoading>(active: true)?.CloseLoading(destoryAction);

    public override void InActive()
    {
        base.InActive();
        Action? gone = mDestoryAction;
        mDestoryAction = null;
        gone?.Invoke();
    }

    protected override void OnShown()
    {
        base.OnShown();
        mAni?.Set("show", true);
    }

    private void CloseLoading(Action? destoryAction)
    {
        mDestoryAction = destoryAction;
        mAni?.Set("show", false);
        After(HIDE_TIME, Close, nameof(Close), Clock.Ui);
    }
}
