using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>
/// Collects one kind of piece wherever that is destroyed. When it is full it tips over and leaves a bomb that clears the
/// board. Buckets with an order share the pieces: the lowest one that wants a piece gets it.
/// </summary>
public sealed class BucketBlock : LargeBlock, IGoalMissionTile
{
    private const float DELAY_PER_FLIGHT = 0.1f;

    /// <summary>The whole board.</summary>
    private static readonly BlockExplodeRangeData ExplodeRange = new() { coordinate1 = [new(0, -1, 0, -1)] };

    /// <summary>Shows what the bucket wants.</summary>
    public SpriteRenderer? mCollectIcon;

    /// <summary>Where the flying pieces land; the icon when there is none.</summary>
    public Node? mCollectGoal;
    public string mIconPreStr = "monitor_";
    public float mKillAnimLength = 0.42f;

    private BucketTile? mLevelTile;
    private int mCollectCount;
    private BucketBlockController? mController;
    private IDisposable? mDestroyTileEvent;

    /// <summary>On the one bucket that listens for an ordered group: all of them, in their order.</summary>
    private readonly List<BucketBlock> mPreOrderBlocks = [];
    private readonly Dictionary<Vector2, int> mCollectStartPositions = [];

    /// <summary>The board waits for each piece that is still in the air.</summary>
    private readonly Queue<BoardHold> flights = [];

    /// <summary>The piece that it collects.</summary>
    public BlockData? Collected => GameTableManager.Instance.GetBlockData(mLevelTile?.collectBlock ?? 0);

    /// <summary>Pieces still wanted.</summary>
    public int CollectCount => mCollectCount;
    public int CollectOrder => mLevelTile?.collectOrder ?? 0;
    public bool IsCompleted() => mCollectCount == 0;

    private bool Wants => IsAvailable() && mCollectCount > 0;

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        mController = board.GetCurrentBucketController();
        mLevelTile = board.CurrentLevel.GetTile(LayerType, x, y) as BucketTile;
        mCollectCount = mLevelTile?.collectCount ?? 0;
        ShowCount();
        if (mCollectIcon != null && Collected is { } wanted)
            mCollectIcon.Image = mIconPreStr + wanted.icon;
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        if (tileCache is not BucketBlockCache cache)
            return;
        mCollectCount = cache.collectCount;
        ShowCount();
    }

    public override void CreateCache() => mTileCache = new BucketBlockCache(this);

    protected override void OnLeaving()
    {
        StopCollecting();
        base.OnLeaving();
    }

    public override void Reset()
    {
        base.Reset();
        mCollectCount = 0;
    }

    /// <summary>A full bucket takes the whole board along, any other nothing.</summary>
    public override List<Tile> Explode(bool isHandleMatches)
    {
        if (!IsCompleted())
            return [];
        List<Tile> reached = [], walls = [];
        foreach ((int x, int y) in Board.CurrentLevel.GetRange(ExplodeRange, mX, mY))
        {
            reached.AddIfNotContains(Board.GetSpecialExplodeTile(x, y, ExplodeType.Penetrate));
            walls.AddRangeNotContains(Board.GetGeneralExplodePartition(x, y, this.GetDirection(x, y)));
        }
        reached.AddRange(walls);
        reached.Remove(this);
        return reached;
    }

    public Vector2 GetGoalPosition() => (mCollectGoal.Live ?? mCollectIcon?.Node ?? Node).WorldPosition;

    /// <summary>A piece has landed in the bucket.</summary>
    public void OnCompleteGoalMovement(bool isLastCollect)
    {
        // It may have been on its way to an earlier life of this bucket.
        if (IsDestroyed || !flights.TryDequeue(out BoardHold? flight))
            return;
        ShieldText?.UpdateShield(mCollectCount);
        if (mCollectCount > 0)
            PlayAnimation(BlockAnimType.Goal, BlockAnchor.Left);
        flight.Dispose();
        if (isLastCollect && IsCompleted())
            OnComplete();
    }

    /// <summary>Queues up to tip over.</summary>
    public void OnComplete() => mController?.ReserveDestoryBlock(this);

    /// <summary>Tips over; false when it can't.</summary>
    public bool OnExplosion()
    {
        if (!IsCompleted() || IsDestroyed)
            return false;
        // The board runs it, since the bucket goes on the way.
        Board.Run(ExplosionRoutine());
        return true;
    }

    public bool IsCollectTarget(Tile? destroyedTile) => mLevelTile is { } wanted && destroyedTile != null
        && (wanted.isBase ? destroyedTile.BaseID : destroyedTile.BlockID) == wanted.collectBlock;

    /// <summary>Takes a destroyed piece if it is the right one.</summary>
    public void Collect(Tile destroyedTile)
    {
        if (!Wants || !IsCollectTarget(destroyedTile))
            return;
        mCollectCount--;
        UpdateCollectBlock(destroyedTile);
        if (IsCompleted())
            RemoveDestroyTileEvent();
    }

    /// <summary>Lets the piece fly into the bucket; the board waits for it.</summary>
    private void UpdateCollectBlock(Tile collectTile)
    {
        bool isLast = IsCompleted();
        BoardHold flight = Board.Hold(PBCondiType.Rearranging);
        flights.Enqueue(flight);
        Keep(flight);
        if (Board.CurrentPuzzleScreen()?.SetGoalElementForBlockTarget(collectTile, this, isLast, GetCollectDelay(collectTile)) != true)
            OnCompleteGoalMovement(isLast);
        // A plant or a boss took the piece when the move was over, and only after a fall does the bucket tip over.
        if (isLast && Board.IsObstaclesTurn)
            Board.StartApplyGravityWaitAsync();
    }

    protected override void OnLayerWasLoaded(Level level)
    {
        base.OnLayerWasLoaded(level);
        mPreOrderBlocks.Clear();
        if (mLevelTile == null || GameTableManager.Instance.GetBlockData(mLevelTile.collectBlock) == null)
            return;
        if (IsCompleted())
            OnComplete();
        else if (CollectOrder < 1)
            AddDestroyTileEvent();
        else
            JoinOrder();
    }

    /// <summary>Of buckets with an order only the last one listens, for all of them.</summary>
    private void JoinOrder()
    {
        BucketBlock[] ordered =
        [
            .. Board.GetLayer(LayerType)!.Select(tile => tile.GetAvailableTile()).OfType<BucketBlock>()
                .Where(bucket => bucket.CollectOrder > 0 && bucket.Wants).Distinct()
                .OrderBy(bucket => bucket.CollectOrder).ThenBy(bucket => bucket.GetCoord()),
        ];
        if (ordered[^1] != this)
            return;
        mPreOrderBlocks.AddRange(ordered);
        AddDestroyTileEvent();
    }

    private void AddDestroyTileEvent()
    {
        if (mDestroyTileEvent != null)
            return;
        mCollectStartPositions.Clear();
        mDestroyTileEvent = Board.GetEvent<DestroyTileEvent>()?.AddListener(OnDestroyTileEvent);
    }

    /// <summary>Stops listening; in an ordered group the last one that still wants something goes on.</summary>
    private void RemoveDestroyTileEvent()
    {
        if (mDestroyTileEvent == null)
            return;
        mDestroyTileEvent.Dispose();
        mDestroyTileEvent = null;
        mPreOrderBlocks.RemoveAll(bucket => bucket == this || !bucket.Wants);
        if (mPreOrderBlocks.Count > 0)
        {
            BucketBlock heir = mPreOrderBlocks[^1];
            heir.mPreOrderBlocks.Clear();
            heir.mPreOrderBlocks.AddRange(mPreOrderBlocks);
            heir.AddDestroyTileEvent();
        }
        mPreOrderBlocks.Clear();
    }

    private void OnDestroyTileEvent(Tile destroyedTile)
    {
        if (destroyedTile == this)
            return;
        if (mPreOrderBlocks.Count == 0)
            Collect(destroyedTile);
        else
            mPreOrderBlocks.Find(bucket => bucket.Wants && bucket.IsCollectTarget(destroyedTile))?.Collect(destroyedTile);
    }

    /// <summary>Pieces from one place fly one after the other.</summary>
    private float GetCollectDelay(Tile collectTile)
    {
        int before = mCollectStartPositions.GetValueOrDefault(collectTile.Position);
        mCollectStartPositions[collectTile.Position] = before + 1;
        return before * DELAY_PER_FLIGHT;
    }

    private void StopCollecting()
    {
        RemoveDestroyTileEvent();
        mCollectStartPositions.Clear();
        flights.Clear();
    }

    private void ShowCount() => ShieldText?.InitShield(Sprite, mCollectCount, addOrder: false, maxShield: 0);

    private IEnumerator<Wait> ExplosionRoutine()
    {
        PuzzleBoard board = Board;
        using GravityDue due = new(board);
        bool isExploding;
        using (board.Hold(PBCondiType.Rearranging))
        {
            PlayAnimation(BlockAnimType.Kill, BlockAnchor.Left);
            yield return Wait.Seconds(mKillAnimLength);
            isExploding = !IsDestroyed && TipOver(board);
        }
        if (!isExploding)
            board.StartApplyGravityWaitAsync();
    }

    /// <summary>Leaves what the bucket's row says; true when that goes off and so lets the tiles fall.</summary>
    private bool TipOver(PuzzleBoard board)
    {
        int x = mX, y = mY, clone = TileData.cloneBlockID;
        Vector2 place = Node.WorldPosition;
        ShowExplosionFx();
        board.DestroyTile(this, isScore: true);
        if (board.CreateTileFromIndex(x, y, clone) is not { IsGenExplode: true } bomb)
            return false;
        // It goes off where the bucket stood, not in a corner of it.
        bomb.Node.WorldPosition = place;
        bomb.AddFlag(TileFlags.Exploding);
        board.ExplodeGeneratedRainbowCombo([bomb], delay: 0, skipDelay: true);
        return true;
    }
}
