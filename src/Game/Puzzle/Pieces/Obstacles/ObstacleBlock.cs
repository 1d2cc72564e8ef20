using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Resume;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>
/// A piece that stands in the way. It may take several hits, each a step that changes its look, and may belong
/// to a group that goes only as a whole.
/// </summary>
public class ObstacleBlock : Tile
{
    internal const string TRANSITION_STEP = "TransitionStep";
    private const string COLLECT_INSIDE = "CollectInside";

    /// <summary>Counts from 1; the hit that arrives at the last step destroys the piece.</summary>
    public int CurrentTransStep = 1;

    /// <summary>What the piece counts until it acts, so that a stage that goes on lets it act when it would have.</summary>
    public virtual int[] Counts { get => []; set { } }

    public override bool IsFinalTransition() => CurrentTransStep >= TileData.transitionStep;
    public override bool IsMovableTransition(int step) => step + CurrentTransStep < TileData.transitionStep;
    public override int GetTransitionRemainStep() => Math.Max(0, TileData.transitionStep - CurrentTransStep);
    public override void ResetGroupID() => GroupID = 0;

    /// <summary>The animation step that the piece shows now; 0 when it has none.</summary>
    public int GetCurrentAinmStep() => GetAnimStep(CurrentTransStep);

    public virtual int GetTransitionFX(int step) => PuzzleBlockExtension.GetTransitionFX(TileData, step);

    public override List<Tile> Explode(bool isHandleMatches) => [this];

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        yield return Wait.Frame;
    }

    public override void UpdateGameState(GameState state) => state.GoalCollectCount(BlockID, BaseID);

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        CurrentTransStep = 1;
        GroupID = group;
        base.Create(board, x, y, index, group, shield, layer);
        SetTransitionAnimation(1, skipPlay: true);
    }

    public override void CreateFromCache(PuzzleBoard board, TileCache tileCache)
    {
        base.CreateFromCache(board, tileCache);
        if (tileCache is not ObstacleTileCache cache)
            return;
        CurrentTransStep = cache.transStep;
        Counts = cache.counts;
        if (CurrentTransStep > 1)
            SetTransitionAnimation(CurrentTransStep, skipPlay: true);
    }

    public override void CreateCache() => mTileCache = new ObstacleTileCache(this);

    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        if (isExplosion)
            FoundCollectBlock();
        if (IsGroupTile)
        {
            Board.RemoveGroupTileList(this);
            GroupID = 0;
        }
        CountForPlayer();
        CurrentTransStep = 1;
        base.Destroy(isExplosion, isScore);
    }

    public override void Reset()
    {
        if (IsDestroyed)
            return;
        CurrentTransStep = 1;
        if (Animator != null && GetCurrentAinmStep() is >= 1 and var animStep)
        {
            Animator.Set(TRANSITION_STEP, animStep);
            Animator.Node.Position = Vector2.Zero;
            Animator.Node.Rotation = 0;
        }
        base.Reset();
    }

    /// <summary>Shows a step, at once in its final pose or by the way that leads there.</summary>
    public void SetTransitionAnimation(int step, bool skipPlay)
    {
        int animStep = GetAnimStep(step);
        if (animStep < 1)
            return;
        Animator?.Set(TRANSITION_STEP, animStep);
        if (skipPlay)
            Animator?.Play(StepStates.Name(animStep), 1);
        else
            PlayOwnEffect(GetTransitionFX(step));
    }

    public override int MoveNextTransition(int step)
    {
        if (IsFinalTransition())
            return 0;
        int before = CurrentTransStep;
        CurrentTransStep = Math.Min(before + Math.Max(1, step), TileData.transitionStep);
        SetTransitionAnimation(CurrentTransStep, skipPlay: false);
        return CurrentTransStep - before;
    }

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        int rest = base.CalcExplodeDamage(hitCount, isBooster);
        if (rest <= 0)
            NotifyExplodeLayer();
        if (hitCount >= 2)
            UIEvent.SendStageDstory(rest >= 1 ? hitCount - rest + 1 : hitCount, Node.WorldPosition);
        return rest;
    }

    /// <summary>The animation step that shows a step; 0 when it has none.</summary>
    protected virtual int GetAnimStep(int step) => PuzzleBlockExtension.GetTransitionAnimStep(TileData, step);

    /// <summary>Tells the other layers of the cell that the piece took a hit and stays.</summary>
    public void NotifyExplodeLayer()
    {
        for (TileLayer layer = TileLayer.Upper; layer >= TileLayer.Lowest; layer--)
        {
            if (Board.GetTile(layer, mX, mY).GetAvailableTile() is { } other && other != this)
                other.OnNotifyExplodeLayerTile(LayerType);
        }
    }

    /// <summary>Sets free what hides below a destroyed cover.</summary>
    public void FoundCollectBlock()
    {
        if (LayerType == TileLayer.Upper && Board.GetTile(TileLayer.Center, mX, mY).GetAvailableTile() is MoveCollectBlock hidden)
            hidden.SetCollectCompleted();
    }

    /// <summary>Shows whether something hides inside.</summary>
    public void OnMoveCollectInside(Tile? collectBlock) => Animator?.Set(COLLECT_INSIDE, collectBlock != null);

    /// <summary>Stands in further cells too, as far as they are free.</summary>
    protected void EnterCells(List<int> cells)
    {
        foreach ((int x, int y) in OtherCells(cells))
        {
            if (Board.GetTile(LayerType, x, y) == null)
                Board.SetTile(LayerType, this, x, y, coordinate: false);
        }
    }

    /// <summary>Gives back all cells but the piece's own, and forgets them.</summary>
    protected void LeaveCells(List<int> cells)
    {
        foreach ((int x, int y) in OtherCells(cells))
        {
            if (Board.GetTile(LayerType, x, y) == this)
                Board.SetTile(LayerType, null, x, y, coordinate: false);
        }
        cells.Clear();
    }

    protected IEnumerable<(int x, int y)> OtherCells(List<int> cells)
    {
        int width = Board.CurrentLevel.width;
        return cells.Where(cell => !EqualCoord(cell % width, cell / width)).Select(cell => (cell % width, cell / width));
    }
}
