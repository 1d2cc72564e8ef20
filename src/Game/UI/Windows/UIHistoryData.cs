namespace Game.UI.Windows;

/// <summary>An open window, to be opened again later.</summary>
public sealed record UIHistoryData(
    IUIInfoData? mInfoData, SortingLayerType layer, LayerInOrderType order, Type mUIType)
{
    public UIHistoryData(UIBaseWindow window)
        : this(window.GetInfoData(), window.mCurrentLayer, window.mCurrentOrder, window.GetType())
    {
    }
}
