namespace Ways;

/// <summary>Looks for buttons as a player does: by what he sees, and whether his finger gets there.</summary>
internal static class Buttons
{
    /// <param name="window">Where it is.</param>
    /// <param name="name">Its node or one above it, with a part of the path before it if need be.</param>
    /// <param name="place">Which of those that bear the name.</param>
    public static TouchArea? Find(UIBaseWindow window, string name, int place) =>
        window.Node.GetAll<TouchArea>().Where(area => $"{PathOf(area.Node, window.Node)}/".Contains($"/{name}/")).ElementAtOrDefault(place);

    /// <summary>What keeps a finger from it; empty when nothing does.</summary>
    public static string Hindrance(UIBaseWindow window, string name, int place = 0) => Find(window, name, place) is not { } button
        ? $"isn't there, but {string.Join(", ", window.Node.GetAll<Button>().Select(other => PathOf(other.Node, window.Node)))}"
        : App.Current.Input.Locks.Any && window.mCurrentLayer < SortingLayerType.Top ? "is locked"
        : Hindrance(button);

    public static string Hindrance(TouchArea button)
    {
        App app = App.Current;
        return !app.Screen.Bounds.Contains(app.Views.FromWorld(button.Middle)) ? "lies outside of the picture"
            : !button.Enabled ? "takes no touches"
            : Touch.Find(button.Middle) is not { } top ? "can't be touched"
            : top == button ? ""
            : $"is covered by {PathOf(top.Node, app.Root)}";
    }

    public static string PathOf(Node node, Node top) =>
        node == top || node.Parent == null ? "" : $"{PathOf(node.Parent, top)}/{node.Name}";
}
