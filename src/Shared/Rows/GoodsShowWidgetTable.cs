namespace Shared.Rows;

/// <summary>What the goods bar shows above a window.</summary>
public struct GoodsShowWidgetTable
{
    public int index;

    /// <summary>Nothing reads it.</summary>
    public int lobbyUi;

    /// <summary>1 shows the item in this place of the bar.</summary>
    public int[]? widgetList;

    /// <summary>The window, by its template's name.</summary>
    public string prefabName;
}
