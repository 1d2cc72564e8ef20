namespace Game.UI.Windows;

// Windows by the names of their classes, for doors that show only once there is something behind them.
public sealed partial class UIManager
{
    public static bool HasWindow(string name) => TypeOf(name) != null;

    /// <summary>Opens a window that may not be there yet.</summary>
    public UIBaseWindow? OpenModalWindow(string name, IUIInfoData? param = null) =>
        TypeOf(name) is { } type ? OpenModalWindow(type, param) : null;

    /// <summary>Opens a page that may not be there yet. What lies below goes only if it is.</summary>
    public UIBaseWindow? HistorySaveAndOpenWindow(string name, IUIInfoData? param = null)
    {
        if (TypeOf(name) is not { } type)
            return null;
        HistorySave();
        return OpenModalWindow(type, param);
    }

    private static Type? TypeOf(string name) =>
        UIResource.GetResourceType(name) is { } type && Instance.mResource.GetPrefabData(type) != null ? type : null;
}
