namespace Shared.Rows;

/// <summary>What the goods bar shows above a window.</summary>
public struct GoodsShowWidgetTable
{
    public int index;
    public int lobbyUi;

    /// <summary>1 shows the item in this place of the bar.</summary>
    public int[]? widgetList;
    public string prefabName;
}
