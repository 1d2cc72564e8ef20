namespace Game.Puzzle.Board;

/// <summary>The floor and the frame of a board, after the shape of its level.</summary>
public sealed class PuzzleBackground : Component
{
    /// <summary>The size of a cell on the board.</summary>
    public const float gridW = 110.5f;
    public const float gridH = 110.5f;

    private Tileset? mTileset;
    private TileGridMesh? mGridMesh;
    private PuzzleBoard? mPuzzleBoard;

    public void Initialize(PuzzleBoard? puzzleBoard)
    {
        if (puzzleBoard != null)
            mPuzzleBoard = puzzleBoard;
    }

    public void OnLoadedLevel()
    {
        OnClosedLevel();
        if (mPuzzleBoard == null)
            return;
        Level level = mPuzzleBoard.CurrentLevel;
        mGridMesh = TileGridMesh.CreateInstance(GetTileset, GridOf(level), borderH: true, borderV: true);
        mGridMesh.Node.SetParent(Node);
        mGridMesh.Node.Scale = new Vector2(gridW, gridH);
        mGridMesh.Node.Position = new Vector2(level.width * gridW, level.height * gridH) * -0.5f;
        mGridMesh.Node.Index = 0;
    }

    public void OnClosedLevel()
    {
        mGridMesh?.Destroy();
        mGridMesh = null;
    }

    public void Destroy()
    {
        OnClosedLevel();
        mTileset = null;
    }

    private Tileset GetTileset() => mTileset ??= new SimpleTileset("simple_1");

    /// <summary>The cells of a level. The mesh counts its rows from the bottom.</summary>
    internal static TileGrid GridOf(Level level)
    {
        TileGrid grid = new(level.width, level.height, false);
        for (int y = 0; y < level.height; y++)
        {
            for (int x = 0; x < level.width; x++)
                grid[level.height - 1 - y, x] = !level.IsHole(x, y);
        }
        return grid;
    }
}
