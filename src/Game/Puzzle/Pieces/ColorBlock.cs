using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Puzzle.Pieces;

/// <summary>The piece that players swap and match. It may carry the mark of a running event.</summary>
public class ColorBlock : Tile
{
    private const int FX_EVENT_COLLECTED = 119899;
    private const float MARK_FADE_TIME = 0.66f;

    public BlockColor color;
    public int collectEventId;

    /// <summary>Shows the event's mark; a template without it never carries one.</summary>
    public SpriteRenderer? eventSprite;

    /// <summary>Explodes as part of a match although none was made, and so hits its neighbours too.</summary>
    public bool IsExecuteMatchExplode { get; set; }

    public override List<Tile> Explode(bool isHandleMatches)
    {
        List<Tile> explosionTiles = [];
        if (!IsExistUpperTile(true))
        {
            explosionTiles.Add(this);
            if (isHandleMatches || IsExecuteMatchExplode)
                ExplodeMatchTiles(color, explosionTiles);
        }
        ExplodeOverlapTiles(explosionTiles);
        OnCompletedCollectEvent();
        return explosionTiles;
    }

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        yield break;
    }

    public override void UpdateGameState(GameState state) => state.GoalCollectCount(BlockID, BaseID);

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        IsExecuteMatchExplode = false;
        OnDisableCollectEvent();
        base.Create(board, x, y, index, group, shield, layer);
    }

    public override void Destroy(bool isExplosion, bool isScore)
    {
        if (IsDestroyed)
            return;
        CountForPlayer();
        IsExecuteMatchExplode = false;
        base.Destroy(isExplosion, isScore);
    }

    protected override void OnLeaving() => OnDisableCollectEvent();

    public override bool SetBlockData(int index)
    {
        if (!base.SetBlockData(index))
            return false;
        color = TileData.color;
        return true;
    }

    public override void ShowMatchingFx(float duration)
    {
        PlayAnimation(BlockAnimType.SpecialMatch, BlockAnchor.Left);
        base.ExplodeLocked();
    }

    public override void ExplodeLocked()
    {
        PlayAnimation(BlockAnimType.Locked, BlockAnchor.Left);
        base.ExplodeLocked();
    }

    public override void ExplodeMatchTiles(BlockColor blockColor, List<Tile> explosionTiles)
    {
        if (blockColor != BlockColor.None)
            base.ExplodeMatchTiles(blockColor, explosionTiles);
    }

    public override void ExplodeOverlapTiles(List<Tile> explosionTiles)
    {
        base.ExplodeOverlapTiles(explosionTiles);
        if (color != BlockColor.None)
            explosionTiles.AddIfNotContains(Board.GetOverlapExplodeTile(color, mX, mY));
    }

    public bool IsValidCollectEvent() => collectEventId > 0;

    public void OnEnableCollectEvent(int eventId, string? spriteName)
    {
        if (eventSprite.Live is not { } mark)
            return;
        collectEventId = eventId;
        mark.Node.Active = true;
        mark.Image = Path.GetFileNameWithoutExtension(spriteName) ?? "";
        mark.Tint = Color.Clear;
        Change(mark.Node, shown => mark.Alpha = shown, MARK_FADE_TIME);
    }

    public void OnDisableCollectEvent()
    {
        collectEventId = 0;
        if (eventSprite.Live is { } mark)
            mark.Node.Active = false;
    }

    /// <summary>Hands the mark in, as long as the stage runs.</summary>
    public void OnCompletedCollectEvent()
    {
        if (!IsValidCollectEvent())
            return;
        if (!Board.IsStageEnd())
        {
            Player?.OnEventBlockCollected();
            int effectId = GameTableManager.GetNullableData<EventBlockCollectTable>(collectEventId)?.eventFx
                ?? FX_EVENT_COLLECTED;
            if (Board.PlayTileEffect(effectId, Vector2.Zero, autoKill: true, soundPlay: true) is { } effect)
                effect.WorldPosition = (eventSprite.Live?.Node ?? Node).WorldPosition;
        }
        OnDisableCollectEvent();
    }
}
