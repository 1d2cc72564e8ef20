/*
 * Finds the moves of a settled board and keeps them in two lists, from which the hints and the
 * reshuffle test draw. A search reads the tiles into the colour field once, then goes cell by
 * cell, tries an exchange in the field, looks for a shape and takes the exchange back. Special
 * blocks are judged by the mix table instead. The records hold live tiles, so the GetMatchable
 * methods and IsPossibleRandomMatch ask those tiles again, but they don't look for shapes again.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Hints;

public sealed partial class PuzzleSuggest
{
    /// <summary>
    /// Shared with the hint code. Whoever exchanges two cells must exchange them back, or later
    /// tries run on colours that the board doesn't have.
    /// </summary>
    private readonly ColorField field = new();
    /// <summary>
    /// HasMatch fills it with cell indices, x + y * width, and leaves it as it was when nothing
    /// matches, so it may be read only after a find.
    /// </summary>
    private readonly List<int> others = [];
    private ShapePriorities? shapes;

    private ShapePriorities Shapes => shapes ??= new ShapePriorities();

    public void OnDetectPossibleSwaps() => DetectPossibleSwaps();

    /// <summary>Lists all moves of the board as it stands.</summary>
    public void DetectPossibleSwaps()
    {
        PossibleColorSwaps.Clear();
        PossibleSpecialSwaps.Clear();
        if (!ReadField())
            return;
        Level level = mPuzzleBoard!.CurrentLevel!;
        for (int y = 0; y < level.height; y++)
        {
            for (int x = 0; x < level.width; x++)
            {
                if (RestingTile(x, y) is not { } tile || !tile.IsMoveable())
                    continue;
                if (tile is SpecialBlock)
                    AddSpecialSwaps(tile, x, y);
                // A missile does nothing with a colour block but change places.
                if (tile is not SpecialBlock or MissileBomb)
                    AddColorSwaps(tile, x, y, level);
            }
        }
    }

    /// <summary>Whether exchanging the two is a real move.</summary>
    public bool IsPossibleColorSwaps(Tile? tileA, Tile? tileB)
    {
        if (tileA == null || tileB == null)
            return false;
        foreach (Swap swap in PossibleColorSwaps)
        {
            if ((swap.tileA == tileA && swap.tileB == tileB) || (swap.tileA == tileB && swap.tileB == tileA))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Without a new search it judges the lists of the last one by what the tiles allow now.
    /// </summary>
    public bool IsPossibleRandomMatch(bool needDetectPossible)
    {
        if (needDetectPossible)
            DetectPossibleSwaps();
        foreach (Swap swap in PossibleSpecialSwaps)
        {
            if (StillHoldsSpecial(swap))
                return true;
        }
        foreach (Swap swap in PossibleColorSwaps)
        {
            if (StillHoldsColor(swap))
                return true;
        }
        return false;
    }

    public List<Swap> GetMatchableSpecialSwaps() => Filter(PossibleSpecialSwaps, StillHoldsSpecial);
    public List<Swap> GetMatchableColorSwaps() => Filter(PossibleColorSwaps, StillHoldsColor);

    /// <summary>
    /// Copies into a new list, because TakeBest removes records from the list it gets and the
    /// stored ones must outlast a hint.
    /// </summary>
    private static List<Swap> Filter(List<Swap> swaps, Func<Swap, bool> holds)
    {
        List<Swap> kept = new(swaps.Count);
        foreach (Swap swap in swaps)
        {
            if (holds(swap))
                kept.Add(swap);
        }
        return kept;
    }

    /// <summary>
    /// One matchable tile of a pair is enough, since a single end has to complete the shape.
    /// </summary>
    private bool StillHoldsColor(Swap swap)
    {
        if (swap.isEmptySwap())
            return swap.tileA.IsBlockSwapMatchable() && IsSwapable(swap.tileA, swap.tx, swap.ty);
        return swap.tileA.IsBlockMoveable() && swap.tileB.IsBlockMoveable()
            && (swap.tileA.IsBlockSwapMatchable() || swap.tileB.IsBlockSwapMatchable())
            && IsSwapable(swap.tileA, swap.tileB);
    }

    private bool StillHoldsSpecial(Swap swap) => swap.tileA.IsBlockSwapMatchable()
        && (swap.tileA.IsBlockSelectExplode()
            || (swap.tileB.IsBlockSwapMatchable() && IsSwapable(swap.tileA, swap.tileB)));

    /// <summary>
    /// Pairs are sought only to the right and below, so two neighbours aren't tried from both ends;
    /// left and up are asked for empty cells alone. A false from TryPair ends the tries for this
    /// tile.
    /// </summary>
    private void AddColorSwaps(Tile tile, int x, int y, Level level)
    {
        if (x + 1 < level.width && !TryPair(tile, x, y, x + 1, y))
            return;
        if (x > 0)
            TryEmpty(tile, x, y, x - 1, y);
        if (y + 1 < level.height && !TryPair(tile, x, y, x, y + 1))
            return;
        if (y > 0)
            TryEmpty(tile, x, y, x, y - 1);
    }

    /// <summary>Tries the exchange with the next tile. False when that is a large piece that rests elsewhere.</summary>
    private bool TryPair(Tile tile, int x, int y, int nextX, int nextY)
    {
        if (mPuzzleBoard!.GetCenterAvailableTile(nextX, nextY) is not { } next)
        {
            // A step down is no move: the tile would fall there by itself.
            if (nextY == y)
                TryEmpty(tile, x, y, nextX, nextY);
            return true;
        }
        if (!next.IsMoveable() || !IsSwapable(tile, next))
            return true;
        if (!next.EqualCoord(nextX, nextY))
            return false;
        field.Exchange(x, y, nextX, nextY);
        // In a row R R B R with B at x = 2 as the tile, the exchange puts R at 2 and makes a run
        // of 3, recorded with B as tileA and R as tileB. If the other end matches too, a second
        // record with its own priority follows.
        if (field.HasMatch(x, y, Shapes, out int priority))
            PossibleColorSwaps.Add(new Swap { tileA = tile, tileB = next, priority = priority });
        if (field.HasMatch(nextX, nextY, Shapes, out priority))
            PossibleColorSwaps.Add(new Swap { tileA = next, tileB = tile, priority = priority });
        field.Exchange(x, y, nextX, nextY);
        return true;
    }

    /// <summary>
    /// After the exchange the tile's old cell has no colour, so it can't count towards the match.
    /// </summary>
    private void TryEmpty(Tile tile, int x, int y, int tx, int ty)
    {
        if (mPuzzleBoard!.GetCenterAvailableTile(tx, ty) != null || !IsSwapable(tile, tx, ty))
            return;
        field.Exchange(x, y, tx, ty);
        if (field.HasMatch(tx, ty, Shapes, out int priority))
            PossibleColorSwaps.Add(new Swap { tileA = tile, tx = tx, ty = ty, priority = priority });
        field.Exchange(x, y, tx, ty);
    }

    private void AddSpecialSwaps(Tile special, int x, int y)
    {
        if (special.IsDestroyed || !special.IsMatchable())
            return;
        AddSpecialSwap(special, x - 1, y);
        AddSpecialSwap(special, x + 1, y);
        AddSpecialSwap(special, x, y - 1);
        AddSpecialSwap(special, x, y + 1);
    }

    /// <summary>
    /// Priority 0 means no mix, and the record then has no tileB. A block that can be tapped gets a
    /// record for each of its four sides, with or without a partner there.
    /// </summary>
    private void AddSpecialSwap(Tile special, int x, int y)
    {
        Tile? partner = mPuzzleBoard!.GetCenterAvailableTile(x, y);
        int priority = 0;
        if (partner != null && IsSwapable(special, partner) && partner.IsMoveable() && partner.IsMatchable())
            priority = GameTableManager.Instance.GetMixhintData(special.BaseID, partner.BaseID)?.priority ?? 0;
        else if (!special.IsSelectExplode)
            return;
        PossibleSpecialSwaps.Add(
            new Swap { tileA = special, tileB = priority > 0 ? partner : null, priority = priority });
    }

    /// <summary>Whether walls and locks let two neighbours change places.</summary>
    private bool IsSwapable(Tile? tileA, Tile? tileB) =>
        tileA != null && tileB != null && IsWayOpen(tileA.mX, tileA.mY, tileB.mX, tileB.mY);

    /// <summary>Whether a tile may step into a cell beside it.</summary>
    private bool IsSwapable(Tile? tileA, int tx, int ty) =>
        tileA != null && mPuzzleBoard is { } board && !board.IsConcreteTile(tx, ty) && tileA.IsMoveable()
        && IsWayOpen(tileA.mX, tileA.mY, tx, ty);

    private bool IsWayOpen(int x1, int y1, int x2, int y2)
    {
        if (mPuzzleBoard is not { } board)
            return false;
        // Rows count downwards, so the wall between rows 3 and 4 is the bottom of row 3; between
        // columns 3 and 4 it is the right side of column 3.
        if (x1 == x2)
            return !board.IsWallTile(BlockAnchor.Bottom, x1, Math.Min(y1, y2));
        return !board.IsWallTile(BlockAnchor.Right, Math.Min(x1, x2), y1)
            && !board.IsLockTransformTile(x1, y1) && !board.IsLockTransformTile(x2, y2);
    }

    /// <summary>
    /// A large piece is found from several cells, but returned only for the one it rests in, so the
    /// search takes it once.
    /// </summary>
    private Tile? RestingTile(int x, int y) =>
        mPuzzleBoard!.GetCenterAvailableTile(x, y) is { } tile && tile.EqualCoord(x, y) ? tile : null;

    /// <summary>
    /// Must succeed before a round of tries, because the field is a copy and tiles may have moved
    /// since. On false it keeps its old content.
    /// </summary>
    private bool ReadField()
    {
        if (mPuzzleBoard is not { CurrentLevel: { } level } board)
            return false;
        field.Read(board, level.width, level.height);
        return true;
    }
}
