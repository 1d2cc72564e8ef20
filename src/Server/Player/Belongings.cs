using Server.Store;

namespace Server.Player;

/// <summary>What a player owns, apart from the town's furniture.</summary>
[Section("belongings")]
public sealed class Belongings
{
    /// <summary>Goods, pieces and special things, by item.</summary>
    public Dictionary<int, Holding> items = [];
    public Dictionary<short, Helper> helpers = [];

    /// <summary>From when the next heart grows.</summary>
    public long heartsSince;

    /// <summary>How many of the gems were paid with money.</summary>
    public long boughtGems;

    public long CountOf(int item) => items.TryGetValue(item, out Holding? holding) ? holding.count : 0;
}

public sealed class Holding
{
    public long count;

    /// <summary>When it lapses; 0 if it doesn't.</summary>
    public long expire;
}

public sealed class Helper
{
    public short level;

    /// <summary>How often he was drawn since he reached his level.</summary>
    public short drawn;
    public long since;
}
