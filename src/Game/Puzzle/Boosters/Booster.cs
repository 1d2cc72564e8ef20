using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Targets;

namespace Game.Puzzle.Boosters;

/// <summary>
/// One action of a skill or item on the board. First it chooses its pieces, so that they can be shown, and then acts
/// on them. Each serves once.
/// </summary>
public abstract class Booster
{
    /// <summary>Seconds before the first piece goes.</summary>
    protected const float ACTION_DELAY = 0.1f;

    /// <summary>Acts on one piece, where that is all that the action needs.</summary>
    public virtual void Resolve(PuzzleBoard board, Tile? tileObject) { }

    /// <summary>The piece that a blow on this one hits; none where it would do nothing, as on a bell or a station.</summary>
    public static Tile? FindHit(PuzzleBoard board, Tile tile) =>
        GuideTargetBase.AvaliaveTargetTile(tile) ? GetTarget(board, tile.GetCoord()) : null;

    /// <summary>The piece that a blast would hit in a cell.</summary>
    protected static Tile? GetTarget(PuzzleBoard board, int cell)
    {
        int width = board.CurrentLevel.width;
        return cell < 0 ? null : board.CurrentPuzzleGrid.GetGeneralExplodeTile(cell % width, cell / width).GetAvailableTile();
    }
}
