namespace Ways;

/// <summary>Looks for buttons as a player does: by what he sees, and whether his finger gets there.</summary>
internal static class Buttons
{
    /// <param name="window">The node of the window that it is in, or any other above it.</param>
    /// <param name="name">Its node or one above it, with a part of the path before it if need be.</param>
    /// <param name="place">Which of those that bear the name.</param>
    public static TouchArea? Find(Node window, string name, int place) =>
        window.GetAll<TouchArea>().Where(area => $"{PathOf(area.Node, window)}/".Contains($"/{name}/")).ElementAtOrDefault(place);

    /// <summary>What keeps a finger from it; empty when nothing does.</summary>
    public static string Hindrance(UIBaseWindow window, string name, int place = 0) =>
        App.Current.Input.Locks.Any && window.mCurrentLayer < SortingLayerType.Top ? "is locked" : Hindrance(window.Node, name, place);

    /// <inheritdoc cref="Hindrance(UIBaseWindow, string, int)"/>
    public static string Hindrance(Node window, string name, int place = 0) => Find(window, name, place) is { } button
        ? Hindrance(button)
        : $"isn't there, but {string.Join(", ", window.GetAll<Button>().Select(other => PathOf(other.Node, window)))}";

    public static string Hindrance(TouchArea button)
    {
        App app = App.Current;
        return !app.Screen.Whole.Contains(app.Views.FromWorld(button.Middle)) ? "lies outside of the picture"
            : !button.Enabled ? "takes no touches"
            : Touch.Find(button.Middle) is not { } top ? "can't be touched"
            : top == button ? ""
            : $"is covered by {PathOf(top.Node, app.Root)}";
    }

    public static string PathOf(Node node, Node top) =>
        node == top || node.Parent == null ? "" : $"{PathOf(node.Parent, top)}/{node.Name}";
}
