using Game.Puzzle.Board;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Pieces.Trains;

// How trains drive. Every car glides along its own cells; the one that leads keeps the board still meanwhile.
public abstract partial class TrainBlock
{
    private const int SOUND_DRIVE = 10309;
    private const int SOUND_ARRIVED = 10310;

    /// <summary>What keeps the board still. It goes from car to car with the lead.</summary>
    private List<IDisposable> boardLock = [];

    private bool mIsMoving;

    /// <summary>The cells of the move in progress.</summary>
    public List<int> MoveWaypoints { get; } = [];

    public bool IsLockedRearranged => boardLock.Count > 0;

    /// <summary>Adds what a hit or newly laid track lets the train go.</summary>
    public abstract void UpdateMoveCount();

    public abstract bool IsNextMovementCheck();

    public virtual void DoMovement()
    {
        if (IsHeadTrain())
            UpdateMovement();
    }

    public virtual void OnLevelPostRearranged(bool isPerformMove)
    {
        if (IsAvailable())
            DoMovement();
    }

    /// <summary>Sends the wagon after the car in front, and those behind after it.</summary>
    public virtual void UpdateMovementRecursive(int moveCount)
    {
        for (TrainBlock? wagon = this; wagon != null && moveCount > 0 && wagon.IsAvailable(); wagon = wagon.TailBlock)
            wagon.StartMove(moveCount);
    }

    /// <summary>The car in front has arrived; this one takes over what it knew.</summary>
    public virtual void OnChangeHeadTrainBlock(TrainBlock headBlock)
    {
        if (HeadBlock != headBlock)
            return;
        AllocTailCount = headBlock.AllocTailCount;
        GenerateTailCount = headBlock.GenerateTailCount;
        NextMoveCount = headBlock.NextMoveCount;
        (boardLock, headBlock.boardLock) = (headBlock.boardLock, boardLock);
        HeadBlock = null;
    }

    /// <summary>Notes the next cells of the line and gives their places. An engine stops before what it can't push aside.</summary>
    public virtual TrainPath GetMovementPaths(int movementCount)
    {
        MoveWaypoints.Clear();
        TrainPath way = new();
        int at = GetCoordToWaypoint();
        if (at < 0 || IsArrivedStation)
            return way;
        for (int next = at + 1; next < RailWaypoints.Count && way.path.Count < movementCount; next++)
        {
            var (x, y) = GetWaypoint(next)!.Value;
            if (IsEngine && !IsMoveableBlock(Board.GetCenterAvailableTile(x, y)))
            {
                NextMoveCount = way.path.Count;
                break;
            }
            MoveWaypoints.Add(RailWaypoints[next]);
            way.path.Add(Board.GetTilePos(x, y)!.Value);
        }
        return way;
    }

    /// <summary>Whether a train may drive over a piece. Gates and stations hold theirs still, but not against a train.</summary>
    public static bool IsMoveableBlock(Tile? tile)
    {
        if (tile == null)
            return true;
        if (tile is ObstacleBlock || !tile.IsDestuctable() || tile.IsHoleLike())
            return false;
        return tile.IsMoveable() || (tile is ColorBlock or SpecialBlock
            && tile.GetExistUpperTile(isHigher: false, checkLockTransformBlock: false)?.GetBlockSubType()
                is BlockSubType.TrainTransfer or BlockSubType.TrainStationE);
    }

    private void UpdateMovement()
    {
        if (NextMoveCount < 1 || !IsAvailable() || mIsMoving)
            return;
        if (StartMove(NextMoveCount))
        {
            HoldBoard();
            SoundManager.Instance.PlaySound(SOUND_DRIVE);
        }
        TailBlock?.UpdateMovementRecursive(NextMoveCount);
        NextMoveCount = 0;
    }

    private bool StartMove(int moveCount)
    {
        TrainPath way = GetMovementPaths(moveCount);
        if (!way.IsAny())
            return false;
        mIsMoving = true;
        MoveSequenceCreate();
        Sequence motion = MoveSequence!;
        Vector2[] places = [Node.Position, .. way.path.Select(Node.Parent!.ToLocal)];
        // A move that another one has replaced may have calls under way.
        motion.Append(Follow(Node, places, way.MoveTime(), cell =>
        {
            if (MoveSequence == motion && cell < MoveWaypoints.Count)
                ClaimCell(cell);
        }, Space.Local).Ease(PuzzleBoard.Along(PuzzleConfiguration.EaseTrainBlockMovement)).Ended(() =>
        {
            if (MoveSequence == motion)
                OnMovementCompleted();
        })).Play();
        PlayAnimation(BlockAnimType.Falling);
        return true;
    }

    /// <summary>Takes the cell towards which the car sets off, whatever stands there.</summary>
    private void ClaimCell(int step)
    {
        int x = MoveWaypoints[step] % Board.CurrentLevel.width, y = MoveWaypoints[step] / Board.CurrentLevel.width;
        ClearWay(x, y);
        if (IsHeadTrain())
            SoundManager.Instance.PlaySound(SOUND_DRIVE);
        SetDirection(PuzzleBlockExtension.GetDirection(mX, mY, x, y));
        int left = GetCoord();
        if (Board.GetCenterTile(mX, mY) == this)
            Board.SetCenterTile(null, mX, mY, coordinate: false);
        Board.SetCenterTile(this, x, y, coordinate: true);
        // Sleepers tremble, gates open and stations greet.
        Board.GetTile(TileLayer.Lower, x, y)?.PlayAnimation(BlockAnimType.Blast);
        Board.GetTile(TileLayer.Upper, x, y)?.PlayAnimation(BlockAnimType.Blast);
        if (!IsHeadTrain() && IsTailTrain() && left == RailWaypoints[1] && GetWaypoint(0) is var (startX, startY)
            && Board.GetCenterTile(startX, startY) == null)
            CreateTailTrainBlock(startX, startY)?.UpdateMovementRecursive(MoveWaypoints.Count - step);
    }

    private void ClearWay(int x, int y)
    {
        if (Board.GetCenterAvailableTile(x, y) is not { } tile || tile is TrainBlock)
            return;
        tile.ShowDestroyedFx();
        if (tile is SpecialBlock)
            Board.DestroyTileNonRecursive(tile, isScore: true, isShowFx: false);
        else
            Board.ExplodeTileNonRecursive(tile, isScore: true, isShowFx: false);
        // One hit may not be enough for it, but nothing can stay below a train.
        Board.DestroyTile(tile, isScore: false);
    }

    private void OnMovementCompleted()
    {
        if (!IsAvailable())
            return;
        mIsMoving = false;
        if (GetCoordToWaypoint() == RailWaypoints.Count - 1)
        {
            Arrive();
            return;
        }
        PlayAnimation(BlockAnimType.Landing);
        if (IsHeadTrain() && IsNextMovementCheck())
            DoMovement();
        else if (!IsHeadTrain())
            UpdateSprite();
        // The board waits for the last car, which may be the only one.
        if (IsTailTrain() && !mIsMoving)
            ApplyGravityAsync();
    }

    /// <summary>Leaves the board. Only the last car counts, for the whole train.</summary>
    private void Arrive()
    {
        IsArrivedStation = true;
        bool isLast = IsHeadTrain() && IsTailTrain();
        TailBlock?.OnChangeHeadTrainBlock(this);
        if (isLast)
        {
            SoundManager.Instance.PlaySound(SOUND_ARRIVED);
            // The fall that follows ends with a check of its own.
            Board.CurrentPuzzleStage?.StopCheckEndGame();
            ApplyGravityAsync();
        }
        Board.DestroyTile(this, isScore: isLast);
    }

    /// <summary>Lets go of the board; the last train to stop lets the pieces fall.</summary>
    private void ApplyGravityAsync()
    {
        TrainBlock first = FirstTrain();
        if (!CarsOnBoard().Any(car => car.mIsMoving))
            Board.StartApplyGravityWaitAsync();
        first.ReleaseBoard();
    }

    private void HoldBoard()
    {
        if (IsLockedRearranged)
            return;
        boardLock.Add(Board.Hold(PBCondiType.Rearranging));
        boardLock.Add(Board.Hold(PBCondiType.TileMoving));
        // Until the pieces have fallen once more, the move isn't over.
        boardLock.Add(new GravityDue(Board));
    }

    private void ReleaseBoard()
    {
        foreach (IDisposable hold in boardLock)
            hold.Dispose();
        boardLock.Clear();
    }
}
