using Game.Puzzle.Boosters;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// What the player's finger does. The host calls one of the two inputs once per frame.
public sealed partial class PuzzleBoard
{
    /// <summary>The channels of pieces that a tour leaves to the player, and of those that it keeps from him.</summary>
    public const string OPEN_LAYER = "PuzzleBlock";
    public const string CLOSED_LAYER = "TutorialBlock";

    private const int HAPTIC_LIGHT_IMPACT = 4;
    private const float HAPTIC_DELAY = 0.1f;
    private const float HINT_AFTER_BOOSTER = 1;

    /// <summary>How closely a fast finger's way is looked at, in cells.</summary>
    private const float WAY_STEP = 0.25f;

    /// <summary>The press that the board has dealt with, or does just now.</summary>
    private Press? press;

    /// <summary>How far the finger's way has been followed.</summary>
    private Vector2 followed;

    /// <summary>One frame of play.</summary>
    public void HandleInput()
    {
        if (!CurrentlyHandleInput())
            return;
        if (chosen != null && Chosen == null)
            Choose(null);
        Input input = App.Input;
        if (isDragHandling && !input.Held && !input.Released)
            LetGo();
        // Players begin the next swipe while the last pieces land: a finger that is down when the board opens counts.
        if (input.Latest is { } latest && latest != press && (input.Pressed || input.Held))
        {
            press = latest;
            followed = latest.Start;
            isDragHandling = !input.TakenByUi;
            Select(isDragHandling ? GetDragableTile(FindCell(latest.Start)) : null);
        }
        if (input.Released)
            Release();
        if (HandleDragMovement(selectedTileObject) is >= 0 and var cell)
            Drag(cell);
        else if (!isNudgeHandling)
            isNudgeHandling = PerformNudgeDragging(selectedTileObject);
        followed = input.Position;
    }

    /// <summary>One frame in which a booster or skill waits for its target.</summary>
    public void HandleBoosterInput(IBoosterAim? boosterState)
    {
        if (boosterState == null || App.Input is not { Released: true, TakenByUi: false } || GetBoosterTouchTile() is not { } tile)
            return;
        boosterState.OnInput(tile);
        selectedTileObject = null;
    }

    /// <summary>Shows what a booster or skill can be aimed at, or stops showing it.</summary>
    public void OnBoosterInputMode(bool enable, IBoosterAim? castingState)
    {
        if (!enable)
        {
            SetBoosterHighlightAllTile(false);
            return;
        }
        if (castingState != null)
            BosterHighlight(castingState);
        Choose(null);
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

    private void Select(Tile? touched)
    {
        selectedTileObject = touched;
        touched?.PlayAnimation(BlockAnimType.Pressed, BlockAnchor.Left);
    }

    private void Release()
    {
        Tile? tapped = selectedTileObject.GetTile();
        bool isClick = isDragHandling && press is { } last && FindCell(last.Start) == GetTouchGridTile();
        LetGo();
        if (isClick && (tapped ?? Chosen) != null)
            Click(GetTouchGridTile());
        if (tapped != null)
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

    private void Drag(int cell)
    {
        if (GetDragableTile(cell) is not { } target)
        {
            if (IsFree(cell % CurrentLevel.width, cell / CurrentLevel.width))
                HandleEmptyTileInput(cell);
            return;
        }
        if (target == selectedTileObject || selectedTileObject.GetTile() is not { } dragged)
            return;
        dragged.PlayAnimation(BlockAnimType.Unpressed, BlockAnchor.Left);
        Choose(null);
        MoveOnto(dragged, target);
        VibrationManager.Instance.Haptic(HAPTIC_LIGHT_IMPACT, HAPTIC_DELAY);
        UIEvent.Invoke<EventStageHandleInputDrag>();
    }

    /// <summary>The first cell on the finger's way into which the tile may go; -1 for none.</summary>
    private int HandleDragMovement(Tile? selectedObject)
    {
        if (!isDragHandling || selectedObject.GetAvailableTile() is not { } tile)
            return -1;
        IReadOnlyList<Vector2> way = App.Input.Way;
        for (int i = 0; i < way.Count; i++)
        {
            Vector2 leg = way[i] - followed;
            int steps = Math.Max(1, (int)MathF.Ceiling(leg.Length() / (WAY_STEP * CurrentPuzzleGrid.tileW)));
            for (int step = 1; step <= steps; step++)
            {
                int cell = FindCell(followed + leg * step / steps);
                if (cell >= 0 && CanDragInto(tile, cell % CurrentLevel.width, cell / CurrentLevel.width))
                    return cell;
            }
            followed = way[i];
        }
        return -1;
    }

    /// <summary>Whether nothing keeps a finger from taking the tile to the cell beside it.</summary>
    private bool CanDragInto(Tile tile, int x, int y)
    {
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
    private int GetTouchGridTile() => FindCell(App.Input.Position);

    private int FindCell(Vector2 point)
    {
        if (GetTilePos(0, 0) is not { } first)
            return -1;
        int x = (int)MathF.Floor((point.X - first.X) / CurrentPuzzleGrid.tileW + 0.5f);
        int y = (int)MathF.Floor((first.Y - point.Y) / CurrentPuzzleGrid.tileH + 0.5f);
        return IsHoleTile(x, y) ? -1 : x + y * CurrentLevel.width;
    }

    /// <summary>The piece of a cell that can move. A bubble, a rope or an open lock lets the finger through to it.</summary>
    private Tile? GetDragableTile(int cell) =>
        cell >= 0 && GetCenterAvailableTile(cell % CurrentLevel.width, cell / CurrentLevel.width) is { } tile && tile.IsMoveable()
            && tile.Node.Channel != App.Service<Channels>().Of(CLOSED_LAYER)
            ? tile
            : null;

    /// <summary>Whether a piece could be put into the cell, as it could fall there.</summary>
    private bool IsFree(int x, int y) =>
        IsEmptyTile(TileLayer.Center, x, y, available: false) && IsMoveableCoord(TileLayer.Upper, x, y);

    private Tile? GetBoosterTouchTile()
    {
        int cell = GetTouchGridTile();
        return cell < 0 ? null : GetTopLayerTileForBooster(cell % CurrentLevel.width, cell / CurrentLevel.width);
    }

    private void BosterHighlight(IBoosterAim castingState)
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
