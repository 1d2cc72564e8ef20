using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// How the board comes to rest: tiles fall, new ones follow, and what then matches starts it all again.
public sealed partial class PuzzleBoard
{
    private Func<bool>? isStill;
    private Func<bool>? isSettled;

    /// <summary>A player's move is being settled, by whichever of several falls comes last.</summary>
    private bool isMoveSettling;

    /// <summary>
    /// The board has come to rest and its obstacles act. Whoever needs another fall after that has to ask for it.
    /// </summary>
    internal bool IsObstaclesTurn { get; private set; }

    /// <summary>See <see cref="GravityDue"/>.</summary>
    internal int GravityPromises { get; set; }

    public void StartApplyGravityWaitAsync() => Run(ApplyGravityWaitAsync(isPerformMove: false, delay: 0));
    public void ReserveApplyGravity() => isReserveApplyGravity = true;
    public void InitConsecutiveCascades() => consecutiveCascades = 0;

    /// <summary>Counts a cell that an explosion has left without any tile, while somebody wants to know.</summary>
    public void CheckEmptyTileCounting(int x, int y)
    {
        if (HasPBCondition(PBCondiType.AccumulEmptyTiles) && IsEmptyTile(TileLayer.All, x, y, available: false))
            CurrentEmptyTileAccumulCount++;
    }

    public bool IsHoleTile(int x, int y) => CurrentLevel?.IsHole(x, y) ?? true;

    private Wait WaitUntilStill() => Wait.Until(isStill ??= () => !CurrentlyRearranging());

    /// <summary>Later than <see cref="WaitUntilStill"/>: between two falls of a cascade the board is still for a moment.</summary>
    private Wait WaitUntilSettled() =>
        Wait.Until(isSettled ??= () => GravityPromises == 0 && !CurrentlyRearranging());

    private IEnumerator<Wait> ApplyGravityWaitAsync(bool isPerformMove, float delay)
    {
        using GravityDue due = new(this);
        yield return WaitUntilStill();
        yield return Wait.For(Run(ApplyGravityAsync(isPerformMove, delay, due)));
    }

    /// <summary>Lets everything fall once, and goes on until the board has settled or the next fall takes over.</summary>
    private IEnumerator<Wait> ApplyGravityAsync(bool isPerformMove, float delay, GravityDue? promised = null)
    {
        using GravityDue due = promised ?? new GravityDue(this);
        yield return WaitUntilStill();
        bool isAwarding = CurrentlyAwarding();
        if (!isAwarding)
        {
            if (!HasPBCondition(PBCondiType.ApplyGravity))
                OnLevelStartRearrange(isPerformMove);
            if (HasGroupTiles())
                yield return Wait.For(Run(HandleGroupTilesResolves()));
        }

        using BoardHold rearranging = Hold(PBCondiType.Rearranging);
        CurrentSuggest?.StopSuggestedMatch();
        yield return Wait.Seconds(delay);
        yield return Wait.For(Run(ApplyGravityInternal()));
        if (!isPerformMove)
            CurrentSuggest?.DetectPossibleSwaps();
        if (CurrentlyAwarding())
        {
            RemovePBCondition(PBCondiType.ApplyGravity);
            yield break;
        }

        bool isCollected = HandleCollectResolves();
        bool isMatched = false;
        yield return Wait.For(Run(HandleMatches(
            isHandleMatch: false, isPerformMove, null, (_, applyMatches) => isMatched = applyMatches)));
        CurrentPuzzleStage?.UpdateCompliment(consecutiveCascades);
        isMoveSettling |= isPerformMove;
        if (isMatched)
            yield break;
        if (isCollected)
            Run(ApplyGravityAsync(isPerformMove, 0));
        else if (GravityPromises == 1)
            Settle();
    }

    /// <summary>Nothing falls or matches any more: the move is over.</summary>
    private void Settle()
    {
        bool isPerformMove = isMoveSettling;
        isMoveSettling = false;
        cascadeSteps = 0;
        RemovePBCondition(PBCondiType.ApplyGravity);
        if (isPerformMove)
            CurrentTurnAccumulNumber++;
        OnLevelWasRearranged(isPerformMove);
    }

    private void OnLevelStartRearrange(bool isPerformMove)
    {
        AddPBCondition(PBCondiType.ApplyGravity);
        GetEvent<LevelRearrangeStartEvent>()?.Invoke(isPerformMove);
    }

    private void OnLevelWasRearranged(bool isPerformMove)
    {
        if (CurrentPuzzleStage is not { } stage)
            return;
        int promises = GravityPromises;
        IsObstaclesTurn = true;
        GetEvent<LevelRearrangeEndEvent>()?.Invoke(isPerformMove);
        if (!stage.IsEndGame())
            GetEvent<LevelRearrangePostEvent>()?.Invoke(isPerformMove);
        IsObstaclesTurn = false;
        if (stage.IsEndGame())
            return;
        if (isPerformMove && isReserveApplyGravity)
        {
            isReserveApplyGravity = false;
            CurrentSuggest?.StopSuggestedMatch();
            StartApplyGravityWaitAsync();
            return;
        }
        // A listener has started another fall, and that one will end here too.
        if (GravityPromises > promises)
            return;
        CurrentSuggest?.OnLevelWasRearranged(isPerformMove);
        // A climber's step lets the board settle once more, but the cascade before it has had its praise.
        if (isPerformMove || consecutiveCascades > 0)
            stage.ShowCompliment();
        consecutiveCascades = 0;
        stage.CheckEndGame();
    }

    /// <summary>Lets everything fall in this moment, for an award whose presentation is skipped.</summary>
    private void ApplyGravitySync()
    {
        CurrentSuggest?.StopSuggestedMatch();
        using BoardHold rearranging = Hold(PBCondiType.Rearranging);
        while (TileFallingRecursive())
        {
        }
        CurrentSuggest?.OnDetectPossibleSwaps();
    }

    /// <summary>Moves every tile that can by one cell and refills. False when all is at rest.</summary>
    private bool TileFallingRecursive()
    {
        if (CurrentPuzzleGrid is not { } grid || CurrentLevel is not { } level)
            return false;
        bool isMoved = false;
        List<Tile?> center = grid.CenterLayer;
        int width = level.width;
        // From the bottom, so that a column moves as one.
        for (int y = level.height - 2; y >= 0; y--)
        {
            for (int x = 0; x < width; x++)
            {
                int cell = x + y * width;
                if (center[cell] is not { } candidate || !HasGapBelow(center, cell, x, width)
                    || candidate.GetAvailableTile() is not { } tile || !tile.IsMoveable())
                    continue;
                if (CanTileFallThere(x, y, x, y + 1))
                    isMoved |= MoveTileToNewPosition(tile, x, y + 1);
                else if (CanTileFallThere(x, y, x - 1, y + 1) && !AnyTileFromColumnCanFillIn(x - 1, y + 1))
                    isMoved |= MoveTileToNewPosition(tile, x - 1, y + 1);
                else if (CanTileFallThere(x, y, x + 1, y + 1) && !AnyTileFromColumnCanFillIn(x + 1, y + 1))
                    isMoved |= MoveTileToNewPosition(tile, x + 1, y + 1);
            }
        }
        return grid.CreateTileFromSpanwers() | isMoved;
    }

    /// <summary>Most tiles rest on a full row; this look spares them all further questions.</summary>
    private static bool HasGapBelow(List<Tile?> center, int cell, int x, int width)
    {
        int below = cell + width;
        return center[below] == null || (x > 0 && center[below - 1] == null)
            || (x + 1 < width && center[below + 1] == null);
    }

    /// <summary>Whether nothing can fall out of the cell or into it.</summary>
    public bool IsConcreteTile(int x, int y)
    {
        if (IsHoleTile(x, y))
            return true;
        Tile? top = GetTile(TileLayer.Center, x, y).GetAvailableTile()
            ?? GetTile(TileLayer.Upper, x, y).GetAvailableTile();
        return top != null && !top.IsMoveable();
    }

    private bool CanTileFallThere(int x1, int y1, int x2, int y2)
    {
        if (!IsEmptyTile(TileLayer.Center, x2, y2, available: false) || !IsMoveableCoord(TileLayer.Upper, x2, y2))
            return false;
        BlockAnchor direction = PuzzleBlockExtension.GetDirection(x1, y1, x2, y2);
        return direction switch
        {
            BlockAnchor.BottomRight => IsDiagonalOpen(x1, y1, x2, y2, BlockAnchor.Right, BlockAnchor.Left),
            BlockAnchor.BottomLeft => IsDiagonalOpen(x1, y1, x2, y2, BlockAnchor.Left, BlockAnchor.Right),
            _ => !IsWallTile(direction, x1, y1),
        };
    }

    /// <summary>Whether walls leave a gap for a slanting step. Ahead is the side it goes to, behind the side it comes from.</summary>
    private bool IsDiagonalOpen(int x1, int y1, int x2, int y2, BlockAnchor ahead, BlockAnchor behind)
    {
        bool sideAtSource = IsWallTile(ahead, x1, y1);
        bool bottomAtSource = IsWallTile(BlockAnchor.Bottom, x1, y1);
        bool sideAtTarget = IsWallTile(behind, x2, y2);
        bool topAtTarget = IsWallTile(BlockAnchor.Top, x2, y2);
        if (!sideAtSource && !bottomAtSource && !sideAtTarget && !topAtTarget)
            return true;
        return !((sideAtSource && sideAtTarget)
            || (bottomAtSource && topAtTarget)
            || (sideAtSource && bottomAtSource)
            || (sideAtTarget && topAtTarget)
            || ((bottomAtSource || sideAtTarget) && IsConcreteTile(x2, y1))
            || ((sideAtSource || topAtTarget) && IsConcreteTile(x1, y2)));
    }

    /// <summary>Whether the cell will be filled from straight above, which goes before a slanting fall.</summary>
    private bool AnyTileFromColumnCanFillIn(int x, int y)
    {
        Level level = CurrentLevel!;
        for (; y >= 0; y--)
        {
            if (!IsMoveableCoord(TileLayer.Upper, x, y) || IsWallTile(BlockAnchor.Top, x, y))
                return false;
            if (GetCenterAvailableTile(x, y) is { } tile)
                return tile.IsMoveable();
            if (level.IsColorSpawner(x + y * level.width))
                return true;
        }
        return false;
    }
}
