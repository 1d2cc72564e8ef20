using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Combos;

/// <summary>The bomb goes off; a match that the colour block makes on arrival counts too.</summary>
public sealed class SpecialBombWithColorCombo(Tile tileA, Tile tileB) : Combo(tileA, tileB)
{
    public static bool IsMatching(Tile tileA, Tile tileB) => IsPair<SpecialBomb, ColorBlock>(tileA, tileB);

    public override void Resolve(PuzzleBoard board)
    {
        base.Resolve(board);
        SpecialBomb bomb = Get<SpecialBomb>();
        board.ExplodeGeneratedSpecialCombo([bomb], [Other(bomb).GetCoord(), bomb.GetCoord()]);
    }
}
