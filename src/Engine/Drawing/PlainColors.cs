using System.Numerics;

namespace Engine.Drawing;

/// <summary>For painters that want colours as they are, not multiplied by their opacity, and light on its own.</summary>
internal static class PlainColors
{
    private const float LEAST = 0.0001f;

    /// <summary>Whether the first quads add light rather than cover, and how many corners do as they do.</summary>
    public static bool BeginsWithLight(this ReadOnlySpan<Vertex> quads, out int count)
    {
        bool adds = Adds(quads);
        for (count = 4; count < quads.Length && Adds(quads[count..]) == adds;)
            count += 4;
        return adds;
    }

    public static Vector4 Divided(this Vector4 color, bool adds)
    {
        float alpha = adds ? 1 : Math.Max(color.W, LEAST);
        return new Vector4(color.X / alpha, color.Y / alpha, color.Z / alpha, alpha);
    }

    private static bool Adds(ReadOnlySpan<Vertex> quad)
    {
        foreach (ref readonly Vertex vertex in quad[..4])
        {
            if (vertex.Color.W > 0)
                return false;
        }
        return true;
    }
}
