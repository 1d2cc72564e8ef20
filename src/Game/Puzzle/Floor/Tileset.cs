namespace Game.Puzzle.Floor;

/// <summary>A picture of equal tiles, each with a margin, and the rule which tile goes where.</summary>
public class Tileset
{
    private const int MOST_TILES = 8;

    public Tileset(string name, int tilesAcross, int tilesDown, int margin)
    {
        Image = $"boards/textures/{name}.png";
        m_Margin1 = margin;
        m_Margin2 = 2 * margin;
        if (tilesAcross > MOST_TILES || tilesDown > MOST_TILES)
            Log.Warn($"Tileset {name}: a tile code reaches {MOST_TILES} x {MOST_TILES} tiles, not {tilesAcross} x {tilesDown}");
        if (App.Current.Pages.Find(Image) is not { } page)
        {
            Log.Error($"The picture of the tileset {name} is missing");
            return;
        }
        m_TileW = (page.Width - tilesAcross * m_Margin2) / tilesAcross;
        m_TileH = (page.Height - tilesDown * m_Margin2) / tilesDown;
        m_StepX = m_TileW + m_Margin2;
        m_StepY = m_TileH + m_Margin2;
        m_ScaleX = 1f / page.Width;
        m_ScaleY = 1f / page.Height;
    }

    public string Image { get; }
    public int m_Margin1 { get; }
    public int m_Margin2 { get; }
    public int m_TileW { get; }
    public int m_TileH { get; }
    public int m_StepX { get; }
    public int m_StepY { get; }
    public float m_ScaleX { get; }
    public float m_ScaleY { get; }

    /// <summary>How far the frame's outer corners reach into the cell that they go round, in cells.</summary>
    public virtual float CornerReach => 0;

    /// <summary>The size of an outer corner in its tile, in cells.</summary>
    public virtual float CornerSize => 1;

    /// <summary>The tile of the frame beside the board.</summary>
    public virtual TileCode GetEmpty(byte type) => default;

    /// <summary>The tile of a cell.</summary>
    public virtual TileCode GetSolid(int x, int y) => default;
}

/// <summary>A tile of the picture and how often it is turned by a quarter.</summary>
public readonly record struct TileCode(byte Value)
{
    public int Row => Value & 7;
    public int Column => (Value >> 3) & 7;
    public int Turns => Value >> 6;
}
