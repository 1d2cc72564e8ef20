using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Collectors;

/// <summary>Collects what has fallen to a goal post. Without posts the whole bottom row is one.</summary>
public sealed class GoalBlockCollector(PuzzleBoard puzzleBoard) : TileCollector(puzzleBoard)
{
    public override List<Tile> Collect(bool completed)
    {
        List<Tile> found = [];
        if (mCurrentBoard.CurrentLevel is not { width: > 0 } level)
            return found;
        if (level.goalposts.Count > 0)
        {
            foreach (int cell in level.goalposts)
                CollectAt(cell % level.width, cell / level.width, found);
        }
        else
        {
            for (int x = 0; x < level.width; x++)
                CollectAt(x, level.height - 1, found);
        }
        return found;
    }

    private void CollectAt(int x, int y, List<Tile> found)
    {
        if (mCurrentBoard.GetTile(TileLayer.Center, x, y).GetAvailableTile() is { } tile
            && tile.GetBlockSubType() == BlockSubType.GoalCollect && !tile.IsExistUpperTile(false))
            found.Add(tile);
    }
}
