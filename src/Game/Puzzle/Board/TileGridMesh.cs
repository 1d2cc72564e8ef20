namespace Game.Puzzle.Board;

/// <summary>The floor and frame of a board as one shape: a quad for each cell, and a ring of frame around them.</summary>
public sealed class TileGridMesh : MeshRenderer
{
    private const int ORDER = -2;
    private static readonly int[] s_OffsetX = [-1, 0, 1, -1, 1, -1, 0, 1];
    private static readonly int[] s_OffsetY = [-1, -1, -1, 0, 0, 1, 1, 1];

    private readonly List<Vector2> m_Vertices = [];
    private readonly List<Vector2> m_UV = [];
    private Tileset m_Tiles = null!;
    private TileGrid m_Grid = null!;
    private bool m_BorderH;
    private bool m_BorderV;

    public int Faces => m_Vertices.Count / 4;

    /// <param name="borderH">Whether the frame runs along the left and right sides too.</param>
    /// <param name="borderV">Whether it runs along the top and bottom.</param>
    public static TileGridMesh CreateInstance(Tileset tiles, TileGrid grid, bool borderH, bool borderV)
    {
        TileGridMesh mesh = new Node("background").Add<TileGridMesh>();
        mesh.Initialize(tiles, grid, borderH, borderV);
        return mesh;
    }

    public void Initialize(Tileset tiles, TileGrid grid, bool borderH, bool borderV)
    {
        m_Tiles = tiles;
        m_Grid = grid;
        m_BorderH = borderH;
        m_BorderV = borderV;
        Image = tiles.Image;
        Order = ORDER;
        UpdateMesh();
    }

    public void UpdateMesh()
    {
        m_Vertices.Clear();
        m_UV.Clear();
        int aside = m_BorderH ? 1 : 0;
        int above = m_BorderV ? 1 : 0;
        for (int row = -above; row < m_Grid.m_TilesY + above; row++)
        {
            for (int column = -aside; column < m_Grid.m_TilesX + aside; column++)
            {
                if (m_Grid.IsSolid(row, column))
                    SetupTile(column, row, m_Tiles.GetSolid(column, row));
                else if (GetMask(row, column) is var mask and not 0)
                    SetupTile(column, row, m_Tiles.GetEmpty(TileUtil.GetType(mask)));
            }
        }
        SetQuads([.. m_Vertices], [.. m_UV]);
    }

    public void Destroy() => Node.Destroy();

    private int GetMask(int row, int column)
    {
        int mask = 0;
        for (int i = 0; i < s_OffsetX.Length; i++)
        {
            if (m_Grid.IsSolid(row + s_OffsetY[i], column + s_OffsetX[i]))
                mask |= 128 >> i;
        }
        return mask;
    }

    private void SetupTile(int x, int y, TileCode code)
    {
        m_Vertices.AddRange([new(x, y), new(x + 1, y), new(x + 1, y + 1), new(x, y + 1)]);
        float left = m_Tiles.m_ScaleX * (m_Tiles.m_Margin1 + code.Column * m_Tiles.m_StepX);
        float right = left + m_Tiles.m_ScaleX * m_Tiles.m_TileW;
        float top = 1 - m_Tiles.m_ScaleY * (m_Tiles.m_Margin1 + code.Row * m_Tiles.m_StepY);
        float bottom = top - m_Tiles.m_ScaleY * m_Tiles.m_TileH;
        // The picture's rows go down while the grid's go up, so an unturned tile stands on its head.
        ReadOnlySpan<Vector2> corners = [new(left, top), new(right, top), new(right, bottom), new(left, bottom)];
        for (int i = 0; i < corners.Length; i++)
            m_UV.Add(corners[(i - code.Turns + 4) & 3]);
    }
}
