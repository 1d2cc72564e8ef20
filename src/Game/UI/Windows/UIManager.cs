namespace Game.UI.Windows;

/// <summary>
/// Opens windows by their class, stacks them in layers and bands, and keeps those that were closed for the
/// next time.
/// </summary>
public sealed partial class UIManager : Singleton<UIManager>
{
    private const SortingLayerType HIGHEST_UNDER_TOP = SortingLayerType.Middle;

    private readonly UIResource mResource = new();
    private readonly Dictionary<SortingLayerType, Node> mParentList = [];
    private readonly Dictionary<Type, List<UIBaseWindow>> mWindowPoolList = [];

    /// <summary>From the top down.</summary>
    private readonly WindowBand[] mActiveUIList =
    [
        .. from layer in Enum.GetValues<SortingLayerType>().OrderDescending()
           from order in Enum.GetValues<LayerInOrderType>().OrderDescending()
           select new WindowBand(layer, order),
    ];

    private IDisposable? mBackKey;
    private IDisposable? mConfirmKey;

    /// <summary>The top window for which the goods bar was last chosen.</summary>
    private UIBaseWindow? mTopUI;

    /// <summary>The view of the interface. A running stage brings its own.</summary>
    public View? UIMainCamera { get; set; }

    /// <summary>While a stage runs, the back key never asks whether to quit.</summary>
    public bool QuitDialogLocked { get; set; }

    public void Initialize()
    {
        Node root = UIRootDontDestory.GetOrCreate().Node;
        foreach (SortingLayerType layer in Enum.GetValues<SortingLayerType>().Where(layer => layer != SortingLayerType.None))
        {
            if (!mParentList.ContainsKey(layer))
                mParentList[layer] = root.Find($"{layer}") ?? new Node($"{layer}", root);
        }
        UIMainCamera = UIRootDontDestory.GetUIMainCamera();
        App.Current.Input.Locks.FreeFrom = Layer.Top;
        mBackKey ??= UIEvent.AddEvent<EventEscape>(_ => OnEscape());
        mConfirmKey ??= App.Current.Input.Confirm.Add(OnConfirm);
    }

    /// <summary>Opens the one window of the class. If it is open already, it comes on top with the new data.</summary>
    public T? OpenModalWindow<T>(
        IUIInfoData? param = null, SortingLayerType LayerType = SortingLayerType.None,
        LayerInOrderType orderType = LayerInOrderType.None, Action? successCallback = null) where T : UIBaseWindow =>
        OpenModalWindow(typeof(T), param, LayerType, orderType, successCallback) as T;

    public UIBaseWindow? OpenModalWindow(
        Type uitype, IUIInfoData? param = null, SortingLayerType LayerType = SortingLayerType.None,
        LayerInOrderType orderType = LayerInOrderType.None, Action? successCallback = null) =>
        OpenWindow(uitype, param, LayerType, orderType, successCallback, isModal: true);

    /// <summary>Opens another window of the class when those there are in use.</summary>
    public T? OpenModelessWindow<T>(
        IUIInfoData? param = null, SortingLayerType LayerType = SortingLayerType.None,
        LayerInOrderType orderType = LayerInOrderType.None, Action? successCallback = null) where T : UIBaseWindow =>
        OpenWindow(typeof(T), param, LayerType, orderType, successCallback, isModal: false) as T;

    /// <summary>The oldest window of the class that fits.</summary>
    public T? FindUIWindow<T>(bool active, Predicate<T>? predicate = null) where T : UIBaseWindow
    {
        foreach (UIBaseWindow window in PoolOf(typeof(T)))
        {
            if (window is T { Exists: true } found && (!active || found.Node.Active) && predicate?.Invoke(found) != false)
                return found;
        }
        return null;
    }

    public List<UIBaseWindow>? GetPoolListClass(Type type) => mWindowPoolList.GetValueOrDefault(type);

    /// <summary>The first window that passes, from the top down.</summary>
    public UIBaseWindow? FindFromTop(Predicate<UIBaseWindow> isTarget)
    {
        foreach (WindowBand band in mActiveUIList)
        {
            // The test may close windows.
            for (int i = band.Windows.Count - 1; i >= 0; i--)
            {
                if (i < band.Windows.Count && band.Windows[i] is { Exists: true } window && isTarget(window))
                    return window;
            }
        }
        return null;
    }

    public UIBaseWindow? GetTopUI() => FindFromTop(window => window is not UIWindowFade && window.IsKeyEscapeExcute());

    /// <summary>What the player looks at. Unlike the top one it may be a window that leaves goods and banner as they are.</summary>
    public UIBaseWindow? GetSeenUI() =>
        FindFromTop(window => window is not UIWindowFade && (window is UIClosableWindow || window.IsKeyEscapeExcute()));

    public UIBaseWindow? GetTopUIForBannerCondition() =>
        FindFromTop(window => !window.IgnoreBanner && window.IsKeyEscapeExcute());

    /// <summary>Takes a window from the open ones and hides it, without its closing or any callback.</summary>
    public void InActiveWindow(UIBaseWindow window, bool isDepthSorting)
    {
        BandOf(window).Remove(window, isDepthSorting);
        window.mDepthSetting = false;
        window.Node.Active = false;
    }

    public void InActiveWindow(SortingLayerType startLayer, SortingLayerType endLayer)
    {
        foreach (UIBaseWindow window in OpenWindows(startLayer, endLayer))
            InActiveWindow(window, isDepthSorting: false);
    }

    public void InActiveWindowSubTopLayer() => InActiveWindow(SortingLayerType.Default, HIGHEST_UNDER_TOP);

    /// <summary>Destroys one window and forgets it.</summary>
    public void RemoveUI(UIBaseWindow window)
    {
        if (!window.Exists)
            return;
        InActiveWindow(window, isDepthSorting: true);
        PoolOf(window.GetType()).Remove(window);
        window.Node.Destroy();
    }

    /// <summary>Destroys every window of the class.</summary>
    public void RemoveUI(Type type)
    {
        foreach (UIBaseWindow window in PoolOf(type).ToArray())
            RemoveUI(window);
    }

    /// <summary>Destroys the windows of these layers, open or not, and forgets those that mustn't be destroyed.</summary>
    public void RemoveUI(SortingLayerType startLayer, SortingLayerType endLayer)
    {
        foreach (UIBaseWindow window in mWindowPoolList.Values.SelectMany(pool => pool).ToArray())
        {
            if (window.mCurrentLayer < startLayer || window.mCurrentLayer > endLayer)
                continue;
            if (window.isSelfDestroy)
                RemoveUI(window);
            else
                PoolOf(window.GetType()).Remove(window);
        }
    }

    /// <summary>What every scene does when it is left. Dialogs of the top layer stay.</summary>
    public void RemoveUISubTopLayer() => RemoveUI(SortingLayerType.Default, HIGHEST_UNDER_TOP);

    public void RemoveAllUI() => RemoveUI(SortingLayerType.Default, SortingLayerType.Top);

    /// <summary>Forgets a window that is being destroyed by other means.</summary>
    public void RemovePoolDestroy(UIBaseWindow window)
    {
        if (window.Node.Active)
            InActiveWindow(window, isDepthSorting: false);
        PoolOf(window.GetType()).Remove(window);
        if (window.isSelfDestroy)
            window.Node.Destroy();
    }

    /// <summary>Makes a window ahead of its use.</summary>
    public void PreLoading(iUIPrefab row)
    {
        if (mResource.GetResourceType(row.GetIndex()) is not { } type || PoolOf(type).Exists(window => window.Exists))
            return;
        if (Create(row) is not { } window)
            return;
        PoolOf(type).Add(window);
        SetWindowParent(window, SortingLayerType.None, LayerInOrderType.None);
    }

    /// <summary>Shows the goods that suit the top window, when that is another one than before.</summary>
    public void SendTopWidgetSendEvent(bool force)
    {
        if (GetTopUI() is not { } top || (top == mTopUI && !force))
            return;
        mTopUI = top;
        if (GameTableManager.Instance.GetWidgetSwitchTable(top.Node.Name) is { widgetList: { } goods })
            UIUtils.CreateTopWidgetUI(goods, top.mCurrentLayer);
    }

    /// <summary>Shows or hides the interface's own view.</summary>
    public static void SetActiveUICamera(bool active) => (IsInstance() ? Instance.UIMainCamera.Live : null)?.Node.SetActiveSelf(active);

    /// <summary>A window has been shown: it joins the open ones.</summary>
    internal void OnCreateUIStart(UIBaseWindow window)
    {
        if (window.mCurrentLayer == SortingLayerType.None)
        {
            // It stood in a scene and was never opened.
            window.mCurrentLayer = window.GetAwakeLayer();
            window.mCurrentOrder = window.GetAwakeOrder();
            window.SetInfo(null);
        }
        List<UIBaseWindow> pool = PoolOf(window.GetType());
        if (!pool.Contains(window))
            pool.Add(window);
        BandOf(window).Add(window);
        SendTopWidgetSendEvent(force: false);
    }

    private UIBaseWindow? OpenWindow(
        Type type, IUIInfoData? param, SortingLayerType layer, LayerInOrderType order, Action? opened, bool isModal)
    {
        if (mResource.GetPrefabData(type) is not { } row)
        {
            Log.Error($"{type.Name} has no row in the window table");
            return null;
        }
        UIBaseWindow? window = PoolOf(type).FindLast(other => other.Exists && (isModal || !other.Node.Active));
        if (window != null)
            InActiveWindow(window, isDepthSorting: false);
        else
            window = Create(row);
        if (window == null)
            return null;
        SetWindowParent(window, layer, order);
        window.Node.Active = true;
        window.SetInfo(param);
        window.OnTopUI();
        opened?.Invoke();
        return window;
    }

    private static UIBaseWindow? Create(iUIPrefab row)
    {
        if (ResourcesManager.LoadCache<Template>(row.GetPath(), row.GetBundle()) is not { } template)
            return null;
        Node node = template.Create(active: false);
        if (node.Get<UIBaseWindow>() is { } window)
            return window;
        Log.Error($"Template '{template.Name}' has no window on its root");
        node.Destroy();
        return null;
    }

    private void SetWindowParent(UIBaseWindow window, SortingLayerType layer, LayerInOrderType order)
    {
        window.mCurrentLayer = layer == SortingLayerType.None ? window.GetAwakeLayer() : layer;
        window.mCurrentOrder = order == LayerInOrderType.None ? window.GetAwakeOrder() : order;
        if (mParentList.GetValueOrDefault(window.mCurrentLayer).Live is not { } parent)
            return;
        window.Node.SetParent(parent);
        window.Node.Position = Vector2.Zero;
        window.Node.Rotation = 0;
        window.Node.Scale = Vector2.One;
    }

    /// <summary>From the top down, newest first.</summary>
    private List<UIBaseWindow> OpenWindows(SortingLayerType from, SortingLayerType to) =>
    [
        .. mActiveUIList.Where(band => band.Layer >= from && band.Layer <= to)
            .SelectMany(band => Enumerable.Reverse(band.Windows))
            .Where(window => window.Exists),
    ];

    private WindowBand BandOf(UIBaseWindow window) =>
        Array.Find(mActiveUIList, band => band.Layer == window.mCurrentLayer && band.Order == window.mCurrentOrder)!;

    private List<UIBaseWindow> PoolOf(Type type)
    {
        if (!mWindowPoolList.TryGetValue(type, out List<UIBaseWindow>? pool))
            mWindowPoolList[type] = pool = [];
        pool.RemoveAll(window => !window.Exists);
        return pool;
    }
}
