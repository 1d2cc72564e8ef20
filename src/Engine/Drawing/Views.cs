using System.Numerics;

namespace Engine.Drawing;

/// <summary>Knows which view is in use. Without any, the world is seen from its origin.</summary>
public sealed class Views
{
    private readonly App app = App.Current;
    private readonly List<View> shown = [];

    public View? Current => shown.Count > 0 ? shown[^1] : null;

    public Vector2 ToWorld(Vector2 design) => Current?.ToWorld(design) ?? design / App.UNITS_PER_WORLD;
    public Vector2 FromWorld(Vector2 world) => Current?.FromWorld(world) ?? world * App.UNITS_PER_WORLD;
    public bool Shows(Node node) => Current?.Shows(node) ?? true;

    internal void Add(View view)
    {
        shown.Add(view);
        app.Service<DrawOrder>().LooksStamp++;
    }

    internal void Remove(View view)
    {
        shown.Remove(view);
        app.Service<DrawOrder>().LooksStamp++;
    }
}
