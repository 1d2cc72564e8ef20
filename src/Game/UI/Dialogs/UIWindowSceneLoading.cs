namespace Game.UI.Dialogs;

/// <summary>Covers the change from the town to a stage and back, with a tip to look at.</summary>
[Window(20005)]
public sealed class UIWindowSceneLoading : UIBaseWindow
{
    private const float HIDE_TIME = 0.2f;

    /// <summary>Has a parameter "show".</summary>
    public Animator? mAni;
    public Picture? mTipRender;

    private Action? mDestoryAction;

    public static bool IsOpen => UIManager.Instance.FindUIWindow<UIWindowSceneLoading>(active: true) != null;

    public static void Show() => UIManager.Instance.OpenModalWindow<UIWindowSceneLoading>();

    /// <summary>Calls back when the window has gone. Does nothing when none is open.</summary>
    public static void End(Action? destoryAction = null) =>
        UIManager.Instance.FindUIWindow<UIWindowSceneLoading>(active: true)?.CloseLoading(destoryAction);

    public override void SetInfo(IUIInfoData? data)
    {
        int most = Math.Max(1, GameTableManager.Instance.ContentsConf?.loadingTipMax ?? 1);
        string picture = $"images/loading/Loading_{1 + App.Rng.Int(most):D2}.png";
        mTipRender.SetTexture(ResourcesManager.LoadBundle<Page>(picture));
        base.SetInfo(data);
    }

    /// <summary>Nobody means to close what is hidden behind the curtain.</summary>
    public override bool OnKeyEscapeExcute() => true;
    public override bool OnKeyConfirmExcute() => true;

    public override void InActive()
    {
        base.InActive();
        Once.Call(ref mDestoryAction);
    }

    protected override void OnShown()
    {
        base.OnShown();
        // The next change of scene may begin while the last one is being uncovered.
        CallOff(nameof(Close));
        mAni?.Set("show", true);
    }

    private void CloseLoading(Action? destoryAction)
    {
        mDestoryAction += destoryAction;
        mAni?.Set("show", false);
        After(HIDE_TIME, Close, nameof(Close), Clock.Ui);
    }
}
