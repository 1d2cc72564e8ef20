namespace Game.UI.Windows;

/// <summary>
/// A window that the manager opens, stacks and keeps for the next time. Its animator, if it has one, shows it
/// opening and closing; the end of the closing clip hides it.
/// </summary>
public abstract class UIBaseWindow : UIBase
{
    public LayerInOrderType mAwakeOrder = LayerInOrderType.Default;

    /// <summary>Whether the window is destroyed once it has closed.</summary>
    public bool mCloseDestory;

    /// <summary>Has a parameter "on".</summary>
    public Animator? mEnableAni;
    public Panel? mPanel;

    /// <summary>Further panels, which lie above the first.</summary>
    public List<Panel> mChildPanel = [];

    private SortingLayerType? mAwakeLayer;
    private Action? mCloseCallback;
    private Action? mInactiveCallback;
    private IDisposable? mStagePause;

    public SortingLayerType mCurrentLayer { get; internal set; } = SortingLayerType.None;
    public LayerInOrderType mCurrentOrder { get; internal set; } = LayerInOrderType.None;

    /// <summary>Whether the manager counts the window among the open ones.</summary>
    public bool mDepthSetting { get; internal set; }

    /// <summary>Whether the window was closed since it was last shown; its animation may still run.</summary>
    public bool mIsClose { get; private set; }

    /// <summary>Whether a running stage stands still because of this window.</summary>
    public bool mUseStagePause => mStagePause != null;

    /// <summary>Whether the manager's clean-ups destroy the window; else they only forget it.</summary>
    public bool isSelfDestroy { get; set; } = true;

    /// <summary>Whether the advertising banner is shown below the window.</summary>
    public virtual bool HasBanner => false;

    /// <summary>Whether the banner is left as the window below wants it.</summary>
    public virtual bool IgnoreBanner => false;

    public Node? ScaleTransform => mEnableAni?.Node;

    public IUIInfoData? GetInfoData() => mData;
    public SortingLayerType GetAwakeLayer() => mAwakeLayer ??= LayerOf(mPanel);
    public LayerInOrderType GetAwakeOrder() => mAwakeOrder;

    /// <summary>Called once, when the window next closes.</summary>
    public void SetCloseCallBack(Action? callback) => mCloseCallback = callback;

    /// <summary>Called once, when the window is next hidden.</summary>
    public void SetInActiveCallBack(Action? callback) => mInactiveCallback = callback;

    public override void SetInfo(IUIInfoData? data)
    {
        OnCreateUIStart();
        base.SetInfo(data);
    }

    /// <summary>Plays the opening or closing; false when the window has no animator.</summary>
    public bool PlayShowAni(bool isShow)
    {
        if (mEnableAni.Live is not { } animator)
            return false;
        animator.Set("on", isShow);
        return true;
    }

    /// <summary>Joins the open windows, once for each showing.</summary>
    public void OnCreateUIStart()
    {
        if (mDepthSetting)
            return;
        mDepthSetting = true;
        UIManager.Instance.OnCreateUIStart(this);
    }

    /// <summary>Makes a running stage stand still until the window closes.</summary>
    public void SetUseStagePause() => mStagePause ??= Own(StagePause.Instance.Hold());

    public void SendCloseEvent() => UIEvent.Invoke<UICloseEvent>(new UICloseData(GetType()));

    /// <summary>The opening has ended.</summary>
    public virtual void OnEndOpenAni() { }

    /// <summary>Does what the back key does in this window; false leaves the key to the window below.</summary>
    public virtual bool OnKeyEscapeExcute() => false;

    /// <summary>Does what Enter does in this window; false when that is nothing.</summary>
    public virtual bool OnKeyConfirmExcute() => false;

    /// <summary>Whether the window can be the top one, which decides on the goods bar and the banner.</summary>
    public virtual bool IsKeyEscapeExcute() => false;

    /// <summary>The window was opened, above all others of its band.</summary>
    public virtual void OnTopUI()
    {
        if (!IgnoreBanner)
            UIEvent.Invoke<UIActiveBannerEvent>(new UIActiveBannerData(HasBanner));
    }

    /// <summary>Everything below is about to be put away, to come back later.</summary>
    public virtual void PreDeactive() { }

    public virtual void Close()
    {
        // The buttons of a closing window can still be hit.
        if (mIsClose)
            return;
        mIsClose = true;
        ReleaseStagePause();
        if (!PlayShowAni(false))
            InActive();
        Once.Call(ref mCloseCallback);
        SendCloseEvent();
    }

    /// <summary>Hides the window at once. Called directly, it drops the window without its closing and its close callback.</summary>
    public virtual void InActive()
    {
        UIManager manager = UIManager.Instance;
        if (mCloseDestory)
            manager.RemoveUI(this);
        else
            manager.InActiveWindow(this, isDepthSorting: true);
        manager.SendTopWidgetSendEvent(force: false);
        Once.Call(ref mInactiveCallback);
        if (!IgnoreBanner)
            UIEvent.Invoke<UIActiveBannerEvent>(new UIActiveBannerData(manager.GetTopUIForBannerCondition()?.HasBanner == true));
    }

    protected override void OnShown()
    {
        mIsClose = false;
        PlayShowAni(true);
    }

    protected override void OnStart() => OnCreateUIStart();

    protected override void OnHidden() => ReleaseStagePause();

    /// <summary>Shows what is so now, unless the player has left.</summary>
    protected void ShowAnew()
    {
        if (!mIsClose)
            SetInfo(mData);
    }

    private protected void TakeAndRunCloseCallback() => Once.Call(ref mCloseCallback);

    private void ReleaseStagePause()
    {
        mStagePause?.Dispose();
        mStagePause = null;
    }

    private static SortingLayerType LayerOf(Panel? panel) => panel == null
        ? SortingLayerType.None
        : (SortingLayerType)Math.Max((int)SortingLayerType.Default, panel.Layer - Layer.Default);
}
