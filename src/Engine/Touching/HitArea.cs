using System.Numerics;

namespace Engine.Touching;

/// <summary>A rectangle on a node that <see cref="Pick"/> finds. A disabled one lets everything through.</summary>
public class HitArea : Component
{
    /// <summary>In the node's own units; zero takes the size and place of the node's widget.</summary>
    public Vector2 Size { get; set; }

    /// <summary>From the node to the middle of the area, when it has a size of its own.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>The place in the list of all shown areas.</summary>
    internal int ListIndex { get; set; } = -1;

    /// <summary>When it came into sight last, by the wall clock.</summary>
    internal double ShownSince { get; set; }

    protected virtual Rect Box =>
        Size != Vector2.Zero ? Rect.Around(Offset, Size) : Node.Get<Widget>()?.Box ?? default;

    /// <summary>The middle of the area in the world.</summary>
    public Vector2 Middle => Node.ToWorld(Box.Center);

    public bool Contains(Vector2 world) =>
        Matrix3x2.Invert(Node.WorldMatrix, out var inverse) && Box is { IsEmpty: false } box
            && box.Contains(Vector2.Transform(world, inverse));

    protected override void OnShown() => App.Service<HitAreas>().Add(this);
    protected override void OnHidden() => App.Service<HitAreas>().Remove(this);
}
