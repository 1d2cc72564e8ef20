using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Collectors;

/// <summary>Collects pictures that nothing covers any more.</summary>
public sealed class PieceBlockCollector(PuzzleBoard puzzleBoard) : TileCollector(puzzleBoard)
{
    public override List<Tile> Collect(bool completed) =>
        CollectLayer(TileLayer.Lowest, tile => tile is PieceCollectBlock piece && piece.IsCollectCompleted());
}
