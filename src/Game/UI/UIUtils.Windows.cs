namespace Game.UI;

// Opening windows and shielding them.
public static partial class UIUtils
{
    private const string CLICK_LOCK = "UIUtils.ClickLock";

    /// <summary>Whether any reason keeps the player from touching windows.</summary>
    public static bool GetClickLock() => App.Current.Input.Locks.Any;

    /// <summary>Stops all touches below the top layer. A lock with an owner goes when that is hidden.</summary>
    public static void SetClickLock(bool isLock, Component? owner = null)
    {
        if (isLock)
            App.Current.Input.Lock(CLICK_LOCK, owner);
        else
            App.Current.Input.Unlock(CLICK_LOCK);
    }

    /// <summary>Whether a fade, the name or a loading window covers the screen, or is about to.</summary>
    public static bool IsCurtainDown => UIManager.Instance.FindUIWindow<UIWindowFade>(active: true) != null || IsLoadingShown;

    /// <summary>Whether the name or a loading window covers the screen.</summary>
    public static bool IsLoadingShown => UIManager.Instance.FindUIWindow<UIWindowSplash>(active: true) != null
        || UIWindowSceneLoading.IsOpen || !UIWindowLoading.IsEnded();

    /// <summary>Shows these goods above a window. All that opens later covers them, unless it wants them itself.</summary>
    /// <param name="widgetList">1 for each place of the bar that is shown.</param>
    /// <param name="layer">That of the window; none leaves the bar where it is.</param>
    public static void CreateTopWidgetUI(int[] widgetList, SortingLayerType layer = SortingLayerType.None)
    {
        UIWindowTopWidgetData data = new() { mTopWidgetType = widgetList };
        UIWindowTopWidget? bar = UIManager.Instance.FindUIWindow<UIWindowTopWidget>(active: true);
        if (bar != null && (layer == SortingLayerType.None || layer == bar.mCurrentLayer))
            bar.SetTopWidgetData(data);
        else
            UIManager.Instance.OpenModalWindow<UIWindowTopWidget>(data, layer, LayerInOrderType.Front);
    }

    /// <summary>Lets the stars for a repair fly from the goods bar. False without a bar: then they come from elsewhere.</summary>
    public static bool TopWidgetUIDirectMoveStart(int floorIDX, int step) =>
        UIManager.Instance.FindUIWindow<UIWindowTopWidget>(active: true)?.DirectStarMove(floorIDX, step) == true;

    /// <summary>Calls after some seconds of real time, whatever happens to the windows.</summary>
    public static void DelayUnScaledTime(float time, Action? callBack)
    {
        if (callBack != null)
            EffectManager.Instance.After(time, callBack, clock: Clock.Ui);
    }
}
