using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Combos;

/// <summary>The rainbow clears the colour of the block.</summary>
public sealed class RainbowBombWithColorCombo(Tile tileA, Tile tileB) : Combo(tileA, tileB)
{
    public static bool IsMatching(Tile tileA, Tile tileB) => IsPair<RainbowBomb, ColorBlock>(tileA, tileB);

    public override void Resolve(PuzzleBoard board)
    {
        base.Resolve(board);
        ColorBlock block = Get<ColorBlock>();
        if (block.color == BlockColor.None)
        {
            // The move is spent all the same, and the board must settle for it.
            Explode(board, []);
            return;
        }
        RainbowBomb rainbow = Get<RainbowBomb>();
        rainbow.SetMatchBlock(block);
        Explode(board, [rainbow]);
    }
}
