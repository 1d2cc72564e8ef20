using Game.Puzzle.Board;
using Game.Puzzle.Movements;

namespace Game.Puzzle.Pieces.Specials;

/// <summary>
/// Clears one colour: that of the block it was swapped with, or one of its own choice. Swapped with a special
/// block, it turns some of the board into more of these instead.
/// </summary>
public sealed class RainbowBomb : SpecialBlock
{
    private const float TIME_READY = 0.25f;
    private const float TIME_TRAIL = 0.08f;
    private const float TIME_END = 0.175f;

    private int matchBlockID;
    private bool isSpwaping;
    private int mBombComboMatchingFx = 119631;
    private int mStripedComboMatchingFx = 119632;

    /// <summary>The piece decides what goes with it; 0 leaves the colour to chance.</summary>
    public void SetMatchBlock(Tile? matchBlock)
    {
        matchBlockID = matchBlock?.MatchBlockID ?? 0;
        switch (matchBlock?.GetBlockSubType())
        {
            case BlockSubType.Horizontal or BlockSubType.Vertical:
                PlayOwnEffect(mStripedComboMatchingFx);
                break;
            case BlockSubType.SmallBomb:
                PlayOwnEffect(mBombComboMatchingFx);
                break;
        }
    }

    public BlockData? GetMatchBlockData() =>
        matchBlockID == 0 ? null : GameTableManager.Instance.GetBlockData(matchBlockID);

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        Forget();
        base.Create(board, x, y, index, group, shield, layer);
    }

    public override void Destroy(bool isExplosion, bool isScore)
    {
        Forget();
        base.Destroy(isExplosion, isScore);
    }

    public override List<Tile> Explode(bool isHandleMatches)
    {
        isSpwaping = false;
        bool hitsNeighbours = false;
        List<Tile> explosionTiles = base.Explode(isHandleMatches);
        if (Board.CurrentlyAwarding())
        {
            GetManyColorBlocks(explosionTiles);
        }
        else if (GetMatchBlockData() is not { } match)
        {
            GetRandomColorBlocks(explosionTiles);
        }
        else if (match.type == BlockType.Special)
        {
            isSpwaping = true;
            GetColorSpawpingBlocks(explosionTiles);
        }
        else
        {
            hitsNeighbours = true;
            GetColorMatchBlocks(explosionTiles, match.color);
        }
        // What is to be turned into something else may stay as it is, and mustn't remember that it was chosen.
        if (explosionTiles.Count > 0 && !isSpwaping)
        {
            foreach (Tile tile in explosionTiles)
            {
                if (tile is ColorBlock block)
                    block.IsExecuteMatchExplode = true;
            }
            if (hitsNeighbours)
                ExplodeMatchTiles(BlockColor.None, explosionTiles);
        }
        explosionTiles.AddIfNotContains(this);
        return explosionTiles;
    }

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        PlayExplosionReady();
        PlayExplosionDelay();
        List<Tile> newTiles = Explode(isHandleMatches);
        ExplodeLocked();
        yield return Wait.Seconds(TIME_READY);
        if (isSpwaping)
            yield return Wait.For(Run(Swapped(newTiles)));
        foreach (Tile tile in newTiles)
        {
            if (tile.IsBlockDestroyed())
                continue;
            explodeTiles.AddIfNotContains(tile);
            if (tile.HasFlag(TileFlags.ExplodeLocked))
                continue;
            if (tile.GetBlockType() == BlockType.Obstacle)
            {
                tile.ExplodeLocked();
                continue;
            }
            ShowTrailFx(tile);
            tile.ExplodeLocked();
            yield return Wait.Seconds(TIME_TRAIL);
            ShowMatchFx(tile);
        }
        yield return Wait.Seconds(TIME_END);
    }

    /// <summary>Whether any colour is left on the board to work on.</summary>
    public bool IsExistSpawpingBlocks()
    {
        foreach (Tile? tile in Board.CenterLayer)
        {
            if (tile.GetMatchBlockColor() != BlockColor.None)
                return true;
        }
        return false;
    }

    /// <summary>The colour with the most blocks; of equal ones that which had so many first.</summary>
    public void GetManyColorBlocks(List<Tile> matchs)
    {
        List<Tile>? best = null;
        int most = 0;
        CollectColors(group =>
        {
            if (group.Count <= most)
                return;
            best = group;
            most = group.Count;
        });
        matchs.AddRangeNotContains(best);
    }

    public void GetRandomColorBlocks(List<Tile> matchs)
    {
        List<List<Tile>> groups = CollectColors(null);
        if (groups.Count > 0)
            matchs.AddRangeNotContains(groups[App.Rng.Int(groups.Count)]);
    }

    public void GetColorMatchBlocks(List<Tile> matchs, BlockColor color)
    {
        if (color == BlockColor.None)
            return;
        foreach (Tile? tile in Board.CenterLayer)
        {
            if (tile.GetMatchBlockColor() == color)
                matchs.AddIfNotContains(CoverOrSelf(tile!));
        }
    }

    /// <summary>The blocks that may turn into something else: no cover counts here.</summary>
    public void GetColorSpawpingBlocks(List<Tile> matchs)
    {
        foreach (Tile? tile in Board.CenterLayer)
        {
            if (Board.IsAvailableColor(tile.GetMatchBlockColor()) && tile!.IsMoveable())
                matchs.AddIfNotContains(tile);
        }
    }

    public void ShowTrailFx(Tile explodeTile)
    {
        if (PlayOwnEffect(FxPools.RainbowTrailFx, autoKill: false) is not { } effect)
            return;
        RainbowTrailEffect trail = effect.Get<RainbowTrailEffect>() ?? effect.Add<RainbowTrailEffect>();
        trail.Move(explodeTile.Position);
    }

    public void ShowMatchFx(Tile explodeTile)
    {
        if (explodeTile.IsCenterLayer
            && Board.PlayTileEffect(FxPools.RainbowMatchFx, explodeTile.Position, autoKill: false, soundPlay: true) is { } effect)
            explodeTile.AttachMatchEffect(effect);
    }

    /// <summary>Turns a share of the blocks into specials, one after the other; only these remain in the list.</summary>
    public IEnumerator<Wait> Swapped(List<Tile> explosionTiles)
    {
        List<Tile> pool = [];
        foreach (Tile tile in explosionTiles)
        {
            if (tile != this)
                pool.AddIfNotContains(tile);
        }
        explosionTiles.Clear();
        explosionTiles.Add(this);
        int count = GameTableManager.Instance.RainbowSpecialBlocksSwapingCount(pool.Count);
        while (count > 0 && pool.Count > 0)
        {
            if (App.Rng.Take(pool).GetAvailableTile() is not ColorBlock block)
                continue;
            ShowTrailFx(block);
            yield return Wait.Seconds(TIME_TRAIL);
            count--;
            int x = block.mX, y = block.mY;
            block.Destroy(isExplosion: false, isScore: false);
            int special = GameTableManager.Instance.RainbowSpecialBlocksRandomMatch(matchBlockID);
            if (Board.CreateTileFromIndex(x, y, special, group: 0, usePool: true, playSpawn: true) is not { } made)
                continue;
            made.ExplodeLocked();
            ShowMatchFx(made);
            explosionTiles.AddIfNotContains(made);
        }
    }

    private void Forget()
    {
        isSpwaping = false;
        matchBlockID = 0;
    }

    /// <summary>Groups the blocks by colour in the order of the cells and reports each group as it grows.</summary>
    private List<List<Tile>> CollectColors(Action<List<Tile>>? grown)
    {
        Dictionary<BlockColor, List<Tile>> groups = [];
        foreach (Tile? tile in Board.CenterLayer)
        {
            BlockColor color = tile.GetMatchBlockColor();
            if (color == BlockColor.None)
                continue;
            if (!groups.TryGetValue(color, out List<Tile>? group))
                groups[color] = group = [];
            group.AddIfNotContains(CoverOrSelf(tile!));
            grown?.Invoke(group);
        }
        return [.. groups.Values];
    }

    /// <summary>A cover takes the hit for the block below, except a lock, which only holds it.</summary>
    private Tile CoverOrSelf(Tile tile) =>
        Board.GetTile(TileLayer.Upper, tile.mX, tile.mY).GetAvailableTile() is { } cover
        && cover.GetBlockSubType() != BlockSubType.LockTransform ? cover : tile;
}
