namespace Game.Puzzle.Floor;

/// <summary>The floor and frame of a board as one shape: a quad for each cell, and a ring of frame around them.</summary>
public sealed class TileGridMesh : MeshRenderer
{
    private const int ORDER = -2;
    private static readonly int[] s_OffsetX = [-1, 0, 1, -1, 1, -1, 0, 1];
    private static readonly int[] s_OffsetY = [-1, -1, -1, 0, 0, 1, 1, 1];

    private readonly List<Vector2> m_Vertices = [];
    private readonly List<Vector2> m_UV = [];
    private Func<Tileset> getTiles = null!;
    private Tileset m_Tiles = null!;
    private TileGrid m_Grid = null!;
    private bool m_BorderH;
    private bool m_BorderV;
    private bool isBuilt;

    /// <param name="getTiles">Asked when the board is first seen: a board that only plays needs no picture.</param>
    /// <param name="grid">The cells.</param>
    /// <param name="borderH">Whether the frame runs along the left and right sides.</param>
    /// <param name="borderV">Whether it runs along the top and bottom.</param>
    public static TileGridMesh CreateInstance(Func<Tileset> getTiles, TileGrid grid, bool borderH, bool borderV)
    {
        TileGridMesh mesh = new Node("background").Add<TileGridMesh>();
        mesh.getTiles = getTiles;
        mesh.m_Grid = grid;
        mesh.m_BorderH = borderH;
        mesh.m_BorderV = borderV;
        mesh.Order = ORDER;
        return mesh;
    }

    public void UpdateMesh()
    {
        isBuilt = true;
        m_Tiles = getTiles();
        Image = m_Tiles.Image;
        m_Vertices.Clear();
        m_UV.Clear();
        for (int row = 0; row < m_Grid.m_TilesY; row++)
        {
            for (int column = 0; column < m_Grid.m_TilesX; column++)
            {
                if (m_Grid.IsSolid(row, column))
                    SetupTile(column, row, m_Tiles.GetSolid(column, row), Vector2.Zero, Vector2.One, Vector2.Zero);
            }
        }
        // After all floors, since the frame's corners lie over them.
        int aside = m_BorderH ? 1 : 0;
        int above = m_BorderV ? 1 : 0;
        for (int row = -above; row < m_Grid.m_TilesY + above; row++)
        {
            for (int column = -aside; column < m_Grid.m_TilesX + aside; column++)
            {
                if (!m_Grid.IsSolid(row, column) && GetMask(row, column) is var mask and not 0)
                    SetupFrame(column, row, m_Tiles.GetEmpty(TileUtil.GetType(mask)));
            }
        }
        SetQuads([.. m_Vertices], [.. m_UV]);
    }

    public void Destroy() => Node.Destroy();

    protected override void Draw(Mesh mesh)
    {
        if (!isBuilt)
            UpdateMesh();
        base.Draw(mesh);
    }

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

    /// <summary>
    /// The frame in a cell beside the board, quarter by quarter: a straight part ends early where the frame turns
    /// round an outer corner, and the corner itself reaches into the board's cell.
    /// </summary>
    private void SetupFrame(int x, int y, TileCode code)
    {
        float reach = m_Tiles.CornerReach;
        for (int corner = 0; corner < 4; corner++)
        {
            int dx = (corner & 1) * 2 - 1;
            int dy = (corner >> 1) * 2 - 1;
            bool beside = m_Grid.IsSolid(y, x + dx);
            bool below = m_Grid.IsSolid(y + dy, x);
            bool across = m_Grid.IsSolid(y + dy, x + dx);
            Vector2 from = new(dx < 0 ? 0 : 0.5f, dy < 0 ? 0 : 0.5f);
            Vector2 to = from + new Vector2(0.5f);
            if (beside || below)
            {
                if (!across && !below)
                    Shorten(ref from.Y, ref to.Y, dy, reach);
                if (!across && !beside)
                    Shorten(ref from.X, ref to.X, dx, reach);
                SetupTile(x, y, code, from, to, Vector2.Zero);
            }
            else if (across)
            {
                Vector2 shift = new Vector2(dx, dy) * reach;
                Vector2 far = new(dx < 0 ? 0 : 1, dy < 0 ? 0 : 1);
                Vector2 near = far - new Vector2(dx, dy) * m_Tiles.CornerSize;
                TileCode bend = m_Tiles.GetEmpty(TileUtil.GetType(TileUtil.CornerMask(dx, dy)));
                SetupTile(x, y, bend, Vector2.Min(far, near), Vector2.Max(far, near), shift);
            }
        }
    }

    private static void Shorten(ref float from, ref float to, int side, float by)
    {
        if (side < 0)
            from += by;
        else
            to -= by;
    }

    /// <summary>Adds a part of a tile, in shares of a cell, moved by a shift.</summary>
    private void SetupTile(int x, int y, TileCode code, Vector2 from, Vector2 to, Vector2 shift)
    {
        float left = m_Tiles.m_ScaleX * (m_Tiles.m_Margin1 + code.Column * m_Tiles.m_StepX);
        float right = left + m_Tiles.m_ScaleX * m_Tiles.m_TileW;
        float top = 1 - m_Tiles.m_ScaleY * (m_Tiles.m_Margin1 + code.Row * m_Tiles.m_StepY);
        float bottom = top - m_Tiles.m_ScaleY * m_Tiles.m_TileH;
        // The picture's rows go down while the grid's go up, so an unturned tile stands on its head.
        ReadOnlySpan<Vector2> corners = [new(left, top), new(right, top), new(right, bottom), new(left, bottom)];
        Vector2 origin = corners[-code.Turns & 3];
        Vector2 across = corners[(1 - code.Turns) & 3] - origin;
        Vector2 down = corners[(3 - code.Turns) & 3] - origin;
        foreach (Vector2 at in (ReadOnlySpan<Vector2>)[from, new(to.X, from.Y), to, new(from.X, to.Y)])
        {
            m_Vertices.Add(new Vector2(x, y) + at + shift);
            m_UV.Add(origin + across * at.X + down * at.Y);
        }
    }
}
