namespace Shared.Rows;

/// <summary>What a number of spins earns.</summary>
public abstract class EventRouletteBase
{
    public int index;

    /// <summary>Spins.</summary>
    public int requireCount;
    [RefersTo<ItemTable>] public int rewardId;
    public long rewardCount;
}
