/*
 * Counts the board's rearrangements that follow a move and, after TileData.intervalTurn of them,
 * goes back one transition step. A hit noted in CalcExplodeDamage cancels the healing that ends
 * the current interval, and then both fields start afresh.
 */
using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Heals by a step every few moves, unless it was hit in between.</summary>
public sealed class RecoveryStepBlock : ObstacleBlock
{
    private const int FX_RECOVERY = 119836;

    private bool mIgnoreRecovery;
    private int mCumulativeTurnCount;

    public override int[] Counts
    {
        get => [mIgnoreRecovery ? 1 : 0, mCumulativeTurnCount];
        set
        {
            // An array of any other length, such as an empty one, leaves both fields as they are.
            if (value is [var ignores, var passed])
                (mIgnoreRecovery, mCumulativeTurnCount) = (ignores == 1, passed);
        }
    }

    public override void Create(
        PuzzleBoard board, int x, int y, int index, int group, int shield, TileLayer layer = TileLayer.Center)
    {
        base.Create(board, x, y, index, group, shield, layer);
        mCumulativeTurnCount = 0;
        mIgnoreRecovery = false;
        Keep(board.GetEvent<LevelRearrangeEndEvent>()?.AddListener(OnLevelWasRearranged));
    }

    public override int CalcExplodeDamage(int hitCount, bool isBooster)
    {
        int rest = base.CalcExplodeDamage(hitCount, isBooster);
        mIgnoreRecovery |= rest < 1;
        return rest;
    }

    public void MoveRecoveryTransition()
    {
        if (CurrentTransStep < 2 || mIgnoreRecovery)
            return;
        PlayOwnEffect(FX_RECOVERY);
        SetTransitionAnimation(--CurrentTransStep, skipPlay: false);
    }

    private void OnLevelWasRearranged(bool isPerformMove)
    {
        // The order matters: without a move, or while the piece isn't available, the count doesn't
        // grow. With intervalTurn 3, a hit on move 2 cancels the healing on move 3, and the next
        // chance is move 6.
        if (!isPerformMove || !IsAvailable() || ++mCumulativeTurnCount < TileData.intervalTurn)
            return;
        MoveRecoveryTransition();
        mCumulativeTurnCount = 0;
        mIgnoreRecovery = false;
    }
}
