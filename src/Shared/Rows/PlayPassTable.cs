namespace Shared.Rows;

/// <summary>A step of a month's pass. Its rows stand in the order of their steps.</summary>
public struct PlayPassTable
{
    public short index;

    /// <summary>The step, from 1.</summary>
    public short level;

    /// <summary>1 to 12.</summary>
    public short month;

    /// <summary>Medals from the step before.</summary>
    public short medal;
    [RefersTo<ItemTable>] public int rewardId;

    /// <summary>For those who bought the pass.</summary>
    [RefersTo<ItemTable>] public int rewardId2;
    public long rewardCount;

    /// <summary>Of <see cref="rewardId2"/>.</summary>
    public long rewardCount2;
}
