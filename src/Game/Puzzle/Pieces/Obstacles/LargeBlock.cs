using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>
/// An obstacle that covers a rectangle of cells. It stands in the slots of all of them, so whatever meets one meets
/// the piece; its own cell is the one at the top left.
/// </summary>
public abstract class LargeBlock : ObstacleBlock
{
    private const int LEAST_SIZE = 2;

    protected int mWidth = LEAST_SIZE;
    protected int mHeight = LEAST_SIZE;

    /// <summary>The covered cells, its own first; none before the layers are loaded.</summary>
    protected readonly List<int> mTileCodinates = [];

    private readonly List<Node> mRangeExplodeLockedEffects = [];

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        if (TileData.size is { Length: >= 2 } size)
        {
            mWidth = Math.Max(size[0], LEAST_SIZE);
            mHeight = Math.Max(size[1], LEAST_SIZE);
        }
        Keep(board.GetEvent<LevelLayerLoadedEvent>()?.AddListener(OnLayerWasLoaded));
    }

    protected override void OnLeaving() => RemoveTileCodinates();

    /// <summary>The picture lies over the middle of the cells.</summary>
    public override void SetPosition(Vector2 position) =>
        base.SetPosition(position + new Vector2(mWidth - 1, 1 - mHeight) * Board.GetTileSize() / 2);

    /// <summary>Whether the piece covers the cell.</summary>
    public bool InnerCoord(int x, int y) =>
        x >= 0 && x < Board.CurrentLevel.width && mTileCodinates.Contains(x + y * Board.CurrentLevel.width);

    public override void ExplodeLocked()
    {
        if (!HasFlag(TileFlags.ExplodeLocked) && mRangeExplodeLockedEffects.Count == 0)
        {
            foreach ((int x, int y) in OtherCells(mTileCodinates))
            {
                if (Board.GetTilePos(x, y) is not { } position
                    || Board.PlayTileEffect(FxPools.BlockExplosionLocked, null, autoKill: false, soundPlay: false) is not { } effect)
                    continue;
                effect.WorldPosition = position;
                mRangeExplodeLockedEffects.Add(effect);
            }
        }
        base.ExplodeLocked();
    }

    public override void ExplodeUnlocked()
    {
        foreach (Node effect in mRangeExplodeLockedEffects)
            effect.ReturnOrDestroy();
        mRangeExplodeLockedEffects.Clear();
        base.ExplodeUnlocked();
    }

    public override void ShowBoosterFx(float duration) => ShowLockFor(duration, Node.WorldPosition, Math.Min(mWidth, mHeight));

    /// <summary>Takes the cells that are free; what stands in the way already stays.</summary>
    protected virtual void OnLayerWasLoaded(Level level)
    {
        mTileCodinates.Clear();
        for (int y = mY; y < Math.Min(mY + mHeight, level.height); y++)
        {
            for (int x = mX; x < Math.Min(mX + mWidth, level.width); x++)
                mTileCodinates.AddIfNotContains(x + y * level.width);
        }
        EnterCells(mTileCodinates);
    }

    protected virtual void RemoveTileCodinates() => LeaveCells(mTileCodinates);
}
