namespace Shared.Rows;

/// <summary>A flag of the tower run.</summary>
public struct EventRunTable
{
    public int index;

    /// <summary>The flag's place, from the lowest one on. Its colour follows from it.</summary>
    public int step;

    /// <summary>How many stages beyond the first.</summary>
    public int stage;
    [RefersTo<ItemTable>] public int rewardId;
    public long rewardCount;
}
