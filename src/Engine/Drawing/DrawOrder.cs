namespace Engine.Drawing;

/// <summary>
/// Everything visible from bottom to top: by layer, order, panel, depth in the panel and place in the tree.
/// It is sorted when somebody asks, so a game played without a picture pays nothing.
/// </summary>
public sealed class DrawOrder
{
    private readonly App app = App.Current;
    private readonly List<Visual> visuals = [];
    private readonly List<Shaded> inTree = [];
    private readonly List<Panel> panelsInTree = [];
    private Slot[] slots = [];
    private int count;
    private int places;
    private int panels;
    private int treeStamp = -1;
    private bool isStale = true;

    /// <summary>From bottom to top.</summary>
    public IReadOnlyList<Visual> Visuals
    {
        get
        {
            Refresh();
            return visuals;
        }
    }

    /// <summary>The same and the panels, parents before children.</summary>
    internal List<Shaded> InTree => inTree;

    /// <summary>The panels alone, outer before inner.</summary>
    internal List<Panel> Panels => panelsInTree;

    /// <summary>The sorted list itself, for whoever goes through it every frame; refresh it first.</summary>
    internal List<Visual> Sorted => visuals;

    /// <summary>Grows whenever something may look different.</summary>
    internal int LooksStamp { get; set; }

    internal void Reorder()
    {
        isStale = true;
        LooksStamp++;
    }

    internal void Refresh()
    {
        if (!isStale && treeStamp == app.TreeStamp)
            return;
        isStale = false;
        treeStamp = app.TreeStamp;
        LooksStamp++;
        count = places = panels = 0;
        inTree.Clear();
        panelsInTree.Clear();
        Visit(app.Root, default);
        slots.AsSpan(0, count).Sort();
        visuals.Clear();
        for (int i = 0; i < count; i++)
            visuals.Add(slots[i].Visual);
        Array.Clear(slots, 0, count);
    }

    private void Visit(Node node, Surroundings around)
    {
        int place = places++;
        if (around.IsHolder)
        {
            around.GroupPlace = place;
            around.IsHolder = false;
        }
        IReadOnlyList<Component> components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Panel panel)
                Enter(panel, place, ref around);
        }
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Shaded shaded and not Panel)
                Place(shaded, place, ref around);
        }
        IReadOnlyList<Node> children = node.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].Active)
                Visit(children[i], around);
        }
    }

    private void Enter(Panel panel, int place, ref Surroundings around)
    {
        panel.Above = around.Above;
        panel.Outer = around.Panel;
        inTree.Add(panel);
        panelsInTree.Add(panel);
        Layer inherited = around.Panel == null ? Layer.Default : around.Layer;
        around.Layer = panel.Layer == Layer.Inherited ? inherited : panel.Layer;
        // A panel inside a window that was given no order of its own lies right on top of the window's.
        around.Order = panel.Order == 0 && around.Panel != null ? around.Order : panel.Order;
        around.Panel = panel;
        around.PanelPlace = ++panels;
        around.Above = panel;
        around.Depth = 0;
        around.GroupPlace = place;
        around.IsHolder = true;
    }

    private void Place(Shaded shaded, int place, ref Surroundings around)
    {
        shaded.Above = around.Above;
        inTree.Add(shaded);
        switch (shaded)
        {
            case Widget widget:
                widget.Cache.Panel = around.Panel;
                Add(new Slot(widget, around, widget.Depth, place, int.MinValue, place));
                around.Above = widget;
                around.Depth = widget.Depth;
                around.GroupPlace = place;
                around.IsHolder = true;
                break;
            case DrawGroup group:
                around.Above = group;
                around.Depth = group.Depth;
                around.GroupPlace = place;
                around.IsHolder = false;
                break;
            case Renderer renderer:
                renderer.Cache.Panel = around.Panel;
                Add(around.Panel == null
                    ? new Slot(renderer, around with { Layer = renderer.Layer, Order = renderer.Order }, 0, 0, 0, place)
                    : new Slot(renderer, around, around.Depth, around.GroupPlace, renderer.Order, place));
                break;
        }
    }

    private void Add(Slot slot)
    {
        if (count == slots.Length)
            Array.Resize(ref slots, Math.Max(256, slots.Length * 2));
        slots[count++] = slot;
    }

    /// <summary>What a node takes from those above it.</summary>
    private struct Surroundings
    {
        public Shaded? Above;
        public Panel? Panel;
        public Layer Layer;
        public int Order;
        public int PanelPlace;
        public int Depth;
        public int GroupPlace;

        /// <summary>The children of this node begin groups of their own.</summary>
        public bool IsHolder;
    }

    private readonly struct Slot(Visual visual, in Surroundings around, int depth, int group, int inner, int place)
        : IComparable<Slot>
    {
        public readonly Visual Visual = visual;
        private readonly ulong first = ((ulong)around.Layer << 32) | Raised(around.Order);
        private readonly ulong second = ((ulong)around.PanelPlace << 32) | Raised(depth);
        private readonly ulong third = ((ulong)group << 32) | Raised(inner);
        private readonly int place = place;

        public int CompareTo(Slot other)
        {
            if (first != other.first)
                return first < other.first ? -1 : 1;
            if (second != other.second)
                return second < other.second ? -1 : 1;
            if (third != other.third)
                return third < other.third ? -1 : 1;
            return place - other.place;
        }

        // Negative numbers keep their order among unsigned ones.
        private static uint Raised(int value) => (uint)value ^ 0x8000_0000;
    }
}
