using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>Destroys chosen pieces: those of given cells, then of given blocks, then of given colours.</summary>
public class DartBooster : Booster
{
    public List<Tile> mExplosionTiles = [];

    /// <param name="explodeCount">How many pieces to destroy; given cells are taken all the same.</param>
    public virtual void SetResolveData(
        PuzzleBoard board, List<int>? tileIndx, List<int>? blockIndex, List<BlockColor>? blockColor, int explodeCount, int effectIndex)
    {
        List<Tile> chosen = [];
        foreach (int cell in tileIndx ?? [])
        {
            if (GetTarget(board, cell) is not { } tile)
                continue;
            tile.SetDamageEffect(effectIndex);
            chosen.Add(tile);
            mExplosionTiles.Add(tile);
        }
        var ofBlocks = (blockIndex ?? []).SelectMany(id => board.CollectTilesByID(id, isBaseID: true));
        AddFromRandomTileList(board, chosen, ofBlocks, explodeCount, effectIndex);
        var ofColors = (blockColor ?? []).SelectMany(color => board.CollectTilesByColor(color, includeOther: true));
        AddFromRandomTileList(board, chosen, ofColors, explodeCount, effectIndex);
    }

    /// <param name="explodeCount">How often each piece is hit.</param>
    public virtual void Resolve(PuzzleBoard board, int explodeCount, Action? callback)
    {
        if (mExplosionTiles.Count == 0)
            callback?.Invoke();
        else
            board.ExplodeGeneratedBooster(mExplosionTiles, ACTION_DELAY, Math.Max(explodeCount, 1), isNearExplodeMatch: true, callback);
    }

    private void AddFromRandomTileList(
        PuzzleBoard board, List<Tile> chosen, IEnumerable<Tile> tiles, int explodeCount, int effectIndex)
    {
        if (mExplosionTiles.Count >= explodeCount)
            return;
        List<Tile> candidates = [];
        foreach (Tile tile in tiles)
        {
            if (FindHit(board, tile) is { } target && !(target.IsGroupTile && target.GetTransitionRemainStep() == 0)
                && chosen.AddIfNotContains(target))
                candidates.Add(target);
        }
        while (candidates.Count > 0 && mExplosionTiles.Count < explodeCount)
        {
            Tile drawn = board.App.Rng.Take(candidates);
            if (mExplosionTiles.AddIfNotContains(drawn))
                drawn.SetDamageEffect(effectIndex);
        }
    }
}
