using System.Numerics;

namespace Engine.Drawing;

/// <summary>Brings the quads of a mesh to the screen: places, tints and cuts them.</summary>
internal static class Quads
{
    // A quad cut by a rectangle has eight corners at most.
    private const int MOST_CORNERS = 10;

    /// <param name="from">The quads in their node's space.</param>
    /// <param name="to">Takes them in pixels, colours multiplied by opacity.</param>
    /// <param name="placement">From the node's space to pixels.</param>
    /// <param name="tint">Colours multiplied by opacity; an opacity of 0 beside them adds light.</param>
    /// <param name="clip">What may be seen.</param>
    public static void Place(Mesh from, Mesh to, in Matrix3x2 placement, Vector4 tint, in ClipBox clip)
    {
        Vector2 innerMin = clip.Min + clip.SoftMin;
        Vector2 innerMax = clip.Max - clip.SoftMax;
        Span<Vertex> cut = stackalloc Vertex[4];
        for (int r = 0; r < from.RunCount; r++)
        {
            ref MeshRun run = ref from.Runs[r];
            ReadOnlySpan<Vertex> source = from.Vertices.AsSpan(run.Start, run.Count);
            for (; source.Length >= 4; source = source[4..])
            {
                Vector2 a = Vector2.Transform(source[0].Position, placement);
                Vector2 b = Vector2.Transform(source[1].Position, placement);
                Vector2 c = Vector2.Transform(source[2].Position, placement);
                Vector2 d = Vector2.Transform(source[3].Position, placement);
                Vector2 min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
                Vector2 max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
                if (max.X <= clip.Min.X || max.Y <= clip.Min.Y || min.X >= clip.Max.X || min.Y >= clip.Max.Y)
                    continue;
                bool isWhole = min.X >= innerMin.X && min.Y >= innerMin.Y && max.X <= innerMax.X && max.Y <= innerMax.Y;
                Span<Vertex> quad = isWhole ? to.Quad(run.Page) : cut;
                Put(ref quad[0], a, source[0], tint);
                Put(ref quad[1], b, source[1], tint);
                Put(ref quad[2], c, source[2], tint);
                Put(ref quad[3], d, source[3], tint);
                if (!isWhole)
                    Cut(cut, to, run.Page, clip);
            }
        }
    }

    /// <summary>Gives quads that were placed before a new place. False, and nothing is sure, when one needs to be cut.</summary>
    public static bool Move(Mesh from, Mesh to, int start, in Matrix3x2 placement, in ClipBox clip)
    {
        Vector2 innerMin = clip.Min + clip.SoftMin;
        Vector2 innerMax = clip.Max - clip.SoftMax;
        ReadOnlySpan<Vertex> source = from.AllVertices;
        Span<Vertex> target = to.Vertices.AsSpan(start, source.Length);
        Vector2 min = innerMax, max = innerMin;
        for (int i = 0; i < source.Length; i++)
        {
            Vector2 position = Vector2.Transform(source[i].Position, placement);
            min = Vector2.Min(min, position);
            max = Vector2.Max(max, position);
            target[i].Position = position;
        }
        return min.X >= innerMin.X && min.Y >= innerMin.Y && max.X <= innerMax.X && max.Y <= innerMax.Y;
    }

    private static void Put(ref Vertex to, Vector2 position, in Vertex from, Vector4 tint)
    {
        float alpha = from.Color.W;
        to.Position = position;
        to.Color = from.Color * tint;
        if (alpha < 1)
            to.Color *= new Vector4(alpha, alpha, alpha, 1);
        to.Uv = from.Uv;
    }

    // Where edges are soft the quad is cut into up to nine parts, so that opacity runs straight within each.
    private static void Cut(ReadOnlySpan<Vertex> quad, Mesh to, Page page, in ClipBox clip)
    {
        Span<float> x = [clip.Min.X, clip.Min.X + clip.SoftMin.X, clip.Max.X - clip.SoftMax.X, clip.Max.X];
        Span<float> y = [clip.Min.Y, clip.Min.Y + clip.SoftMin.Y, clip.Max.Y - clip.SoftMax.Y, clip.Max.Y];
        Span<Vertex> corners = stackalloc Vertex[MOST_CORNERS];
        Span<Vertex> spare = stackalloc Vertex[MOST_CORNERS];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                if (x[column] >= x[column + 1] || y[row] >= y[row + 1])
                    continue;
                quad.CopyTo(corners);
                int count = CutSide(corners, 4, spare, Vector2.UnitX, x[column]);
                count = CutSide(spare, count, corners, -Vector2.UnitX, -x[column + 1]);
                count = CutSide(corners, count, spare, Vector2.UnitY, y[row]);
                count = CutSide(spare, count, corners, -Vector2.UnitY, -y[row + 1]);
                for (int i = 0; i < count; i++)
                    corners[i].Color *= clip.OpacityAt(corners[i].Position);
                AddFan(corners[..count], to, page);
            }
        }
    }

    /// <summary>Keeps what lies beyond a line across the given direction.</summary>
    private static int CutSide(ReadOnlySpan<Vertex> from, int count, Span<Vertex> to, Vector2 direction, float limit)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref readonly Vertex a = ref from[i];
            ref readonly Vertex b = ref from[(i + 1) % count];
            float depthA = Vector2.Dot(a.Position, direction) - limit;
            float depthB = Vector2.Dot(b.Position, direction) - limit;
            if (depthA >= 0)
                to[kept++] = a;
            if (depthA >= 0 == depthB >= 0)
                continue;
            float share = depthA / (depthA - depthB);
            to[kept++] = new Vertex
            {
                Position = Vector2.Lerp(a.Position, b.Position, share),
                Color = Vector4.Lerp(a.Color, b.Color, share),
                Uv = Vector2.Lerp(a.Uv, b.Uv, share),
            };
        }
        return kept;
    }

    // The fan opens from the most opaque corner: from another one, a corner that fades both ways would show a crease.
    private static void AddFan(ReadOnlySpan<Vertex> corners, Mesh to, Page page)
    {
        int start = 0;
        for (int i = 1; i < corners.Length; i++)
        {
            if (corners[i].Color.LengthSquared() > corners[start].Color.LengthSquared())
                start = i;
        }
        for (int i = 1; i + 1 < corners.Length; i += 2)
        {
            Span<Vertex> quad = to.Quad(page);
            quad[0] = corners[start];
            quad[1] = corners[(start + i) % corners.Length];
            quad[2] = corners[(start + i + 1) % corners.Length];
            quad[3] = corners[(start + Math.Min(i + 2, corners.Length - 1)) % corners.Length];
        }
    }
}
