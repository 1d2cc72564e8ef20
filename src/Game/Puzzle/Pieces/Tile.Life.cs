using Game.Puzzle.Board;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces;

public abstract partial class Tile
{
    private const TileFlags SPENT = TileFlags.Spawned | TileFlags.DropSpawning | TileFlags.Exploding
        | TileFlags.Matching | TileFlags.GroupMember;

    private readonly List<IDisposable> holds = [];

    /// <summary>Starts a new life in a cell. The layer comes from the piece's row.</summary>
    public virtual void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        Board = board;
        Age = board.CountPiece();
        // A tour may have closed it in its last life.
        if (Node.Channel != 0)
            Node.SetLayer(0, recursively: true);
        SetCoordinate(x, y);
        mFlags = TileFlags.Spawned | TileFlags.Visible;
        mBoosterDamageEffctIndex = 0;
        CurrentShield = shield;
        MoveSequenceKill(complete: false);
        Animator ??= Node.Get<Animator>(Search.BelowWithHidden);
        ShieldText ??= Node.Get<TileTextRenderer>(Search.BelowWithHidden);
        SetRotation(0);
        SetBlockData(index);
        SetSprites();
        if (Sprites.Length > 0)
            SetSorting(GetLayerSortingOrder());
        ShieldText?.InitShield(Sprite, ShownShield, addOrder: false, maxShield: 0);
        if (mTileCache == null)
            CreateCache();
    }

    /// <summary>Takes the piece's row. False, and nothing changed, when there is none.</summary>
    public virtual bool SetBlockData(int index)
    {
        if (GameTableManager.Instance.GetBlockData(index) is not { } row)
            return false;
        TileData = row;
        LayerType = row.layer;
        BaseID = row.baseID;
        RefID = row.refID;
        BlockID = index;
        if (row.destructCheck == 1)
            AddFlag(TileFlags.Destructable);
        else
            RemoveFlag(TileFlags.Destructable);
        return true;
    }

    /// <summary>Rebuilds the piece as a stored stage left it.</summary>
    public virtual void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        // Kept first, so that the new life refreshes this record instead of making another.
        mTileCache = tileCache;
        Create(board, tileCache.x, tileCache.y, tileCache.index, tileCache.group, tileCache.shield);
        Age = board.CountPiece(tileCache.age);
    }

    public virtual void CreateCache() => mTileCache = new TileCache(this);

    /// <summary>Takes the piece off the board. A second call, as in crossing explosions, does nothing.</summary>
    public virtual void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        OnLeaving();
        Board.GetEvent<DestroyTileEvent>()?.Invoke(this);
        int x = mX, y = mY;
        RemoveFlag(SPENT);
        AddFlag(TileFlags.Destructable);
        SendStageScore(isScore);
        EndLife();
        if (isExplosion && IsCollectCheck)
            Board.CurrentPuzzleScreen()?.SetGoalElement(this);
        if (Node.IsPoolObject())
            PlayAnimation(BlockAnimType.Reset);
        Board.RemoveTile(LayerType, this);
        if (isExplosion)
            Board.CheckEmptyTileCounting(x, y);
        Node.ReturnOrDestroy();
    }

    /// <summary>Puts the piece away without a word to anybody, when whole layers are cleared.</summary>
    public virtual void Reset()
    {
        if (IsDestroyed)
            return;
        OnLeaving();
        StopAll();
        RemoveFlag(SPENT | TileFlags.Destructable);
        if (TileData.destructCheck == 1)
            AddFlag(TileFlags.Destructable);
        PlayAnimation(BlockAnimType.Reset);
        EndLife();
        Node.ReturnOrDestroy();
    }

    /// <summary>Undoes what this life of the piece has done around it. It comes once, by whichever way the piece goes.</summary>
    protected virtual void OnLeaving() { }

    public virtual void RemoveEffects() => RemoveMatchEffects();

    public void SendStageScore(bool isScore)
    {
        if (isScore && GetBlockType() != BlockType.Normal)
            UIEvent.SendStageScore(TileData.score, Node.WorldPosition, TileData.scoreColor);
    }

    /// <summary>Who plays the stage; nobody in a simulation.</summary>
    protected IStagePlayer? Player => Board.CurrentPuzzleStage as IStagePlayer;

    /// <summary>Counts the piece for quests and skills. What the award at the end blows up doesn't count.</summary>
    protected void CountForPlayer()
    {
        if (!Board.CurrentlyAwarding())
            Player?.OnBlockDestroyed(BlockID);
    }

    /// <summary>Ties a subscription or a hold on the board to this life of the piece: it ends with it on every path.</summary>
    protected void Keep(IDisposable? hold)
    {
        if (hold != null)
            holds.Add(hold);
    }

    /// <summary>Lets go of everything kept so far.</summary>
    protected void LetGoOfBoard()
    {
        while (holds.Count > 0)
        {
            IDisposable last = holds[^1];
            holds.RemoveAt(holds.Count - 1);
            last.Dispose();
        }
    }

    protected override void OnShown() => StandStraight();
    protected override void OnHidden() => StandStraight();
    protected override void OnDestroyed() => LetGoOfBoard();

    private void EndLife()
    {
        LetGoOfBoard();
        RemoveEffects();
        MoveSequenceKill(complete: false);
        ExplodeUnlocked();
        mTileCache = null;
    }

    /// <summary>A reused piece must not keep the squash or spin of its last life.</summary>
    private void StandStraight()
    {
        Node.Scale = Vector2.One;
        Node.Rotation = 0;
    }
}
