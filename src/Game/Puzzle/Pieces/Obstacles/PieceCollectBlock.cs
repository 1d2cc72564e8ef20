using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>A picture on the floor below several cells. It is collected once nothing covers any of them.</summary>
public sealed class PieceCollectBlock : ObstacleBlock
{
    private Vector2 mCenter;

    /// <summary>The cells above the picture.</summary>
    public List<int> CollectRanges { get; } = [];

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        FindRange();
        Keep(board.GetEvent<LevelLayerLoadedEvent>()?.AddListener(OnLayerWasLoaded));
    }

    protected override void OnLeaving() => LeaveCells(CollectRanges);

    /// <summary>The picture always lies in the middle of its cells.</summary>
    public override void SetPosition(Vector2 position) => base.SetPosition(mCenter);

    public bool IsCollectCompleted()
    {
        int width = Board.CurrentLevel.width;
        foreach (int cell in CollectRanges)
        {
            if (!Board.CurrentLevel.IsHole(cell) && Board.GetTile(TileLayer.Lower, cell % width, cell / width) != null)
                return false;
        }
        return true;
    }

    /// <summary>Takes a place in every cell of the range, so that nothing else does.</summary>
    private void OnLayerWasLoaded(Level level) => EnterCells(CollectRanges);

    private void FindRange()
    {
        CollectRanges.Clear();
        Vector2 min = Board.GetTilePos(mX, mY) ?? Node.WorldPosition, max = min;
        if (GameTableManager.GetNullableData<BlockExplodeRangeData>(TileData.explodeRange) is { coordinate2: { } offsets })
        {
            Level level = Board.CurrentLevel;
            foreach (Vector2 offset in offsets)
            {
                int x = mX + (int)offset.X, y = mY + (int)offset.Y;
                if (Board.CurrentPuzzleGrid.GetPositionFromLevelCoordinate(x, y) is not { } position)
                    continue;
                min = Vector2.Min(min, position);
                max = Vector2.Max(max, position);
                if (!level.IsHole(x, y))
                    CollectRanges.AddIfNotContains(x + y * level.width);
            }
        }
        mCenter = (min + max) / 2;
    }
}
