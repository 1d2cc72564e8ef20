/*
 * Tells whether a board cell lies under the picture, by comparing cell indices with the range of
 * its block.
 */
namespace Game.Puzzle.Levels;

/// <summary>A picture under the pieces; its block says which cells it covers.</summary>
public sealed class CollectTile : ObstacleTile
{
    public bool IsCollectInRange(int tileIndex, Level level)
    {
        if (GameTableManager.GetNullableData<BlockData>(index) is not { sub: BlockSubType.PieceCollect } block
            || GameTableManager.GetNullableData<BlockExplodeRangeData>(block.explodeRange) is not { coordinate2: { } cells })
            return false;
        foreach (Vector2 cell in cells)
        {
            // With x 2, y 1, width 9 and the step (1, 1) the index is 3 + 9 * 2 = 21.
            if (x + (int)cell.X + level.width * (y + (int)cell.Y) == tileIndex)
                return true;
        }
        return false;
    }
}
