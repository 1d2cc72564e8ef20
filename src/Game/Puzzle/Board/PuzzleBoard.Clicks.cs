using Game.Puzzle.Pieces;

namespace Game.Puzzle.Board;

// Who plays with a mouse clicks a piece, and then the one that it is to change places with.
public sealed partial class PuzzleBoard
{
    private const string CHOSEN = "chosen";

    private Tile? chosen;
    private Node? frame;

    /// <summary>The piece that waits for a click on its neighbour.</summary>
    public Tile? Chosen => chosen.GetAvailableTile();

    /// <summary>The finger came up where it had come down.</summary>
    private void Click(int cell)
    {
        Tile? waiting = Chosen;
        Choose(null);
        if (GetDragableTile(cell) is { IsSelectExplode: true } special)
        {
            Tap(special);
        }
        else if (waiting != null && cell >= 0 && CanDragInto(waiting, cell % CurrentLevel.width, cell / CurrentLevel.width))
        {
            selectedTileObject = waiting;
            Drag(cell);
            selectedTileObject = null;
        }
        else if (GetDragableTile(cell) is { } piece && piece != waiting && piece.GetBlockType() == BlockType.Normal)
        {
            Choose(piece);
        }
    }

    private void Choose(Tile? piece)
    {
        chosen = piece;
        frame ??= Node.Find(CHOSEN);
        frame?.Active = piece != null;
        if (piece != null)
            frame?.WorldPosition = piece.Node.WorldPosition;
    }
}
