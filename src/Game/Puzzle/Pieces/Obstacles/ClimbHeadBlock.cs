using Game.Puzzle.Board;
using Game.Puzzle.Resume;
using Game.Puzzle.Spawners;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Climbs a rope row by row as the player moves. Whoever lets it reach the top loses the stage.</summary>
public sealed class ClimbHeadBlock : ObstacleBlock
{
    private const string CLIMBING = "Climing";
    private const string FAILED = "Failed";
    private const int LIFT_FAILED = 100;
    private const float CLIMB_TIME = 0.5f;
    private const float ENTER_TIME = 1;
    private const float LOSE_DELAY = 2.5f;

    private bool mClimbCompleted;
    private bool mExplodedFromTailTile;

    /// <summary>Moves of the player since the last step.</summary>
    private int mCumulativeTurnCount;

    private ClimbHookIcon? mClimbHookIcon;

    public override int[] Counts
    {
        get => [mCumulativeTurnCount];
        set
        {
            if (value is [var passed])
                mCumulativeTurnCount = passed;
        }
    }

    public ClimbBlockSpawner? ClimbSpawner { get; private set; }

    /// <summary>The row where the climb ends.</summary>
    public int CompletColumn { get; private set; }

    /// <summary>The cells that the rope crosses above the climber.</summary>
    public List<ClimbTailBlock> TailTiles { get; } = [];

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        ClimbSpawner = null;
        mClimbCompleted = mExplodedFromTailTile = false;
        mCumulativeTurnCount = CompletColumn = 0;
        TailTiles.Clear();
        base.Create(board, x, y, index, group, shield, layer);
    }

    public override void CreateCache() => mTileCache = new ClimbTileCache(this);

    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        // The rope never hangs there without its climber, whatever took that away.
        foreach (ClimbTailBlock tail in TailTiles.ToArray())
            tail.Destroy(isExplosion: false, isScore: false);
        ClimbSpawner?.OnBlockDestory(this);
        base.Destroy(isExplosion, isScore);
    }

    protected override void OnLeaving()
    {
        PutHookAway();
        ClimbSpawner = null;
    }

    public void SetBlockSpawner(ClimbBlockSpawner spawner) => ClimbSpawner = spawner;

    /// <summary>Goes on where a stored stage left off.</summary>
    public void SetBlockSpawnerFromCache(ClimbBlockSpawner spawner)
    {
        SetBlockSpawner(spawner);
        if (mTileCache is not ClimbTileCache cache)
            return;
        int completed = cache.completColumn;
        CreateHookAndTailTiles([.. cache.tailTiles]);
        // The last step leaves no rope that could tell where the top is.
        CompletColumn = completed;
        mClimbCompleted = mY <= CompletColumn;
        BeginToCount();
    }

    /// <summary>Hangs the rope.</summary>
    /// <param name="tailTileColumns">The rows above the climber, from the bottom up.</param>
    public void CreateHookAndTailTiles(List<int> tailTileColumns)
    {
        CompletColumn = tailTileColumns.Count > 0 ? tailTileColumns[^1] : mY;
        foreach (int y in tailTileColumns)
        {
            if (Board.CreateTileFromIndex(mX, y, RefID, playSpawn: false) is not ClimbTailBlock tail)
                continue;
            tail.SetHead(this);
            TailTiles.Add(tail);
        }
        if (mClimbHookIcon != null || ClimbSpawner?.GetHookObject() is not { } hook)
            return;
        hook.WorldPosition = Board.GetTilePos(mX, CompletColumn)!.Value + new Vector2(0, Board.GetTileSize());
        mClimbHookIcon = hook.Get<ClimbHookIcon>();
        mClimbHookIcon?.Create(this);
    }

    /// <summary>Lets the rope down and comes up on it from below the board.</summary>
    public void MoveTileToCreatePosition(Vector2 startPos)
    {
        SetVisible(false);
        // The board itself may be moving: at the start of a stage all its boards pass by.
        Vector2 place = Node.Parent?.ToLocal(startPos) ?? startPos;
        if (mClimbHookIcon != null)
            mClimbHookIcon.OnMoveTileToCreatePosition(() => Enter(place));
        else
            Enter(place);
    }

    /// <summary>Part of the rope was hit.</summary>
    public void OnExplodeTailTile(List<Tile> explosionTiles)
    {
        if (mClimbCompleted || TailTiles.Count == 0)
            return;
        TakeTails(explosionTiles);
        explosionTiles.AddIfNotContains(this);
        mExplodedFromTailTile = true;
    }

    public override List<Tile> Explode(bool isHandleMatches)
    {
        if (mClimbCompleted || !IsAvailable())
            return [];
        List<Tile> taken = base.Explode(isHandleMatches);
        TakeTails(taken);
        mExplodedFromTailTile = false;
        return taken;
    }

    /// <summary>Nobody stops a climber who is at the top.</summary>
    public override bool ExplodeDamage(int hitCount, bool isBooster) => !mClimbCompleted && base.ExplodeDamage(hitCount, isBooster);

    public override void OnDamage(BlockAnchor dirType)
    {
        if (!mExplodedFromTailTile)
            base.OnDamage(dirType);
    }

    public override bool PlayAnimation(BlockAnimType animType, BlockAnchor dirType = BlockAnchor.Center)
    {
        if (!base.PlayAnimation(animType, dirType))
            return false;
        if (animType == BlockAnimType.Failed)
        {
            SetSorting(GetLayerSortingOrder() + LIFT_FAILED);
            Animator!.Fire(FAILED);
        }
        else if (animType == BlockAnimType.Climing)
        {
            Animator!.Set(CLIMBING, dirType.HasFlag(BlockAnchor.Top));
        }
        return true;
    }

    private void TakeTails(List<Tile> explosionTiles)
    {
        foreach (ClimbTailBlock tail in TailTiles)
        {
            if (tail.IsAvailable())
                explosionTiles.AddIfNotContains(tail);
        }
        TailTiles.Clear();
    }

    private void Enter(Vector2 place)
    {
        SetVisible(true);
        PlaySpawn(isShowFX: true, isPlayAnim: true);
        MoveSequenceCreate();
        MoveSequence!.Append(Move(Node, place, ENTER_TIME, Space.Local).Ease(Ease.InOutQuad)).Append(() =>
        {
            PlayAnimation(BlockAnimType.Landing);
            BeginToCount();
        }).Play();
    }

    private void BeginToCount() => Keep(Board.GetEvent<LevelRearrangeEndEvent>()?.AddListener(OnLevelWasRearranged));

    private void OnLevelWasRearranged(bool isPerformMove)
    {
        if (!isPerformMove || !IsAvailable())
            return;
        if (mClimbCompleted)
        {
            OnClimbCompleted(0);
        }
        else if (++mCumulativeTurnCount >= TileData.intervalTurn)
        {
            mCumulativeTurnCount = 0;
            MoveToNextTile();
        }
    }

    private void MoveToNextTile()
    {
        int y = mY - 1;
        if (Board.IsStageEnd() || Board.IsHoleTile(mX, y) || Board.GetCenterAvailableTile(mX, y)?.IsHoleLike() == true
            || Board.GetTile(TileLayer.Upper, mX, y).GetAvailableTile() is not (null or ClimbTailBlock))
            return;
        if (Board.GetTile(TileLayer.Upper, mX, y).GetAvailableTile() is ClimbTailBlock tail)
        {
            TailTiles.Remove(tail);
            tail.Destroy(isExplosion: false, isScore: false);
        }
        Board.SetTile(TileLayer.Upper, null, mX, mY, coordinate: false);
        Board.SetTile(TileLayer.Upper, this, mX, y, coordinate: true);
        Run(Climb());
    }

    private IEnumerator<Wait> Climb()
    {
        bool isLast = mY <= CompletColumn;
        PlayAnimation(BlockAnimType.Climing, BlockAnchor.Top);
        Vector2 position = Node.Parent!.ToLocal(Board.GetTilePos(mX, mY)!.Value);
        // A move that began meanwhile would be no turn for anybody.
        using (Board.Hold(PBCondiType.Rearranging))
            yield return Wait.For(Move(Node, position, CLIMB_TIME, Space.Local).Ease(Ease.InOutQuad));
        PlayAnimation(BlockAnimType.Climing);
        if (!isLast)
        {
            ClimbSpawner?.ApplyGravityWaitAsync(this);
            yield break;
        }
        mClimbCompleted = true;
        PlayAnimation(BlockAnimType.Failed, BlockAnchor.Top);
        OnClimbCompleted(LOSE_DELAY);
    }

    private void OnClimbCompleted(float delay)
    {
        if (!Board.IsStageEnd())
            Board.LoseStage(delay);
    }

    private void PutHookAway()
    {
        TailTiles.Clear();
        mClimbHookIcon?.Destroy();
        mClimbHookIcon = null;
    }
}
