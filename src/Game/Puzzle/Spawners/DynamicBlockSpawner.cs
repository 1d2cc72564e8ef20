using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Spawners;

/// <summary>A spawner that is asked for new pieces after each step in which the pieces fall.</summary>
public abstract class DynamicBlockSpawner(PuzzleBoard puzzleBoard) : TileSpawner(puzzleBoard)
{
    public override bool CreateTiles() => false;
    public override bool IsAvailable() => false;

    /// <summary>Whether a new piece may drop into the cell. A cover that falls with it is no hindrance.</summary>
    protected bool IsFreeCell(int x, int y) =>
        !mCurrentLevel!.IsHole(x, y)
        && CurrentBoard.GetTile(TileLayer.Center, x, y).GetAvailableTile() == null
        && (CurrentBoard.GetTile(TileLayer.Upper, x, y).GetAvailableTile() is not { } cover || cover.IsMoveable());

    /// <summary>Lets a new piece fall into its cell from one cell above.</summary>
    protected void DropIn(Tile tile, int x, int y, Vector2 position)
    {
        tile.SetPosition(position + new Vector2(0, CurrentBoard.GetTileSize()));
        CurrentBoard.MoveTileToCreatePosition(tile, x, y, position, PuzzleBoard.gravitySpeed);
    }
}
