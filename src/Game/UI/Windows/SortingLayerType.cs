namespace Game.UI.Windows;

/// <summary>The layers of windows, from the bottom.</summary>
public enum SortingLayerType
{
    None = -1,
    Default = 0,
    Back = 1,
    Middle = 2,
    Top = 3,
}

/// <summary>The bands inside a layer. The value is where the panels of a band begin to count.</summary>
public enum LayerInOrderType
{
    None = -1,
    Default = 1,
    Front = 900,
}
