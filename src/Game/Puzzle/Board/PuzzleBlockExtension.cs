using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Board;

/// <summary>
/// Reading the tiles of a board. Tiles go back to their pools and come again, so a kept reference
/// is asked through these. All of them take a missing tile and then answer no, none or 0.
/// </summary>
public static partial class PuzzleBlockExtension
{
    private const int SORTING_PER_LAYER = 20;
    private static readonly int[] GenerateTurnFx = [0, 119918, 119919];

    extension(Tile? tileObject)
    {
        /// <summary>The tile while it is in the scene and shown.</summary>
        public Tile? GetTile() => tileObject is { Exists: true } && tileObject.Node.ActiveInTree ? tileObject : null;

        /// <summary>The tile while it stands on the board and isn't exploding.</summary>
        public Tile? GetAvailableTile() => tileObject.GetTile() is { } tile && tile.IsAvailable() ? tile : null;

        public SpecialBlock? GetAvailableSpecialBlock() => tileObject.GetAvailableTile() as SpecialBlock;
        public bool IsAvailableColorBlock() => tileObject.GetAvailableTile() is ColorBlock;

        /// <summary>Whether the tile is a special or rainbow block.</summary>
        public bool IsSpecialBlock(bool isAvailable) =>
            (isAvailable ? tileObject.GetAvailableTile() : tileObject.GetTile())
                ?.GetBlockType() is BlockType.Special or BlockType.Rainbow;

        public bool IsAvailableSpecialBlock() => tileObject.IsSpecialBlock(isAvailable: true);
        public bool IsBlockSelectExplode() => tileObject.IsAvailableSpecialBlock() && tileObject!.IsSelectExplode;
        public bool IsBlockDestroyed() => tileObject.GetTile() is not { } tile || tile.IsDestroyed;
        public bool IsBlockMoveable() => tileObject.GetAvailableTile() is { } tile && tile.IsMoveable();

        public bool IsBlockSwapMatchable() =>
            tileObject.GetAvailableTile() is { } tile && tile.IsMoveable() && tile.IsMatchable();

        public BlockColor GetBlockColor() => tileObject.GetTile() is ColorBlock block ? block.color : BlockColor.None;

        /// <summary>The colour with which the tile can join a match now; else None.</summary>
        public BlockColor GetMatchBlockColor() =>
            tileObject is ColorBlock block && tileObject.GetAvailableTile() != null && block.IsMatchable()
                ? block.color
                : BlockColor.None;

        public bool IsMatchableBlockColor(BlockColor matchColor) =>
            matchColor != BlockColor.None && tileObject.GetMatchBlockColor() == matchColor;

        public bool IsEqualBlockColor(Tile? fromObject) => tileObject.IsMatchableBlockColor(fromObject.GetMatchBlockColor());
        public BlockData? GetBlockData() => tileObject.GetTile()?.TileData;

        /// <summary>The direction from the tile's cell towards another.</summary>
        public BlockAnchor GetDirection(int x, int y) =>
            tileObject.GetTile() is { } tile ? GetDirection(tile.mX, tile.mY, x, y) : BlockAnchor.Center;
    }

    public static BlockAnchor GetDirection(int x1, int y1, int x2, int y2)
    {
        BlockAnchor direction = BlockAnchor.Center;
        if (x1 != x2)
            direction |= x1 < x2 ? BlockAnchor.Right : BlockAnchor.Left;
        if (y1 != y2)
            direction |= y2 < y1 ? BlockAnchor.Top : BlockAnchor.Bottom;
        return direction;
    }

    public static BlockData? GetBlockData(LevelTile? levelTile) =>
        levelTile == null ? null : GameTableManager.Instance.GetBlockData(levelTile.index);

    public static bool IsMultipleSize(BlockData blockData) =>
        blockData.size is { Length: >= 2 } size && (size[0] > 1 || size[1] > 1);

    public static int GetTransitionAnimStep(BlockData tileData, int step) => At(tileData.transitionAnimStep, step - 1);
    public static int GetTransitionFX(BlockData tileData, int step) => At(tileData.transitionFX, step - 1);
    public static int GetExplodeFX(BlockData tileData, int explodeStep) => At(tileData.explodeFX, explodeStep);
    public static int GetDamageFX(BlockData tileData, int damageStep) => At(tileData.damageFX, damageStep);
    public static int GetGenerateTurnFx(BlockData tileData, int generateStep) => At(GenerateTurnFx, generateStep);
    public static int GetLayerSortingOrder(TileLayer layer) => (int)layer * SORTING_PER_LAYER;

    /// <summary>Gives back every tile of the layers and forgets the layers.</summary>
    public static void ResetTiles(List<Tile?>?[] layers)
    {
        foreach (List<Tile?>? tiles in layers)
        {
            // By index: a large piece takes itself out of its other cells.
            for (int i = 0; i < tiles?.Count; i++)
                tiles[i].GetTile()?.Reset();
        }
        Array.Clear(layers);
    }

    private static int At(IReadOnlyList<int>? list, int index) =>
        list != null && index >= 0 && index < list.Count ? list[index] : 0;
}
