namespace Shared.Rows;

/// <summary>How gladly the hint shows the swap of one special piece onto another, by their base ids.</summary>
public struct BlockMixhintData
{
    public int index;
    [RefersTo<BlockData>] public int mixA;
    [RefersTo<BlockData>] public int mixB;
    public int priority;
}
