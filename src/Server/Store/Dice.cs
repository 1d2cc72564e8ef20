namespace Server.Store;

/// <summary>Chance that follows from a seed.</summary>
public sealed class Dice(ulong seed)
{
    private ulong state = seed;

    /// <summary>From 0 to less than the limit.</summary>
    public int Next(int limit) => (int)(((UInt128)Next() * (uint)limit) >> 64);

    /// <summary>A place in a list of weights; each comes as often as its weight says.</summary>
    public int Pick(IReadOnlyList<int> weights)
    {
        int left = Next(weights.Sum());
        int place = 0;
        while (left >= weights[place])
            left -= weights[place++];
        return place;
    }

    // SplitMix64: a few multiplications that leave no trace of the seed's order.
    private ulong Next()
    {
        ulong mixed = state += 0x9e3779b97f4a7c15;
        mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
        return mixed ^ (mixed >> 31);
    }
}
