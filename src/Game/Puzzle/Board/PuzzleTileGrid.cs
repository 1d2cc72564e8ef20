using Game.Puzzle.Floor;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

/// <summary>
/// Where every tile of a board stands: for each layer one slot per cell, row by row from the top. The Row layer holds
/// the walls on the lower edges of the cells, the Column layer those on the right edges.
/// </summary>
public sealed partial class PuzzleTileGrid : Component
{
    private const int LAYERS = (int)TileLayer.All;

    public const float horizontalSpacing = 0;
    public const float verticalSpacing = 0;

    private static readonly TileLayer[] allLayerTypes =
        [TileLayer.Lowest, TileLayer.Lower, TileLayer.Center, TileLayer.Upper, TileLayer.Row, TileLayer.Column];

    /// <summary>From the bottom to the top.</summary>
    public static readonly TileLayer[] blockLayerTypes =
        [TileLayer.Lowest, TileLayer.Lower, TileLayer.Center, TileLayer.Upper];

    public static readonly TileLayer[] partitionLayerTypes = [TileLayer.Row, TileLayer.Column];

    /// <summary>The size of a cell in world space, the same as the floor's. A wide window has larger boards.</summary>
    public float tileW => PuzzleBackground.gridW * CurrentBoard.Node.WorldMatrix.M11;
    public float tileH => PuzzleBackground.gridH * CurrentBoard.Node.WorldMatrix.M22;

    private readonly List<Tile?>?[] tileLayers = new List<Tile?>?[LAYERS];

    /// <summary>Of every cell, in world space.</summary>
    private readonly List<Vector2> tilePositions = [];

    /// <summary>Where the middle of the board lay when the positions were worked out.</summary>
    private Vector2 tileOffset;
    private int placement;
    private TilePools tilePools = null!;
    private Level? currentLevel;

    /// <summary>Most boards have no walls, and falling tiles ask for them at every step.</summary>
    private bool hasWalls;

    public PuzzleBoard CurrentBoard { get; private set; } = null!;
    public List<Tile?> CenterLayer => tileLayers[(int)TileLayer.Center] ?? [];

    public void Initialize(PuzzleBoard? puzzleBoard)
    {
        if (puzzleBoard == null)
            return;
        currentLevel = null;
        CurrentBoard = puzzleBoard;
        tilePools = Node.Get<TilePools>(Search.BelowWithHidden) ?? new Node("pools", Node).Add<TilePools>();
    }

    public TilePools GetTilePools() => tilePools;

    /// <summary>The slots of a layer; none while no level is loaded.</summary>
    public List<Tile?>? GetTileLayer(TileLayer layer) => (uint)layer < LAYERS ? tileLayers[(int)layer] : null;

    public Tile? GetTile(TileLayer layer, int x, int y)
    {
        int index = GetIndex(x, y);
        return index >= 0 && GetTileLayer(layer) is { } tiles && index < tiles.Count ? tiles[index] : null;
    }

    /// <summary>Stores a tile, or nothing, in a slot. With coordinate the tile is told its new cell.</summary>
    public void SetTile(TileLayer layer, Tile? tileObject, int x, int y, bool coordinate)
    {
        int index = GetIndex(x, y);
        if (index < 0 || GetTileLayer(layer) is not { } tiles || index >= tiles.Count)
            return;
        tiles[index] = tileObject;
        hasWalls |= layer > TileLayer.Upper && tileObject != null;
        if (coordinate)
            tileObject.GetTile()?.SetCoordinate(x, y);
    }

    /// <summary>Empties every slot of the layer in which the tile stands: a large piece fills several.</summary>
    public void RemoveTile(TileLayer layer, Tile tileObject)
    {
        if (GetTileLayer(layer) is not { } tiles)
            return;
        int own = GetIndex(tileObject.mX, tileObject.mY);
        if (own >= 0 && own < tiles.Count && tiles[own] == tileObject)
        {
            tiles[own] = null;
            if (!PuzzleBlockExtension.IsMultipleSize(tileObject.TileData))
                return;
        }
        for (int i = tiles.IndexOf(tileObject); i >= 0; i = tiles.IndexOf(tileObject, i))
            tiles[i] = null;
    }

    public int FindTileIndex(TileLayer layer, Tile? tileObject) =>
        tileObject != null && GetTileLayer(layer) is { } tiles ? tiles.IndexOf(tileObject) : -1;

    /// <summary>The place of a cell in world space, wherever the board lies just now.</summary>
    public Vector2? GetTilePos(int x, int y)
    {
        int index = GetIndex(x, y);
        if (index < 0 || index >= tilePositions.Count)
            return null;
        FollowBoard();
        return tilePositions[index];
    }

    public Vector2? GetTilePos(int index) =>
        currentLevel is { width: > 0 } level && index >= 0 ? GetTilePos(index % level.width, index / level.width) : null;

    public Vector2? GetTilePos(Tile? tileObject)
    {
        int index = FindTileIndex(TileLayer.Center, tileObject);
        return index >= 0 ? GetTilePos(index) : null;
    }

    public Vector2? GetPositionFromLevelCoordinate(int x, int y)
    {
        if (GetIndex(x, y) < 0)
            return null;
        FollowBoard();
        return PlaceOf(x, y);
    }

    /// <summary>Works the positions out again if the board has moved since.</summary>
    private void FollowBoard()
    {
        Vector2 middle = CurrentBoard.Node.WorldPosition;
        if (placement != CurrentBoard.Node.PlacementStamp)
            PlaceCells(middle);
    }

    private void PlaceCells(Vector2 middle)
    {
        tileOffset = middle;
        tilePositions.Clear();
        for (int y = 0; y < currentLevel!.height; y++)
        {
            for (int x = 0; x < currentLevel.width; x++)
                tilePositions.Add(PlaceOf(x, y));
        }
        placement = CurrentBoard.Node.PlacementStamp;
    }

    private Vector2 PlaceOf(int x, int y) => new(
        tileOffset.X + (tileW + horizontalSpacing) * (x - (currentLevel!.width - 1) * 0.5f),
        tileOffset.Y - (tileH + verticalSpacing) * (y - (currentLevel.height - 1) * 0.5f));

    /// <summary>The slot of a cell; -1 outside the level.</summary>
    private int GetIndex(int x, int y) =>
        currentLevel is { } level && (uint)x < (uint)level.width && (uint)y < (uint)level.height ? x + y * level.width : -1;
}
