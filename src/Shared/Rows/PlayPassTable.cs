namespace Shared.Rows;

/// <summary>A step of a month's pass. Its rows stand in the order of their steps.</summary>
public struct PlayPassTable
{
    public short index;
    public short level;

    /// <summary>1 to 12.</summary>
    public short month;

    /// <summary>Medals from the step before.</summary>
    public short medal;
    [RefersTo<ItemTable>] public int rewardId;

    /// <summary>For those who bought the pass.</summary>
    [RefersTo<ItemTable>] public int rewardId2;
    public long rewardCount;
    public long rewardCount2;
}
