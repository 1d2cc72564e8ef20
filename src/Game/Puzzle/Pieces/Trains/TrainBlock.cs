using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Trains;

/// <summary>
/// A car of a train. Cars on neighbouring cells of one line are a train; the one nearest to the last station leads.
/// No hit destroys a car: it leaves the board only at the station.
/// </summary>
public abstract partial class TrainBlock : ObstacleBlock
{
    private const int FX_LEFT = 0;
    private const int FX_RIGHT = 1;
    private const int FX_TOP = 2;
    private const int FX_BOTTOM = 3;

    public TrainType TrainType { get; protected init; }
    public BlockAnchor TrainDir { get; private set; } = BlockAnchor.Right;

    /// <summary>The car in front; none for the one that leads.</summary>
    public TrainBlock? HeadBlock { get; private set; }

    /// <summary>The car behind; none for the last.</summary>
    public TrainBlock? TailBlock { get; private set; }

    /// <summary>All wagons of the train, those still inside the first station included. The leading car knows.</summary>
    public int AllocTailCount { get; private set; }

    /// <summary>Wagons that have left the first station. The leading car counts.</summary>
    public int GenerateTailCount { get; private set; }

    /// <summary>The cells of the line; the last is the station.</summary>
    public List<int> RailWaypoints { get; private set; } = [];

    /// <summary>Cells that the leading car has still to go.</summary>
    public int NextMoveCount { get; protected set; }
    public bool IsArrivedStation { get; private set; }

    public override bool IsOwnGroup => true;
    public override bool IsWorthHitting => FirstTrain().IsMoveableNextRail();
    public override bool IsFinalTransition() => false;
    public override int GetTransitionRemainStep() => CurrentTransStep;
    public override bool IsAvailable() => !IsArrivedStation && base.IsAvailable();

    public bool IsHeadTrain() => HeadBlock == null;
    public bool IsTailTrain() => TailBlock == null;

    /// <summary>Whether the piece was made as an engine. A wagon may come to lead, but it never pushes anything aside.</summary>
    private bool IsEngine => GetBlockSubType() is BlockSubType.GeneralTrainHead or BlockSubType.ExpressTrainHead;

    public TrainBlock FirstTrain()
    {
        TrainBlock first = this;
        while (first.HeadBlock is { } head)
            first = head;
        return first;
    }

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        ForgetTrain();
        TrainDir = BlockAnchor.Right;
        base.Create(board, x, y, index, group, shield, layer);
        if (IsEngine && board.CurrentLevel.GetTile(LayerType, x, y) is TrainHeadTile record)
            ExpectWagons(Math.Max(1, record.tailCount));
        Keep(board.GetEvent<LevelLoadedEvent>()?.AddListener(OnLevelWasLoad));
        Keep(board.GetEvent<LevelRearrangePostEvent>()?.AddListener(OnLevelPostRearranged));
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        AllocTailCount = 0;
        if (tileCache is TrainTileCache { isHeadTrain: true } cache)
            ExpectWagons(cache.tailCount);
    }

    public override void CreateCache() => mTileCache = new TrainTileCache(this);

    protected override void OnLeaving() => ForgetTrain();

    /// <summary>Always 0: nothing is left over that could destroy the car.</summary>
    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        if (IsArrivedStation)
            return 0;
        NotifyExplodeLayer();
        OnDamage(TrainDir);
        return 0;
    }

    public override void OnDamage(BlockAnchor dirType)
    {
        int fx = TrainDir.HasFlag(BlockAnchor.Right) ? FX_RIGHT
            : TrainDir.HasFlag(BlockAnchor.Top) ? FX_TOP
            : TrainDir.HasFlag(BlockAnchor.Bottom) ? FX_BOTTOM : FX_LEFT;
        PlayOwnEffect(PuzzleBlockExtension.GetDamageFX(TileData, fx));
        PlayAnimation(BlockAnimType.Damage, dirType);
    }

    /// <summary>Finds the car's line and its neighbours there.</summary>
    public virtual void OnLevelWasLoad(Level level)
    {
        RailWaypoints = level.trainRailGroups.GetValueOrDefault(GroupID) ?? [];
        int at = GetCoordToWaypoint();
        if (at >= 0 && !IsArrivedStation)
        {
            TailBlock = CarAt(at - 1);
            HeadBlock = CarAt(at + 1);
        }
        GenerateTailCount = CarsOnBoard().Count(car => car.GroupID == GroupID && !car.IsEngine);
        UpdateSprite();
    }

    /// <summary>Whether the train can go on.</summary>
    public bool IsMoveableNextRail()
    {
        if (IsArrivedStation)
            return false;
        if (!IsEngine)
            return IsHeadTrain();
        return GetCoordToWaypoint() is >= 0 and var at && GetWaypoint(at + 1) is var (x, y)
            && IsMoveableBlock(Board.GetCenterAvailableTile(x, y));
    }

    /// <summary>Where on its line the car stands; -1 beside it.</summary>
    public int GetCoordToWaypoint() => RailWaypoints.IndexOf(GetCoord());

    public (int x, int y)? GetWaypoint(int index) => index >= 0 && index < RailWaypoints.Count
        ? (RailWaypoints[index] % Board.CurrentLevel.width, RailWaypoints[index] / Board.CurrentLevel.width)
        : null;

    /// <summary>Lets the next wagon follow, if the train has one left.</summary>
    public TrainBlock? CreateTailTrainBlock(int x, int y)
    {
        TrainBlock first = FirstTrain();
        if (first.GenerateTailCount >= first.AllocTailCount
            || Board.CreateTileFromIndex(x, y, BlockID, GroupID, playSpawn: false) is not TrainBlock wagon)
            return null;
        wagon.OnLevelWasLoad(Board.CurrentLevel);
        first.GenerateTailCount++;
        TailBlock = wagon;
        wagon.HeadBlock = this;
        wagon.TailBlock = null;
        return wagon;
    }

    /// <summary>Faces the car in front, or the way that the line goes.</summary>
    public void UpdateSprite()
    {
        (int x, int y) = HeadBlock is { } head ? (head.mX, head.mY)
            : GetCoordToWaypoint() is >= 1 and var at && GetWaypoint(at + 1) is { } next ? next
            : (mX, mY);
        SetDirection(PuzzleBlockExtension.GetDirection(mX, mY, x, y));
    }

    /// <summary>Shows the car from its side, which is drawn facing right, or from front or back.</summary>
    public void SetDirection(BlockAnchor direction)
    {
        TrainDir = direction;
        if (Sprite == null)
            return;
        bool isSide = (direction & (BlockAnchor.Left | BlockAnchor.Right)) != 0;
        string view = isSide ? "" : !IsEngine ? "_v" : direction.HasFlag(BlockAnchor.Top) ? "_vt" : "_vb";
        Sprite.SetBlockSprite(TileData.resource + view);
        Sprite.Node.Scale = new Vector2(direction.HasFlag(BlockAnchor.Left) ? -1 : 1, 1);
    }

    protected override void OnDestroyed()
    {
        ReleaseBoard();
        base.OnDestroyed();
    }

    private TrainBlock? CarAt(int waypoint) =>
        GetWaypoint(waypoint) is var (x, y) && Board.GetCenterAvailableTile(x, y) is TrainBlock car && car.GroupID == GroupID
            ? car : null;

    private IEnumerable<TrainBlock> CarsOnBoard() =>
        Board.CenterLayer.Select(tile => tile.GetAvailableTile()).OfType<TrainBlock>();

    private void ExpectWagons(int count)
    {
        AllocTailCount = count;
        if (count > 1 && GameTableManager.Instance.GetBlockData(RefID) is { } wagon)
            Board.GetTilePools()?.AddPool(count - 1, wagon.resource);
    }

    /// <summary>Uncouples the car, so that none of its neighbours follows a piece that may soon be another.</summary>
    private void ForgetTrain()
    {
        if (HeadBlock?.TailBlock == this)
            HeadBlock.TailBlock = null;
        if (TailBlock?.HeadBlock == this)
            TailBlock.HeadBlock = null;
        HeadBlock = TailBlock = null;
        ReleaseBoard();
        RailWaypoints = [];
        MoveWaypoints.Clear();
        AllocTailCount = GenerateTailCount = NextMoveCount = 0;
        mIsMoving = IsArrivedStation = false;
    }
}
