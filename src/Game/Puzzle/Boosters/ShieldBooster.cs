using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>Lets pieces take more hits.</summary>
public class ShieldBooster : Booster
{
    public List<Tile> mShieldTiles = [];

    /// <summary>What the caller shows as its targets.</summary>
    public List<Tile> mShieldObjects => mShieldTiles;

    public virtual void SetResolveData(PuzzleBoard board, List<int>? tileIndx, List<int>? blockIndex, int tilesCount)
    {
        foreach (int cell in tileIndx ?? [])
        {
            if (GetTarget(board, cell) is { } tile)
                mShieldTiles.Add(tile);
        }
        List<Tile> candidates = [.. (blockIndex ?? [])
            .SelectMany(id => board.CollectTilesByID(id, isBaseID: true))
            .Distinct().Except(mShieldTiles)];
        while (candidates.Count > 0 && mShieldTiles.Count < tilesCount)
            mShieldTiles.Add(board.App.Rng.Take(candidates));
    }

    public virtual void Resolve(int shieldCount, int effectIndex, Action? callback)
    {
        foreach (Tile tile in mShieldTiles)
        {
            tile.AddShield(shieldCount);
            tile.SetDamageEffect(effectIndex);
            tile.DamageEffectShow();
        }
        callback?.Invoke();
    }
}
