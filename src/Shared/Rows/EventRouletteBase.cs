namespace Shared.Rows;

/// <summary>What a number of spins earns.</summary>
public abstract class EventRouletteBase
{
    public int index;
    public int requireCount;
    [RefersTo<ItemTable>] public int rewardId;
    public long rewardCount;

    /// <summary>Whether the gift can be taken now.</summary>
    /// <param name="taken">The gifts taken, each by its number of spins.</param>
    public bool Waits(long spins, List<long> taken) => spins >= requireCount && !taken.Contains(requireCount);
}
