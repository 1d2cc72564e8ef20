using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Hides below a box and changes boxes now and then. Whoever breaks the right one has found it.</summary>
public sealed class MoveCollectBlock : ObstacleBlock
{
    private const int FX_MOVE = 119818;

    public bool mCollectCompleted;

    public override bool IsIrreplaceable => true;

    /// <summary>Drawn with the box that covers it.</summary>
    public override int GetLayerSortingOrder() => PuzzleBlockExtension.GetLayerSortingOrder(TileLayer.Upper);

    /// <summary>Only who was found can go.</summary>
    public override bool ExplodeDamage(int hitCount, bool isBooster) => mCollectCompleted;

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        mCollectCompleted = false;
        base.Create(board, x, y, index, group, shield, layer);
        PlaySpawn(isShowFX: false, isPlayAnim: true);
        Keep(board.GetEvent<LevelLayerLoadedEvent>()?.AddListener(OnLayerWasLoaded));
    }

    public override void OnNotifyExplodeLayerTile(TileLayer layer)
    {
        if (Board.GetTile(layer, mX, mY).GetAvailableTile() is ObstacleBlock cage && cage.BaseID == RefID)
            SyncTransitionAnimation(cage);
    }

    /// <summary>Moves below another box; refused when that is none for it or has somebody already.</summary>
    public bool MoveObstacleInside(ObstacleBlock? obstacle)
    {
        if (mCollectCompleted || obstacle == null || obstacle.BaseID != RefID
            || Board.GetTile(LayerType, obstacle.mX, obstacle.mY) != null
            || Board.GetTilePos(obstacle.mX, obstacle.mY) is not { } position)
            return false;
        Board.SetTile(LayerType, null, mX, mY, coordinate: false);
        CageAbove()?.OnMoveCollectInside(null);
        SetPosition(position);
        Board.SetTile(LayerType, this, obstacle.mX, obstacle.mY, coordinate: true);
        obstacle.OnMoveCollectInside(this);
        SyncTransitionAnimation(obstacle);
        PlayOwnEffect(FX_MOVE);
        return true;
    }

    /// <summary>The box is gone and it stands there.</summary>
    public void SetCollectCompleted()
    {
        if (mCollectCompleted)
            return;
        mCollectCompleted = true;
        PlayAnimation(BlockAnimType.Kill, BlockAnchor.Left);
    }

    private ObstacleBlock? CageAbove() => Board.GetTile(TileLayer.Upper, mX, mY).GetAvailableTile() as ObstacleBlock;

    private void OnLayerWasLoaded(Level level)
    {
        if (CageAbove() is not { } cage)
            return;
        cage.OnMoveCollectInside(this);
        SyncTransitionAnimation(cage);
    }

    /// <summary>Peeps out as far as the box is broken.</summary>
    private void SyncTransitionAnimation(ObstacleBlock cage)
    {
        if (mCollectCompleted)
            return;
        int at = Array.IndexOf(TileData.transitionAnimStep ?? [], cage.GetCurrentAinmStep());
        if (at >= 0)
            CurrentTransStep = at + 1;
        SetTransitionAnimation(CurrentTransStep, skipPlay: false);
    }
}
