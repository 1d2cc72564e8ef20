using System.Numerics;

namespace Engine.Drawing;

/// <summary>A visible rectangle in pixels, with the width over which each side fades out.</summary>
internal readonly record struct ClipBox(Vector2 Min, Vector2 Max, Vector2 SoftMin, Vector2 SoftMax)
{
    public ClipBox(Rect rect, Vector2 softness) : this(rect.Min, rect.Max, Limit(softness, rect), Limit(softness, rect)) { }

    /// <summary>What both let through. Each side keeps the softness of the one that cuts further in.</summary>
    public ClipBox Within(in ClipBox outer)
    {
        Vector2 min = Vector2.Max(Min, outer.Min);
        return new ClipBox(
            min, Vector2.Max(min, Vector2.Min(Max, outer.Max)),
            new Vector2(Min.X >= outer.Min.X ? SoftMin.X : outer.SoftMin.X, Min.Y >= outer.Min.Y ? SoftMin.Y : outer.SoftMin.Y),
            new Vector2(Max.X <= outer.Max.X ? SoftMax.X : outer.SoftMax.X, Max.Y <= outer.Max.Y ? SoftMax.Y : outer.SoftMax.Y));
    }

    public float OpacityAt(Vector2 point) =>
        Ramp(point.X - Min.X, SoftMin.X) * Ramp(Max.X - point.X, SoftMax.X)
        * Ramp(point.Y - Min.Y, SoftMin.Y) * Ramp(Max.Y - point.Y, SoftMax.Y);

    private static float Ramp(float depth, float width) => width <= 0 ? 1 : Math.Clamp(depth / width, 0, 1);

    private static Vector2 Limit(Vector2 softness, Rect rect) => Vector2.Min(softness, rect.Size / 2);
}
