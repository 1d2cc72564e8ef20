using Game.Puzzle.Pieces;

namespace Game.Puzzle.Hints;

/// <summary>One possible move: an exchange of two tiles, a tap on one, or a step into an empty cell.</summary>
public sealed class Swap
{
    /// <summary>The tile whose cell is entered; for a step into an empty cell the tile that moves; else the special block.</summary>
    public Tile? tileA;

    /// <summary>The tile that moves into the cell of <see cref="tileA"/>, or the special block's partner.</summary>
    public Tile? tileB;

    public int tx = -1;
    public int ty = -1;
    public int priority;

    public bool isEmptySwap() => tileA != null && tx >= 0 && ty >= 0;
}
