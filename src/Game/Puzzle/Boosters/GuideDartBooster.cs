using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Targets;

namespace Game.Puzzle.Boosters;

/// <summary>Destroys what helps the goals most, at once.</summary>
public class GuideDartBooster : Booster
{
    public List<Tile> mExplosionTiles = [];

    public virtual void SetResolveData(PuzzleBoard board, int explodeCount, Action? callback)
    {
        mExplosionTiles = new MissionBlockGuide().FoundTargetBlock(board, explodeCount);
        board.ExplodeGeneratedBooster(mExplosionTiles, ACTION_DELAY, Math.Max(explodeCount, 1), isNearExplodeMatch: true, callback);
    }
}
