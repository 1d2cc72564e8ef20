using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Combos;

/// <summary>Two pieces that act together when one is dragged onto the other.</summary>
public abstract class Combo(Tile tileA, Tile tileB)
{
    /// <summary>The piece that the other was dragged onto.</summary>
    public Tile mTileA { get; } = tileA;

    /// <summary>The dragged piece.</summary>
    public Tile mTileB { get; } = tileB;

    /// <summary>Whether both slide, and not only the dragged one.</summary>
    public virtual bool IsSwapping() => true;

    /// <summary>Exchanges the cells. True when the piece below the finger slides as well.</summary>
    public virtual bool Swapping(PuzzleBoard? board, int idxA, int idxB)
    {
        if (board?.CurrentLevel == null)
            return false;
        if (IsSwapping() || mTileB is SpecialBlock)
            Exchange(board, idxA, idxB);
        return IsSwapping();
    }

    /// <summary>Does what the two do, after the dragged piece has arrived.</summary>
    public virtual void Resolve(PuzzleBoard board)
    {
        mTileA.SetHighlight(false);
        mTileB.SetHighlight(false);
    }

    protected void Exchange(PuzzleBoard board, int idxA, int idxB)
    {
        int width = board.CurrentLevel.width;
        board.SetCenterTile(mTileB, idxA % width, idxA / width, coordinate: true);
        board.SetCenterTile(mTileA, idxB % width, idxB / width, coordinate: true);
    }

    /// <summary>The one of the two that is of this kind.</summary>
    protected T Get<T>() where T : Tile => mTileA as T ?? (T)mTileB;

    protected Tile Other(Tile tile) => tile == mTileA ? mTileB : mTileA;

    protected static void Explode(PuzzleBoard board, List<Tile> tiles, float delay = 0) =>
        board.ExplodeGeneratedTiles(tiles, delay, null);

    protected static bool IsPair<T1, T2>(Tile tileA, Tile tileB) =>
        (tileA is T1 && tileB is T2) || (tileA is T2 && tileB is T1);
}
