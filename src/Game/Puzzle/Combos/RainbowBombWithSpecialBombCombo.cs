using Game.Puzzle.Board;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Combos;

/// <summary>The rainbow turns blocks into bombs like the one it swallowed.</summary>
public sealed class RainbowBombWithSpecialBombCombo(Tile tileA, Tile tileB) : Combo(tileA, tileB)
{
    private const float SWALLOW_TIME = 0.35f;

    public static bool IsMatching(Tile tileA, Tile tileB) =>
        IsPair<RainbowBomb, SpecialBomb>(tileA, tileB)
        && (tileA as RainbowBomb ?? (RainbowBomb)tileB).IsExistSpawpingBlocks();

    public override bool IsSwapping() => false;

    public override void Resolve(PuzzleBoard board)
    {
        base.Resolve(board);
        RainbowBomb rainbow = Get<RainbowBomb>();
        SpecialBomb bomb = Get<SpecialBomb>();
        rainbow.SetMatchBlock(bomb);
        board.DestroyTile(bomb, isScore: true);
        Explode(board, [rainbow], SWALLOW_TIME);
    }
}
