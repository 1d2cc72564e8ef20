namespace Engine.Drawing;

/// <summary>How quads are made of triangles.</summary>
internal sealed class QuadIndices
{
    private int[] indices = [];

    public static int Corner(int index) => index switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };

    /// <summary>The corners of so many quads, three for each triangle.</summary>
    public ReadOnlySpan<int> For(int quads)
    {
        if (indices.Length < quads * 6)
        {
            indices = new int[Math.Max(quads, indices.Length / 3) * 6];
            for (int i = 0; i < indices.Length; i++)
                indices[i] = i / 6 * 4 + Corner(i % 6);
        }
        return indices.AsSpan(0, quads * 6);
    }
}
