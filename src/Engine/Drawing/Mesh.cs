using System.Numerics;

namespace Engine.Drawing;

/// <summary>Textured quads in the space of the node that shows them.</summary>
public sealed class Mesh
{
    internal Vertex[] Vertices = [];
    internal int Count;
    internal MeshRun[] Runs = [];
    internal int RunCount;

    public int Quads => Count / 4;

    internal ReadOnlySpan<MeshRun> AllRuns => Runs.AsSpan(0, RunCount);
    internal ReadOnlySpan<Vertex> AllVertices => Vertices.AsSpan(0, Count);

    public void Clear()
    {
        Count = 0;
        RunCount = 0;
    }

    /// <summary>The rectangle around all corners.</summary>
    internal Rect Bounds()
    {
        if (Count == 0)
            return default;
        Vector2 min = Vertices[0].Position;
        Vector2 max = min;
        foreach (ref readonly Vertex vertex in AllVertices)
        {
            min = Vector2.Min(min, vertex.Position);
            max = Vector2.Max(max, vertex.Position);
        }
        return Rect.Between(min, max);
    }

    /// <summary>Adds all quads of another mesh.</summary>
    internal void Append(Mesh other)
    {
        if (other.Count == 0)
            return;
        if (Vertices.Length < Count + other.Count)
            Array.Resize(ref Vertices, Math.Max(Count + other.Count, Vertices.Length * 2));
        other.Vertices.AsSpan(0, other.Count).CopyTo(Vertices.AsSpan(Count));
        for (int i = 0; i < other.RunCount; i++)
            Extend(other.Runs[i].Page, other.Runs[i].Count);
    }

    /// <summary>Adds an upright rectangle.</summary>
    /// <param name="page">Where the picture comes from.</param>
    /// <param name="where">The place, y going up.</param>
    /// <param name="uv">The part of the page, y going down.</param>
    /// <param name="color">What the picture is multiplied by.</param>
    public void Quad(Page page, Rect where, Rect uv, Color color)
    {
        Span<Vertex> quad = Quad(page);
        quad[0] = new Vertex(new Vector2(where.Left, where.Top), color, new Vector2(uv.X, uv.Y));
        quad[1] = new Vertex(new Vector2(where.Right, where.Top), color, new Vector2(uv.X + uv.Width, uv.Y));
        quad[2] = new Vertex(new Vector2(where.Right, where.Bottom), color, new Vector2(uv.X + uv.Width, uv.Y + uv.Height));
        quad[3] = new Vertex(new Vector2(where.Left, where.Bottom), color, new Vector2(uv.X, uv.Y + uv.Height));
    }

    /// <summary>Adds a quad and hands out its four corners, to be filled in order around it.</summary>
    public Span<Vertex> Quad(Page page)
    {
        if (Vertices.Length < Count + 4)
            Array.Resize(ref Vertices, Math.Max(4, Vertices.Length * 2));
        Extend(page, 4);
        return Vertices.AsSpan(Count - 4, 4);
    }

    private void Extend(Page page, int count)
    {
        if (RunCount == 0 || Runs[RunCount - 1].Page != page)
        {
            if (Runs.Length == RunCount)
                Array.Resize(ref Runs, Math.Max(1, Runs.Length * 2));
            Runs[RunCount++] = new MeshRun(page, Count, 0);
        }
        Runs[RunCount - 1].Count += count;
        Count += count;
    }
}

/// <summary>Neighbouring vertices that take their picture from the same page.</summary>
internal struct MeshRun(Page page, int start, int count)
{
    public Page Page = page;
    public int Start = start;
    public int Count = count;
}
