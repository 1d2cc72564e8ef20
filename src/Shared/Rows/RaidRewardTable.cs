namespace Shared.Rows;

/// <summary>What may come out of a beaten boss.</summary>
public struct RaidRewardTable
{
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int count;
}
