using Game.Puzzle.Goals;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// Reading and changing cells. Without a grid, and outside the board, there is nothing.
public sealed partial class PuzzleBoard
{
    public GameState? CurrentGameState => CurrentPuzzleStage?.CurrentScore;
    public List<Tile?> CenterLayer => CurrentPuzzleGrid?.CenterLayer ?? [];

    public Tile? GetTile(TileLayer layer, int x, int y) => CurrentPuzzleGrid?.GetTile(layer, x, y);
    public List<Tile?>? GetLayer(TileLayer layer) => CurrentPuzzleGrid?.GetTileLayer(layer);
    public Tile? GetCenterTile(int x, int y) => GetTile(TileLayer.Center, x, y);
    public Tile? GetCenterAvailableTile(int x, int y) => GetCenterTile(x, y).GetAvailableTile();
    public Tile? GetTopLayerTile(int x, int y) => CurrentPuzzleGrid?.GetTopLayerTile(x, y);

    /// <summary>The cells of the level that a rectangle around a cell covers, see <see cref="Level.GetGridCoordinate"/>.</summary>
    public Vector4 GetGridCoordinate(Vector4 tileCoordinate, int x, int y) => CurrentLevel.GetGridCoordinate(tileCoordinate, x, y);

    public void SetTile(TileLayer layer, Tile? tileObject, int x, int y, bool coordinate) =>
        CurrentPuzzleGrid?.SetTile(layer, tileObject, x, y, coordinate);

    public void SetCenterTile(Tile? tileObject, int x, int y, bool coordinate) =>
        SetTile(TileLayer.Center, tileObject, x, y, coordinate);

    public void RemoveTile(TileLayer layer, Tile tileObject) => CurrentPuzzleGrid?.RemoveTile(layer, tileObject);

    /// <summary>Puts a block into its cell, in the layer of its row.</summary>
    public Tile? CreateTileFromIndex(int x, int y, int index, int group = 0, bool usePool = true, bool playSpawn = true) =>
        CurrentPuzzleGrid?.CreateTileFromIndex(x, y, index, group, usePool, playSpawn);

    /// <summary>Makes a colour block without putting it into a cell.</summary>
    public Tile? CreateTileFromColor(int x, int y, int group, int shield, BlockColor color, bool usePool) =>
        CurrentPuzzleGrid?.CreateTileFromColor(x, y, color, group, shield, usePool);

    /// <summary>Whether the level uses this colour.</summary>
    public bool IsAvailableColor(BlockColor tileColor) =>
        tileColor != BlockColor.None && CurrentLevel.IsAvailableColor(tileColor);

    /// <summary>Whether the tile can match, in a colour of the level.</summary>
    public bool IsAvailableColor(Tile? tileObject) => IsAvailableColor(tileObject.GetMatchBlockColor());

    public List<Tile> CollectTopLayerTilesByColor(BlockColor[] collectColors, bool isAvailableColorCheck) =>
        CollectTopLayerTiles(tile => Array.IndexOf(collectColors, tile.TileData.color) >= 0, isAvailableColorCheck);

    public List<Tile> CollectTopLayerTilesByID(int collectID) =>
        CollectTopLayerTiles(tile => tile.BlockID == collectID, isAvailableColorCheck: false);

    public List<Tile> CollectTopLayerTilesByTypes(int[] collectTypes, bool isAvailableColorCheck) =>
        CollectTopLayerTiles(tile => Array.IndexOf(collectTypes, (int)tile.GetBlockType()) >= 0, isAvailableColorCheck);

    public List<Tile> CollectTopLayerTilesBySubTypes(int[] collectTypes, bool isAvailableColorCheck) =>
        CollectTopLayerTiles(tile => Array.IndexOf(collectTypes, (int)tile.GetBlockSubType()) >= 0, isAvailableColorCheck);

    /// <summary>The tiles of the match colour that has most of them, or fewest; the colour met first wins a tie.</summary>
    public List<Tile> CollectTopLayerTilesByTypesMinMax(int[] collectTypes, bool isMax, bool isAvailableColorCheck)
    {
        List<(BlockColor Color, List<Tile> Tiles)> groups = [];
        foreach (Tile tile in CollectTopLayerTilesByTypes(collectTypes, isAvailableColorCheck))
        {
            BlockColor color = tile.GetMatchBlockColor();
            int at = groups.FindIndex(group => group.Color == color);
            if (at < 0)
                groups.Add((color, [tile]));
            else
                groups[at].Tiles.AddIfNotContains(tile);
        }
        List<Tile>? chosen = null;
        foreach ((_, List<Tile> tiles) in groups)
        {
            if (chosen == null || (isMax ? tiles.Count > chosen.Count : tiles.Count < chosen.Count))
                chosen = tiles;
        }
        return chosen ?? [];
    }

    /// <summary>Tiles of a block, in the layer where it lives; with isBaseID its variants too.</summary>
    public List<Tile> CollectTilesByID(int collectID, bool isBaseID) =>
        GameTableManager.Instance.GetBlockData(collectID) is { } row
            ? CollectTiles(row.layer, tile => tile.BlockID == collectID || (isBaseID && tile.BaseID == row.baseID))
            : [];

    /// <summary>The plain blocks of a colour; with includeOther also those that change colour and show it now.</summary>
    public List<Tile> CollectTilesByColor(BlockColor color, bool includeOther)
    {
        List<Tile> tiles = GameTableManager.Instance.GetBlockDataByColor(color) is { } row
            ? CollectTiles(row.layer, tile => tile.BlockID == row.index)
            : [];
        if (includeOther && GameTableManager.Instance.GetColorChanageBlockData() is { } changing)
            tiles.AddRangeNotContains(CollectTiles(changing.layer, tile => tile.GetBlockColor() == color));
        return tiles;
    }

    /// <summary>No list at all for what is no tile.</summary>
    public List<Tile>? CollectTilesByType(BlockType collectType) =>
        collectType is BlockType.Empty or BlockType.Hole
            ? null
            : CollectTiles(TileLayer.Center, tile => tile.GetBlockType() == collectType);

    private List<Tile> CollectTiles(TileLayer layer, Predicate<Tile> isWanted)
    {
        List<Tile> tiles = [];
        foreach (Tile? candidate in GetLayer(layer) ?? [])
        {
            if (candidate.GetAvailableTile() is { } tile && isWanted(tile))
                tiles.Add(tile);
        }
        return tiles;
    }

    private List<Tile> CollectTopLayerTiles(Predicate<Tile> isWanted, bool isAvailableColorCheck)
    {
        List<Tile> tiles = [];
        for (int y = 0; y < CurrentLevel?.height; y++)
        {
            for (int x = 0; x < CurrentLevel.width; x++)
            {
                if (GetTopLayerTile(x, y) is { } tile && (!isAvailableColorCheck || IsAvailableColor(tile)) && isWanted(tile))
                    tiles.Add(tile);
            }
        }
        return tiles;
    }
}
