using Game.Puzzle.Combos;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// What the player can do with two neighbouring cells.
public sealed partial class PuzzleBoard
{
    private const float TAP_DELAY = 0.15f;
    private const float BOUNCE_RATIO = 1.5f;

    /// <summary>
    /// Counts one move, and calls the hint off, which would else come while a blast plays. What the last one set off is
    /// neither praised nor paid again.
    /// </summary>
    private void PerformMove()
    {
        consecutiveCascades = 0;
        CurrentSuggest?.StopSuggestedMatch();
        if (CurrentPuzzleStage is { CurrentStage.limitType: LimitType.Moves } stage)
            stage.SetLimit(stage.CurrentLimit - 1);
    }

    /// <summary>Whether nothing in the layer's cell is rooted there.</summary>
    public bool IsMoveableCoord(TileLayer layer, int x, int y) => CurrentPuzzleGrid != null && !IsHoleTile(x, y)
        && (GetTile(layer, x, y).GetAvailableTile() is not { } tile || tile.IsMoveable());

    public bool IsLockTransformTile(int x, int y) => CurrentPuzzleGrid?.IsLockTransformTile(x, y) ?? false;
    public bool IsLockTransformTileClosed(int x, int y) => CurrentPuzzleGrid?.IsLockTransformTileClosed(x, y) ?? false;
    public bool IsWallTile(BlockAnchor anchor, int x, int y) => CurrentPuzzleGrid?.IsWallTile(anchor, x, y) ?? false;

    public bool IsEmptyTile(TileLayer layer, int x, int y, bool available) =>
        CurrentPuzzleGrid?.IsEmptyTile(layer, x, y, available) ?? true;

    public Tile? GetTopLayerTileForBooster(int x, int y) => CurrentPuzzleGrid?.GetTopLayerTileForBooster(x, y);

    /// <summary>The player drags one tile onto its neighbour.</summary>
    internal void MoveOnto(Tile dragged, Tile target)
    {
        if (comboDetector.GetCombo(target, dragged) is { } combo)
            StartCombo(combo, dragged, target);
        else if (CurrentSuggest.IsPossibleColorSwaps(target, dragged))
            StartSwap(dragged, target);
        else
            RefuseSwap(dragged, target);
    }

    private void StartCombo(Combo combo, Tile dragged, Tile target)
    {
        BoardHold swapping = BeginSlide(dragged);
        Vector2 from = dragged.Node.WorldPosition, to = target.Node.WorldPosition;
        int targetCell = target.GetCoord(), draggedCell = dragged.GetCoord();
        PerformDragging(target, dragged);
        SlideIn(dragged, to).Ended(() =>
        {
            swapping.Dispose();
            if (dragged.GetTile() != null)
                combo.Resolve(this);
        });
        if (combo.Swapping(this, targetCell, draggedCell))
            SlideIn(target, from);
        selectedTileObject = null;
        PerformMove();
    }

    private void StartSwap(Tile dragged, Tile target)
    {
        BoardHold swapping = BeginSlide(dragged);
        Vector2 from = dragged.Node.WorldPosition, to = target.Node.WorldPosition;
        List<int> cells = [target.GetCoord(), dragged.GetCoord()];
        PerformDragging(target, dragged);
        Tween slide = SlideIn(dragged, to);
        SlideIn(target, from);
        Exchange(dragged, target);
        selectedTileObject = null;
        CurrentSuggest.OnDetectPossibleSwaps();
        PerformMove();
        slide.Ended(() => ResolveMove(dragged, swapping, cells));
    }

    private void RefuseSwap(Tile dragged, Tile target)
    {
        BoardHold swapping = BeginSlide(dragged);
        PerformDragging(target, dragged);
        UIEvent.SendExpression(ExpressionAni.BAD);
        SlideIn(dragged, CellPosition(target));
        SlideIn(target, CellPosition(dragged)).Ended(() =>
        {
            if (target.GetTile() != null)
                SlideBack(target);
            if (dragged.GetTile() == null)
            {
                swapping.Dispose();
                return;
            }
            SlideBack(dragged).Ended(() =>
            {
                Land(dragged, swapping);
                target.GetTile()?.SetRotation(0);
            });
        });
        Refuse();
    }

    /// <summary>The player drags the selected tile into an empty cell.</summary>
    private void HandleEmptyTileInput(int idxNew)
    {
        if (selectedTileObject.GetTile() is not { } tile)
            return;
        tile.PlayAnimation(BlockAnimType.Unpressed, BlockAnchor.Left);
        int x = idxNew % CurrentLevel.width, y = idxNew / CurrentLevel.width;
        if (tile.Distance(x, y) != 1 || GetTilePos(x, y) is not { } to)
            return;
        if (tile.IsSpecialBlock(isAvailable: false))
            MoveSpecial(tile, x, y, to);
        else if (tile.GetBlockType() == BlockType.Normal)
            MoveColor(tile, x, y, to);
        else
            Bounce(tile, to);
    }

    private void MoveSpecial(Tile tile, int x, int y, Vector2 to)
    {
        BoardHold swapping = BeginSlide(tile);
        if (!tile.IsSelectExplode)
        {
            SlideIn(tile, to).Ended(() => SlideHome(tile, swapping));
            Refuse();
            return;
        }
        SlideIn(tile, to).Ended(() =>
        {
            bool isThere = tile.GetTile() != null;
            Land(tile, swapping);
            if (isThere)
                ExplodeGeneratedTiles([tile], 0, null);
        });
        MoveInGrid(tile, x, y);
        selectedTileObject = null;
        PerformMove();
    }

    private void MoveColor(Tile tile, int x, int y, Vector2 to)
    {
        BoardHold swapping = BeginSlide(tile);
        int oldX = tile.mX, oldY = tile.mY;
        MoveInGrid(tile, x, y);
        if (!IsDetectMatches())
        {
            MoveInGrid(tile, oldX, oldY);
            SlideIn(tile, to).Ended(() => SlideHome(tile, swapping));
            Refuse();
            return;
        }
        List<int> cells = [oldX + oldY * CurrentLevel.width, x + y * CurrentLevel.width];
        selectedTileObject = null;
        CurrentSuggest.OnDetectPossibleSwaps();
        PerformMove();
        SlideIn(tile, to).Ended(() => ResolveMove(tile, swapping, cells));
    }

    /// <summary>A colour block has arrived where it makes a match.</summary>
    private void ResolveMove(Tile tile, BoardHold swapping, List<int> cells)
    {
        swapping.Dispose();
        tile.GetTile()?.SetHighlight(false);
        Run(HandleMatches(isHandleMatch: true, isPerformMove: true, cells, null));
    }

    /// <summary>A piece that can fall but not be placed shows that it would like to.</summary>
    private void Bounce(Tile tile, Vector2 to)
    {
        BoardHold swapping = BeginSlide(tile);
        MoveTile(tile, to, PuzzleConfiguration.EaseInBlockDragMovementTime * BOUNCE_RATIO)
            .Ease(Along(PuzzleConfiguration.EaseInBlockDragMovement))
            .Loop(2, thereAndBack: true)
            .Ended(() => Land(tile, swapping));
        Refuse();
    }

    /// <summary>The player tapped the selected tile.</summary>
    private void Tap(Tile tile)
    {
        if (tile.IsSelectExplode)
        {
            BoardHold swapping = BeginSlide(tile);
            // It flashes and recoils under the finger; the blast takes a moment longer.
            tile.PlayAnimation(BlockAnimType.Blast);
            After(TAP_DELAY, () =>
            {
                swapping.Dispose();
                tile.GetTile()?.SetHighlight(false);
                HandleSelected(tile);
            });
        }
    }

    /// <summary>Shows the swap halfway between the two tiles.</summary>
    private void PerformDragging(Tile tileA, Tile tileB)
    {
        Vector2 a = tileA.Position, b = tileB.Position;
        int effect = tileA.mX == tileB.mX ? FxPools.BlockHDraggingFx : FxPools.BlockWDraggingFx;
        PlayTileEffect(effect, (a + b) / 2, autoKill: true, soundPlay: true, animEvent: false);
    }

    private BoardHold BeginSlide(Tile tile)
    {
        tile.SetHighlight(true);
        return Hold(PBCondiType.TileSwapping);
    }

    private void Land(Tile tile, BoardHold swapping)
    {
        swapping.Dispose();
        if (tile.GetTile() == null)
            return;
        tile.SetHighlight(false);
        tile.SetRotation(0);
    }

    private void SlideHome(Tile tile, BoardHold swapping)
    {
        if (tile.GetTile() == null)
            swapping.Dispose();
        else
            SlideBack(tile).Ended(() => Land(tile, swapping));
    }

    private void Refuse()
    {
        selectedTileObject = null;
        SoundManager.Instance.PlaySound(SoundManager.mErrorSound);
    }

    private Tween SlideIn(Tile tile, Vector2 to) =>
        MoveTile(tile, to, PuzzleConfiguration.EaseInBlockDragMovementTime)
            .Ease(Along(PuzzleConfiguration.EaseInBlockDragMovement));

    private Tween SlideBack(Tile tile) =>
        MoveTile(tile, CellPosition(tile), PuzzleConfiguration.EaseOutBlockDragMovementTime)
            .Ease(Along(PuzzleConfiguration.EaseOutBlockDragMovement));

    /// <summary>Moves a piece over the board. If the board grows or shrinks meanwhile, the way does so too.</summary>
    private Tween MoveTile(Tile tile, Vector2 to, float seconds) =>
        Move(tile.Node, tile.Node.Parent!.ToLocal(to), seconds, Space.Local);

    internal static Ease Along(Curve? curve) => curve == null ? Ease.Linear : Ease.Along(curve);

    private Vector2 CellPosition(Tile tile) => GetTilePos(tile.mX, tile.mY) ?? tile.Node.WorldPosition;

    private void Exchange(Tile a, Tile b)
    {
        int ax = a.mX, ay = a.mY, bx = b.mX, by = b.mY;
        SetCenterTile(a, bx, by, coordinate: true);
        SetCenterTile(b, ax, ay, coordinate: true);
    }

    private void MoveInGrid(Tile tile, int x, int y)
    {
        SetCenterTile(null, tile.mX, tile.mY, coordinate: false);
        SetCenterTile(tile, x, y, coordinate: true);
    }
}
