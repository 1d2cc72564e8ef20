using System.Numerics;

namespace Engine.Drawing;

/// <summary>A visible rectangle in pixels, with the width over which each side fades out.</summary>
internal readonly record struct ClipBox(Vector2 Min, Vector2 Max, Vector2 SoftMin, Vector2 SoftMax)
{
    public static readonly ClipBox None = new(new Vector2(float.MinValue), new Vector2(float.MaxValue), Vector2.Zero, Vector2.Zero);
}
