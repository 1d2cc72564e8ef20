namespace Shared.Rows;

/// <summary>What a number of rounds on the marble board earns.</summary>
public struct EventMarble
{
    public int index;

    /// <summary>Rounds.</summary>
    public int requireCount;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
}
