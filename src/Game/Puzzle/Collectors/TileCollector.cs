using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Collectors;

/// <summary>Finds pieces that leave the board by reaching something instead of being matched.</summary>
public abstract class TileCollector(PuzzleBoard puzzleBoard)
{
    protected PuzzleBoard mCurrentBoard { get; } = puzzleBoard;

    public virtual void AddListeners() { }
    public virtual void RemoveListeners() { }

    /// <summary>The pieces that are ready, in the order of their cells. The board stays as it is.</summary>
    public abstract List<Tile> Collect(bool completed);

    public virtual bool Resolve() => true;

    /// <summary>The available pieces of a layer that pass the test, each once.</summary>
    protected List<Tile> CollectLayer(TileLayer layer, Func<Tile, bool> isReady)
    {
        List<Tile> found = [];
        if (mCurrentBoard.GetLayer(layer) is not { } tiles)
            return found;
        foreach (Tile? tile in tiles)
        {
            // A large piece stands in several cells.
            if (tile.GetAvailableTile() is { } available && isReady(available) && !found.Contains(available))
                found.Add(available);
        }
        return found;
    }
}
