namespace Shared.Rows;

/// <summary>How gladly the hint shows the swap of one special piece onto another, by their base ids.</summary>
public struct BlockMixhintData
{
    public int index;

    /// <summary>The piece that is moved.</summary>
    [RefersTo<BlockData>] public int mixA;

    /// <summary>The one beside it.</summary>
    [RefersTo<BlockData>] public int mixB;

    /// <summary>The highest is shown; 0 shows none.</summary>
    public int priority;
}
