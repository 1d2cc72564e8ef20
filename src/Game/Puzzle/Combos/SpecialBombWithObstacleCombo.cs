using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Combos;

/// <summary>The bomb goes off in the obstacle's place.</summary>
public sealed class SpecialBombWithObstacleCombo(Tile tileA, Tile tileB) : Combo(tileA, tileB)
{
    public static bool IsMatching(Tile tileA, Tile tileB) =>
        IsPair<SpecialBomb, ObstacleBlock>(tileA, tileB) && (tileA as ObstacleBlock ?? tileB).IsMoveable();

    public override void Resolve(PuzzleBoard board)
    {
        base.Resolve(board);
        Explode(board, [Get<SpecialBomb>()]);
    }
}
