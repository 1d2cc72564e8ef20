using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A corner of a quad. The fields lie as the graphics library wants them.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector2 Position;
    public Vector4 Color;

    /// <summary>A share of the page, the origin in its top left corner.</summary>
    public Vector2 Uv;

    public Vertex(Vector2 position, Color color, Vector2 uv)
    {
        Position = position;
        Color = color.AsVector();
        Uv = uv;
    }
}
