/*
 * Builds small trees of panels, areas and sprite renderers and compares the names in
 * app.DrawOrder.Visuals, which run from back to front. The helpers hang one component on a new
 * node, so that a name stands for one visual. No step of the app lies between a change and the
 * next look, so the list itself has to keep up.
 */
namespace Tests.Engine.Drawing;

public sealed class DrawOrderTests : AppTest
{
    [Fact]
    public void SortsByLayerOrderDepthAndTree()
    {
        Node top = Panel("top", app.Root, Layer.Top, 1);
        Node front = Panel("front", app.Root, Layer.Middle, 900);
        Node window = Panel("window", app.Root, Layer.Middle, 3);
        Area("top area", top, 0);
        Area("front area", front, 0);
        Node scroll = Panel("scroll", window, Layer.Inherited, 0);
        Area("row", scroll, -5);
        Area("high", window, 7);
        Area("low", window, -1);
        Area("first", window, 0);
        Area("second", window, 0);
        Renderer("piece", app.Root, -2);
        Renderer("floor", app.Root, -3);

        // Renderers outside a panel come first, -3 before -2. In the window depth decides, and
        // "first" and "second" share 0, so the tree does. "row" has -5 but belongs to the inner
        // panel, which comes after all of the window's own areas. The top layer wins with order 1
        // over 900 in the middle one.
        Assert.Equal(
            ["floor", "piece", "low", "first", "second", "high", "row", "front area", "top area"], Names());
    }

    /// <summary>What the orders inside a sprite group say must not lift it over the widgets around it.</summary>
    [Fact]
    public void KeepsSpritesOfAPanelTogetherInTheirPlace()
    {
        Node window = Panel("window", app.Root, Layer.Middle, 1);
        Area("below", window, 0);
        Node icon = new("icon", window);
        // 60 and 10 count only between these two: together they stay at the icon's place in the
        // tree, between "below" and "above".
        Renderer("front", icon, 60);
        Renderer("back", icon, 10);
        Area("above", window, 0);
        Node lifted = new("lifted", window);
        // The group's depth of 9 puts it behind "last" with 5 in the list, whatever the -100
        // within it says.
        lifted.Add<DrawGroup>().Depth = 9;
        Renderer("sparks", lifted, -100);
        Area("last", window, 5);

        Assert.Equal(["below", "back", "front", "above", "last", "sparks"], Names());
    }

    [Fact]
    public void FollowsChangesAndHidesWhatIsHidden()
    {
        Node window = Panel("window", app.Root, Layer.Middle, 1);
        Area a = Area("a", window, 0);
        Area("b", window, 0);
        Assert.Equal(["a", "b"], Names());

        a.Depth = 1;
        Assert.Equal(["b", "a"], Names());
        a.Node.Active = false;
        Assert.Equal(["b"], Names());
    }

    [Fact]
    public void MultipliesOpacityDownwards()
    {
        Node window = Panel("window", app.Root, Layer.Middle, 1);
        window.Get<Panel>()!.Alpha = 0.1f;
        Area outer = Area("outer", window, 0);
        outer.Alpha = 0.5f;
        Area inner = Area("inner", outer.Node, 0);
        inner.Alpha = 0.1f;

        // Panel and area give 0.1 * 0.5 = 0.05, which still counts as visible. The inner area
        // comes to 0.05 * 0.1 = 0.005, which doesn't.
        Assert.Equal(0.05f, outer.AlphaInTree, 4);
        Assert.True(outer.IsVisible);
        Assert.False(inner.IsVisible);
    }

    private string[] Names() => [.. app.DrawOrder.Visuals.Select(visual => visual.Node.Name)];

    /// <summary>
    /// Gives back the node and not the panel, as the callers need it as a parent.
    /// </summary>
    private static Node Panel(string name, Node parent, Layer layer, int order)
    {
        Panel panel = new Node(name, parent).Add<Panel>();
        panel.Layer = layer;
        panel.Order = order;
        return panel.Node;
    }

    private static Area Area(string name, Node parent, int depth)
    {
        Area area = new Node(name, parent).Add<Area>();
        area.Depth = depth;
        return area;
    }

    private static void Renderer(string name, Node parent, int order) =>
        new Node(name, parent).Add<SpriteRenderer>().Order = order;
}
