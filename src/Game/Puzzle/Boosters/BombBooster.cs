using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Boosters;

/// <summary>Blows up the surroundings of some cells.</summary>
public class BombBooster : Booster
{
    public List<Tile> mExplosionTiles = [];

    public virtual void SetResolveData(PuzzleBoard board, List<int> tileArray, int rangeID, int effectIndex)
    {
        mExplosionTiles = GetExplosiveArea(board, tileArray, rangeID);
        foreach (Tile tile in mExplosionTiles)
        {
            if (tile.IsPartition() || tile.HasFlag(TileFlags.ExplodeLocked))
                continue;
            // Nothing else may take it meanwhile.
            tile.SetDamageEffect(effectIndex);
            tile.ExplodeLocked();
        }
    }

    public virtual void Resolve(PuzzleBoard board, int explodeCount, Action? callback)
    {
        if (mExplosionTiles.Count == 0)
            callback?.Invoke();
        else
            board.ExplodeGeneratedBooster(mExplosionTiles, ACTION_DELAY, Math.Max(explodeCount, 1), isNearExplodeMatch: false, callback);
    }

    public List<Tile> GetExplosiveArea(PuzzleBoard board, List<int> tileArray, int explodeRange)
    {
        int width = board.CurrentLevel.width;
        return [.. tileArray.SelectMany(cell => GetExplosiveArea(board, cell % width, cell / width, explodeRange)).Distinct()];
    }

    /// <summary>What a blast of this range hits around a cell, with the walls on its way.</summary>
    public List<Tile> GetExplosiveArea(PuzzleBoard board, int x, int y, int rangeID)
    {
        List<Tile> area = [];
        if (GameTableManager.GetNullableData<BlockExplodeRangeData>(rangeID) is not { } range)
            return area;
        foreach ((int column, int row) in board.CurrentLevel.GetRange(range, x, y))
        {
            area.AddIfNotContains(board.CurrentPuzzleGrid.GetGeneralExplodeTile(column, row).GetAvailableTile());
            BlockAnchor way = PuzzleBlockExtension.GetDirection(x, y, column, row);
            area.AddRangeNotContains(board.GetGeneralExplodePartition(column, row, way));
        }
        return area;
    }
}
