namespace Ways;

/// <summary>Looks for buttons as a player does: by what he sees, and whether his finger gets there.</summary>
internal static class Buttons
{
    /// <param name="window">Where it is.</param>
    /// <param name="name">Its node or one above it, with a part of the path before it if need be.</param>
    /// <param name="place">Which of those that bear the name.</param>
    public static TouchArea? Find(UIBaseWindow window, string name, int place = 0) =>
        window.Node.GetAll<TouchArea>().Where(area => $"{PathOf(area.Node, window.Node)}/".Contains($"/{name}/")).ElementAtOrDefault(place);

    /// <summary>What keeps a finger from it; empty when nothing does.</summary>
    public static string Hindrance(UIBaseWindow window, string name, int place = 0)
    {
        if (Find(window, name, place) is not { } button)
            return $"isn't there, but {string.Join(", ", window.Node.GetAll<Button>().Select(other => PathOf(other.Node, window.Node)))}";
        App app = App.Current;
        if (!app.Screen.Bounds.Contains(app.Views.FromWorld(button.Middle)))
            return "lies outside of the picture";
        if (!button.Enabled)
            return "takes no touches";
        if (app.Input.Locks.Any && window.mCurrentLayer < SortingLayerType.Top)
            return "is locked";
        return Touch.Find(button.Middle) is not { } top ? "can't be touched"
            : top == button ? ""
            : $"is covered by {PathOf(top.Node, app.Root)}";
    }

    private static string PathOf(Node node, Node top) =>
        node == top || node.Parent == null ? "" : $"{PathOf(node.Parent, top)}/{node.Name}";
}
