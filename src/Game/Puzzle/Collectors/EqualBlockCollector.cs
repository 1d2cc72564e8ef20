using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Collectors;

/// <summary>Lists the pieces of one block, or of one block and all its variants.</summary>
public sealed class EqualBlockCollector(PuzzleBoard puzzleBoard, int blockID, bool isBaseID) : TileCollector(puzzleBoard)
{
    private readonly TileLayer collectLayer = GameTableManager.Instance.GetBlockData(blockID)?.layer ?? TileLayer.Center;

    public int CollectBlock { get; set; } = blockID;

    /// <summary>How many the last search found.</summary>
    public int CollectCount { get; set; }

    public override List<Tile> Collect(bool completed)
    {
        List<Tile> found = CollectBlock == 0
            ? []
            : CollectLayer(collectLayer, tile => (isBaseID ? tile.BaseID : tile.BlockID) == CollectBlock);
        CollectCount = found.Count;
        return found;
    }
}
