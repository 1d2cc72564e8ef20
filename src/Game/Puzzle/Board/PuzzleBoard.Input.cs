using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// What the player's finger does. The host calls one of the two inputs once per frame.
public sealed partial class PuzzleBoard
{
    private const int HAPTIC_LIGHT_IMPACT = 4;
    private const float HAPTIC_DELAY = 0.1f;
    private const float HINT_AFTER_BOOSTER = 1;

    /// <summary>One frame of play.</summary>
    public void HandleInput()
    {
        if (!CurrentlyHandleInput())
            return;
        Input input = App.Input;
        if (isDragHandling && !input.Held && !input.Released)
            LetGo();
        if (input.Pressed && !input.TakenByUi)
        {
            isDragHandling = true;
            if (GetTouchDragableTile() is { } touched && !Select(touched))
                return;
        }
        if (input.Released)
            Release();
        if (HandleDragMovement(selectedTileObject))
            Drag();
        else if (!isNudgeHandling)
            isNudgeHandling = PerformNudgeDragging(selectedTileObject);
    }

    /// <summary>One frame in which a booster or skill waits for its target.</summary>
    public void HandleBoosterInput(SkillCastingInput? boosterState)
    {
        if (boosterState == null || App.Input is not { Released: true, TakenByUi: false } || GetBoosterTouchTile() is not { } tile)
            return;
        boosterState.OnInput(tile);
        selectedTileObject = null;
    }

    /// <summary>Shows what a booster or skill can be aimed at, or stops showing it.</summary>
    public void OnBoosterInputMode(bool enable, SkillCastingInput? castingState)
    {
        if (!enable)
        {
            SetBoosterHighlightAllTile(false);
            return;
        }
        if (castingState != null)
            BosterHighlight(castingState);
        CurrentSuggest?.StopSuggestedMatch();
        UIEvent.SendExpression(ExpressionAni.IDLE);
    }

    /// <summary>A booster or skill acts on the board, or has done so.</summary>
    public void OnBoosterActionMode(bool enable)
    {
        if (enable)
            CurrentSuggest?.StopSuggestedMatch();
        else
            CurrentSuggest?.StartSuggestedMatch(HINT_AFTER_BOOSTER);
    }

    private bool Select(Tile touched)
    {
        // What was touched may be a cover that moves with the piece below it.
        int cell = CurrentPuzzleGrid.FindTileIndex(TileLayer.Center, touched);
        if (cell < 0 || GetCenterAvailableTile(cell % CurrentLevel.width, cell / CurrentLevel.width) is not { } tile
            || !tile.IsMoveable())
            return false;
        selectedTileObject = tile;
        tile.PlayAnimation(BlockAnimType.Pressed, BlockAnchor.Left);
        return true;
    }

    private void Release()
    {
        Tile? tapped = selectedTileObject.GetTile();
        LetGo();
        if (tapped == null)
            return;
        if (GetTouchDragableTile() == tapped)
            Tap(tapped);
        UIEvent.Invoke<EventStageHandleInputTouch>();
    }

    /// <summary>The finger is up. It may have come up while the board was closed and looked elsewhere.</summary>
    private void LetGo()
    {
        isDragHandling = false;
        isNudgeHandling = false;
        selectedTileObject.GetTile()?.PlayAnimation(BlockAnimType.Unpressed, BlockAnchor.Left);
        selectedTileObject = null;
    }

    private void Drag()
    {
        Tile? target = GetTouchDragableTile();
        if (target == null || target.LayerType < TileLayer.Center)
        {
            int cell = GetTouchGridTile();
            int x = cell % CurrentLevel.width, y = cell / CurrentLevel.width;
            if (IsEmptyTile(TileLayer.Upper, x, y, available: false) && IsEmptyTile(TileLayer.Center, x, y, available: false))
                HandleEmptyTileInput(cell);
            return;
        }
        if (target == selectedTileObject || selectedTileObject.GetTile() is not { } dragged)
            return;
        dragged.PlayAnimation(BlockAnimType.Unpressed, BlockAnchor.Left);
        if (CurrentPuzzleGrid.FindTileIndex(TileLayer.Center, target) < 0)
            return;
        MoveOnto(dragged, target);
        VibrationManager.Instance.Haptic(HAPTIC_LIGHT_IMPACT, HAPTIC_DELAY);
        UIEvent.Invoke<EventStageHandleInputDrag>();
    }

    /// <summary>Whether the finger is over a cell into which the tile may go.</summary>
    private bool HandleDragMovement(Tile? selectedObject)
    {
        if (!isDragHandling || selectedObject.GetAvailableTile() is not { } tile)
            return false;
        int cell = GetTouchGridTile();
        if (cell < 0)
            return false;
        int x = cell % CurrentLevel.width, y = cell / CurrentLevel.width;
        int sx = tile.mX, sy = tile.mY;
        if (tile.Distance(x, y) != 1 || !IsMoveableCoord(TileLayer.Center, x, y))
            return false;
        bool isLocked = x == sx
            ? IsLockTransformTileClosed(x, y) || IsLockTransformTileClosed(sx, sy)
            : IsLockTransformTile(x, y) || IsLockTransformTile(sx, sy);
        return !isLocked && !IsWallTile(tile.GetDirection(x, y), sx, sy);
    }

    /// <summary>A tile that can't go where the finger went leans that way.</summary>
    private bool PerformNudgeDragging(Tile? selectedObject)
    {
        if (!isDragHandling || selectedObject.GetTile() is not { } tile)
            return false;
        int cell = GetTouchGridTile();
        if (cell < 0)
            return false;
        BlockAnchor direction = tile.GetDirection(cell % CurrentLevel.width, cell / CurrentLevel.width);
        if (direction == BlockAnchor.Center)
            return false;
        tile.PlayAnimation(BlockAnimType.Nudge, direction);
        return true;
    }

    /// <summary>The cell under the finger; -1 for none and for a hole.</summary>
    private int GetTouchGridTile()
    {
        if (GetTilePos(0, 0) is not { } first)
            return -1;
        Vector2 point = App.Input.Position;
        int x = (int)MathF.Floor((point.X - first.X) / CurrentPuzzleGrid.tileW + 0.5f);
        int y = (int)MathF.Floor((first.Y - point.Y) / CurrentPuzzleGrid.tileH + 0.5f);
        return IsHoleTile(x, y) ? -1 : x + y * CurrentLevel.width;
    }

    /// <summary>The topmost movable piece under the finger. An open lock lets the finger through.</summary>
    private Tile? GetTouchDragableTile()
    {
        int cell = GetTouchGridTile();
        if (cell < 0)
            return null;
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lower; layer--)
        {
            if (GetTile(layer, cell % CurrentLevel.width, cell / CurrentLevel.width).GetAvailableTile() is { } tile
                && tile.IsMoveable() && !tile.IsOpenCover)
                return tile;
        }
        return null;
    }

    private Tile? GetBoosterTouchTile()
    {
        int cell = GetTouchGridTile();
        return cell < 0 ? null : GetTopLayerTileForBooster(cell % CurrentLevel.width, cell / CurrentLevel.width);
    }

    private void BosterHighlight(SkillCastingInput castingState)
    {
        for (int y = 0; y < CurrentLevel.height; y++)
        {
            for (int x = 0; x < CurrentLevel.width; x++)
            {
                if (GetTopLayerTileForBooster(x, y).GetAvailableTile() is { } tile && castingState.InputAvaliave(tile))
                    BoosterHighlightTiles(true, x, y);
                if (castingState.IsPartitionHighlight())
                    BoosterHighlightPartionTiles(true, x, y);
            }
        }
    }

    private void BoosterHighlightTiles(bool isHighlight, int x, int y)
    {
        for (TileLayer layer = TileLayer.Lower; layer <= TileLayer.Upper; layer++)
            GetTile(layer, x, y).GetAvailableTile()?.SetBoosterHighlight(isHighlight);
    }

    private void BoosterHighlightPartionTiles(bool isHighlight, int x, int y)
    {
        for (TileLayer layer = TileLayer.Row; layer <= TileLayer.Column; layer++)
        {
            if (GetTile(layer, x, y).GetAvailableTile() is { } wall && wall.HasFlag(TileFlags.Destructable))
                wall.SetBoosterHighlight(isHighlight);
        }
    }

    private void SetBoosterHighlightAllTile(bool isHighlight)
    {
        for (TileLayer layer = TileLayer.Lowest; layer <= TileLayer.Column; layer++)
        {
            foreach (Tile? tile in GetLayer(layer) ?? [])
                tile.GetAvailableTile()?.SetBoosterHighlight(isHighlight);
        }
    }
}
