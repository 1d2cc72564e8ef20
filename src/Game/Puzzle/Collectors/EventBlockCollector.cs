using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Collectors;

/// <summary>Lists the colour blocks that carry an event's mark.</summary>
public sealed class EventBlockCollector(PuzzleBoard puzzleBoard) : TileCollector(puzzleBoard)
{
    public override List<Tile> Collect(bool completed) =>
        CollectLayer(TileLayer.Center, tile => tile is ColorBlock block && block.IsValidCollectEvent());
}
