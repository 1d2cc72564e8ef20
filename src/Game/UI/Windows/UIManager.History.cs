namespace Game.UI.Windows;

// Full-screen pages put the windows below away and bring them back when they close.
public sealed partial class UIManager
{
    private const float FADE_TIME = 0.2f;
    private const float DARK_TIME = 0.5f;

    private readonly Stack<List<UIHistoryData>> mHistory = new();

    public T? HistorySaveAndOpenWindow<T>(
        IUIInfoData? param = null, SortingLayerType LayerType = SortingLayerType.None,
        LayerInOrderType orderType = LayerInOrderType.None, Action? successCallback = null) where T : UIBaseWindow
    {
        HistorySave();
        return OpenModelessWindow<T>(param, LayerType, orderType, successCallback);
    }

    public void HistorySave()
    {
        List<UIBaseWindow> windows = OpenWindows(SortingLayerType.None, HIGHEST_UNDER_TOP);
        foreach (UIBaseWindow window in windows)
            window.PreDeactive();
        windows.Reverse();
        // What is on its way out doesn't come back.
        mHistory.Push([.. windows.Where(window => !window.mIsClose).Select(window => new UIHistoryData(window))]);
        InActiveWindowSubTopLayer();
    }

    public void LoadHistory() => UIFade.FadeInOut(LoadHistoryWithoutFadeInOut, FADE_TIME, 0, DARK_TIME);

    public void LoadHistoryWithoutFadeInOut()
    {
        if (!mHistory.TryPop(out List<UIHistoryData>? windows))
            return;
        InActiveWindowSubTopLayer();
        foreach (UIHistoryData window in windows)
            OpenModalWindow(window.mUIType, window.mInfoData, window.layer, window.order);
    }
}
