/*
 * Makes one move for the automatic player out of the swaps that CurrentSuggest holds. Swaps with a
 * special block are tried first, then those of colour blocks, each list from its best swap down
 * until one is accepted. TrySpecialMove either mixes the special block with its partner or uses it
 * where it stands, while TryColorMove puts the tile on its target and hands both cells to
 * HandleMatches. Both return false before they have changed anything, which is what lets the loops
 * go on to the next swap.
 */
using Game.Puzzle.Hints;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Board;

// The move of an automatic player: the best one that the hint search has found, without slides. It can do only what a
// finger could.
public sealed partial class PuzzleBoard
{
    /// <summary>The automatic player has used a special block.</summary>
    public Signal SpecialMovePerformed { get; } = new();

    /// <summary>Makes at most one move. Call it only while the board takes input.</summary>
    public void SimulatorInput()
    {
        if (CurrentSuggest == null)
            return;
        // The loop ends when TakeBest returns null, so it relies on each call taking its swap out
        // of the list.
        for (List<Swap> swaps = CurrentSuggest.GetMatchableSpecialSwaps(); PuzzleSuggest.TakeBest(swaps) is { } swap;)
        {
            if (TrySpecialMove(swap))
                return;
        }
        for (List<Swap> swaps = CurrentSuggest.GetMatchableColorSwaps(); PuzzleSuggest.TakeBest(swaps) is { } swap;)
        {
            if (TryColorMove(swap))
                return;
        }
        // Reached only when every swap of both lists was refused; this call then makes no move and
        // the hint search is asked again.
        CurrentSuggest.OnDetectPossibleSwaps();
        CurrentSuggest.StartSuggestedMatch(0);
    }

    /// <summary>What keeps the board busy, for whoever waits in vain.</summary>
    internal string DescribeConditions() => $"{currentPBCondition}, {tileMatchingSeqs.Count} tiles sliding, "
        + $"{GravityPromises} falls to come, {CurrentSuggest?.PossibleColorSwaps.Count} possible swaps";

    private bool TrySpecialMove(Swap swap)
    {
        Tile? a = swap.tileA.GetAvailableTile(), b = swap.tileB.GetAvailableTile();
        // A swap without a second tile is good only for a block that explodes when selected. If
        // both are missing, this returns as well.
        if (b == null && a is not { IsSelectExplode: true })
            return false;
        (Tile? special, Tile? other) = a is SpecialBlock ? (a, b) : (b, a);
        if (special == null || !special.IsMoveable())
            return false;
        // Priority 0, a missing partner or one out of reach falls through to using the block where
        // it stands.
        if (other != null && swap.priority >= 1 && CanDragInto(special, other.mX, other.mY))
            MixSpecial(special, other);
        else if (special.IsSelectExplode)
            UseSpecial(special);
        else
            return false;
        return true;
    }

    private void MixSpecial(Tile special, Tile other)
    {
        // Both places are read before either tile is moved, since each is needed after the other
        // tile has been put there.
        Vector2 specialAt = special.Node.WorldPosition, otherAt = other.Node.WorldPosition;
        if (comboDetector.GetCombo(other, special) is not { } combo)
        {
            other.SetPosition(specialAt);
            special.SetPosition(otherAt);
            Exchange(special, other);
            // The exchange comes first, so that the block goes off from its partner's place.
            UseSpecial(special);
            return;
        }
        special.SetPosition(otherAt);
        if (combo.Swapping(this, other.GetCoord(), special.GetCoord()))
            other.SetPosition(specialAt);
        selectedTileObject = null;
        SpecialMovePerformed.Raise();
        PerformMove();
        combo.Resolve(this);
    }

    private void UseSpecial(Tile special)
    {
        selectedTileObject = null;
        SpecialMovePerformed.Raise();
        // HandleSelected calls PerformMove itself; calling it here too would perform two moves.
        HandleSelected(special);
    }

    private bool TryColorMove(Swap swap)
    {
        Tile? a = swap.tileA.GetAvailableTile(), b = swap.tileB.GetAvailableTile();
        (Tile? mover, Tile? other) = a is ColorBlock ? (a, b) : (b, a);
        if (mover == null || !mover.IsMoveable())
            return false;
        // Kept before the tile moves, because the match check below also needs the cell that it
        // left.
        int fromX = mover.mX, fromY = mover.mY;
        Vector2 from = mover.Node.WorldPosition;
        int toX, toY;
        if (swap.isEmptySwap())
        {
            (toX, toY) = (swap.tx, swap.ty);
            if (!IsFree(toX, toY) || !CanDragInto(mover, toX, toY) || GetTilePos(toX, toY) is not { } to)
                return false;
            mover.SetPosition(to);
            MoveInGrid(mover, toX, toY);
        }
        else if (other != null && CanDragInto(mover, other.mX, other.mY))
        {
            (toX, toY) = (other.mX, other.mY);
            mover.SetPosition(other.Node.WorldPosition);
            other.SetPosition(from);
            Exchange(mover, other);
        }
        else
        {
            return false;
        }
        selectedTileObject = null;
        PerformMove();
        int width = CurrentLevel.width;
        // Cells are numbered x + y * width: on a board 9 wide, a move from (3, 2) to (4, 2) passes
        // [22, 21], the target first.
        Run(HandleMatches(
            isHandleMatch: true, isPerformMove: true, [toX + toY * width, fromX + fromY * width], null));
        return true;
    }
}
