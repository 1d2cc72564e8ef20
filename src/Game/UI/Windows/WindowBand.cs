namespace Game.UI.Windows;

/// <summary>The open windows of one band of a layer, oldest first, and the order of their panels.</summary>
internal sealed class WindowBand(SortingLayerType layer, LayerInOrderType order)
{
    private readonly List<Panel> panels = [];

    public List<UIBaseWindow> Windows { get; } = [];
    public SortingLayerType Layer => layer;
    public LayerInOrderType Order => order;

    public void Add(UIBaseWindow window)
    {
        Windows.Add(window);
        foreach (Panel panel in PanelsOf(window))
        {
            panel.Layer = Engine.Drawing.Layer.Default + (int)layer;
            panels.Add(panel);
            SetOrderDepth(panels.Count - 1);
        }
    }

    /// <summary>With sorting, the panels above close up.</summary>
    public void Remove(UIBaseWindow window, bool isDepthSorting)
    {
        bool wasNewest = Windows.Count > 0 && Windows[^1] == window;
        Windows.Remove(window);
        foreach (Panel panel in PanelsOf(window))
            panels.Remove(panel);
        if (isDepthSorting && !wasNewest)
            DepthSorting();
    }

    private static IEnumerable<Panel> PanelsOf(UIBaseWindow window) =>
        window.mPanel == null ? window.mChildPanel : window.mChildPanel.Prepend(window.mPanel);

    private void DepthSorting()
    {
        panels.RemoveAll(panel => !panel.Exists);
        for (int i = 0; i < panels.Count; i++)
            SetOrderDepth(i);
    }

    private void SetOrderDepth(int i) =>
        panels[i].Order = (int)order + (i == 0 ? 0 : Math.Max(i, panels[i - 1].Order));
}
