using System.Numerics;

namespace Engine.Widgets;

[Flags]
public enum Stretch
{
    None,
    Width = 1,
    Height = 2,
    Both = Width | Height,
}

/// <summary>Keeps its node at a place of another's widget, or of the screen when there is none, however these change.</summary>
public class Anchor : Component, ILaidOut
{
    /// <summary>What to stay at; none is the screen.</summary>
    public Node? Target { get; set; }

    /// <summary>The place as a share of the target: (0, 0) is bottom left, (1, 1) top right.</summary>
    public Vector2 At { get; set; } = new(0.5f, 0.5f);

    /// <summary>Without a target: goes by the whole window, with what lies beside the picture.</summary>
    public bool Whole { get; set; }

    /// <summary>How far from there, in the node's units.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>No farther to the left, nor lower, however large the target is.</summary>
    public Vector2 Least { get; set; } = new(float.MinValue);

    /// <summary>Gives the node's widget the target's size as well.</summary>
    public Stretch Stretch { get; set; }

    /// <summary>How much larger than the target a stretched widget becomes.</summary>
    public Vector2 Extra { get; set; }

    public void LayOut()
    {
        if (!Enabled || Node.Parent is not { } parent)
            return;
        var box = Target.Live is { } target ? BoxOf(target, parent) : ScreenBox(parent);
        Node.Position = Vector2.Max(box.Min + box.Size * At + Offset, Least);
        if (Stretch == Stretch.None || Node.Get<Widget>() is not { } widget)
            return;
        var wanted = box.Size / Vector2.Abs(Node.Scale) + Extra;
        widget.Size = new Vector2(
            Stretch.HasFlag(Stretch.Width) ? wanted.X : widget.Size.X,
            Stretch.HasFlag(Stretch.Height) ? wanted.Y : widget.Size.Y);
    }

    protected override void OnShown()
    {
        App.Service<Layouts>().Add(this);
        LayOut();
    }

    protected override void OnHidden() => App.Service<Layouts>().Remove(this);

    private static Rect BoxOf(Node target, Node parent)
    {
        if (target.Get<Widget>() is { } widget)
            return widget.Bounds(parent);
        return target.Get<Panel>() is { Clips: true } panel
            ? panel.ClipArea.Through(target.MatrixTo(parent))
            : target.WidgetBounds(parent);
    }

    private Rect ScreenBox(Node parent)
    {
        var screen = Whole ? App.Screen.Whole : App.Screen.Bounds;
        // The root holds the design space. A window that opens from nothing is measured as if it stood in it.
        return screen.Through(App.Root.MatrixTo(parent));
    }
}
