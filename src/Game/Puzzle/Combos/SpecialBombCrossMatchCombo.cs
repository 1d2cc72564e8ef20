using Game.Puzzle.Board;
using Game.Puzzle.Matches;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Specials;

namespace Game.Puzzle.Combos;

/// <summary>Two special blocks become a stronger one, or both go off when there is none for them.</summary>
public sealed class SpecialBombCrossMatchCombo(Tile tileA, Tile tileB) : Combo(tileA, tileB)
{
    private const float LARGE_BOMB_DELAY = 0.4f;

    /// <summary>The block that the two make; 0 for none.</summary>
    private int mMatchBlock;

    public static bool IsMatching(Tile tileA, Tile tileB) =>
        tileA is SpecialBlock && tileB is SpecialBlock && tileA.IsMatchable() && tileB.IsMatchable();

    public override bool IsSwapping() => false;

    public override bool Swapping(PuzzleBoard? board, int idxA, int idxB)
    {
        if (board?.CurrentLevel == null)
            return false;
        mMatchBlock = GetMatchBlock();
        if (mMatchBlock >= 1)
            return false;
        Exchange(board, idxA, idxB);
        return true;
    }

    public override void Resolve(PuzzleBoard board)
    {
        base.Resolve(board);
        if (mMatchBlock < 1)
        {
            Explode(board, [mTileA, mTileB]);
            return;
        }
        int x = mTileA.mX, y = mTileA.mY;
        board.DestroyTile(mTileA, isScore: true);
        board.DestroyTile(mTileB, isScore: true);
        if (board.CreateTileFromIndex(x, y, mMatchBlock, group: 0, usePool: true, playSpawn: true) is not { } made
            || !made.IsGenExplode)
        {
            // Nothing explodes, but the cell that was left must fill up.
            Explode(board, []);
            return;
        }
        made.AddFlag(TileFlags.Exploding);
        if (made.GetBlockSubType() == BlockSubType.LargeBomb)
            board.ExplodeGeneratedRainbowCombo([made], LARGE_BOMB_DELAY, skipDelay: false);
        else
            Explode(board, [made]);
    }

    private int GetMatchBlock()
    {
        Match match = new(BlockMatchType.Swap);
        match.AddTile(mTileA);
        match.AddTile(mTileB);
        foreach (BlockMatchData rule in GameTableManager.Instance.GetBlockMatchDatas(BlockMatchType.Swap) ?? [])
        {
            if (GameTableManager.Instance.GetMatchBlockData(rule.index, match.tileIndies) is { } made)
                return made.index;
        }
        return 0;
    }
}
