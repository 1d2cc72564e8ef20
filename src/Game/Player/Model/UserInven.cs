namespace Game.Player.Model;

/// <summary>What the player owns.</summary>
public sealed class UserInven
{
    /// <summary>The helper that comes along.</summary>
    public short mBuddy;

    /// <summary>The helper on the player's picture.</summary>
    public short mAvatar;

    /// <summary>All things by their kind and id.</summary>
    public Dictionary<ItemType, Dictionary<int, Inventory>> mInvenList = [];
}

/// <summary>Something that is owned.</summary>
public abstract class Inventory
{
    /// <summary>The item.</summary>
    public int mIndex;
}

/// <summary>Gold, diamonds, hearts and the like.</summary>
public sealed class Goods : Inventory
{
    public long mCount;
}

/// <summary>A helper.</summary>
public sealed class Character : Inventory
{
    /// <summary>Whether there is something new to be seen of it.</summary>
    public bool mBadge;
    public short mLevel;
    public short mExp;
}

/// <summary>Pieces of a helper. Enough of them make it.</summary>
public sealed class Pieces : Inventory
{
    /// <summary>Whether there are enough.</summary>
    public bool mBadge;
    public int mCount;
}

/// <summary>Tickets, passes, and what lasts for a time.</summary>
public sealed class SpecialItem : Inventory
{
    public int mCount;

    /// <summary>Server seconds; 0 for ever.</summary>
    public long mExpire;
}
