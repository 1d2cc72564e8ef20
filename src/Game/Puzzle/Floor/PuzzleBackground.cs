using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Floor;

/// <summary>The floor and the frame of a board, after the shape of its level.</summary>
public sealed class PuzzleBackground : Component
{
    /// <summary>The size of a cell on the board.</summary>
    public const float gridW = 110.5f;
    public const float gridH = 110.5f;

    private const int FLOWER_ORDER = -1;

    private readonly List<Node> flowers = [];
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
        PlantFlowers(level);
    }

    public void OnClosedLevel()
    {
        mGridMesh?.Destroy();
        mGridMesh = null;
        foreach (Node flower in flowers)
            flower.Destroy();
        flowers.Clear();
    }

    public void Destroy()
    {
        OnClosedLevel();
        mTileset = null;
    }

    /// <summary>One grows where the frame begins, at the upper left, and one low on the right side.</summary>
    private void PlantFlowers(Level level)
    {
        int first = Enumerable.Range(0, level.GetTileCount()).FirstOrDefault(cell => !level.IsHole(cell), -1);
        if (first < 0)
            return;
        PlantFlower("frame_flower_pink", level, first % level.width, first / level.width);
        int right = Enumerable.Range(0, level.width).Last(x => level.GetFirstColumn(x) >= 0);
        int bottom = Enumerable.Range(0, level.height).Last(y => !level.IsHole(right, y));
        PlantFlower("frame_flower_yellow", level, right + 1, bottom);
    }

    /// <summary>Puts a flower on the upper left corner of a cell.</summary>
    private void PlantFlower(string image, Level level, int x, int y)
    {
        Node flower = new(image, Node) { Position = new Vector2((x - level.width * 0.5f) * gridW, (level.height * 0.5f - y) * gridH) };
        SpriteRenderer picture = flower.Add<SpriteRenderer>();
        picture.Image = image;
        picture.Order = FLOWER_ORDER;
        flowers.Add(flower);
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
