using Game.Puzzle.Board;
using Game.Puzzle.Levels;

namespace Game.Puzzle.Pieces.Obstacles;

/// <summary>Lets full buckets tip over one at a time, whenever the board has come to rest.</summary>
public sealed class BucketBlockController
{
    private readonly List<BucketBlock> mReserveDestroyBlockQueue = [];
    private IDisposable? listening;

    public BucketBlockController(PuzzleBoard board) =>
        listening = board.GetEvent<LevelRearrangeEndEvent>()?.AddListener(OnLevelRearrangeEnd);

    public void ReserveDestoryBlock(BucketBlock destroyBlock) => mReserveDestroyBlockQueue.AddIfNotContains(destroyBlock);

    public void Clear()
    {
        listening?.Dispose();
        listening = null;
        mReserveDestroyBlockQueue.Clear();
    }

    private void OnLevelRearrangeEnd(bool isPerformMove)
    {
        // One that went by other means must not block the others.
        while (mReserveDestroyBlockQueue.Count > 0)
        {
            BucketBlock first = mReserveDestroyBlockQueue[0];
            mReserveDestroyBlockQueue.RemoveAt(0);
            if (first.OnExplosion())
                return;
        }
    }
}
