namespace Shared.Packets;

/// <summary>Something that the player was given.</summary>
public struct RewardItem
{
    /// <summary>Not 0: it went to the mailbox.</summary>
    public short byMail;

    /// <summary>1: it came in place of something else.</summary>
    public short replaced;

    /// <summary>A helper's level and experience afterwards.</summary>
    public short lv;
    public short exp;
    public int itemId;

    /// <summary>How many were given.</summary>
    public int quantity;

    /// <summary>From when the next heart grows, in server seconds.</summary>
    public long heartRT;

    /// <summary>How many the player has now.</summary>
    public long total;

    /// <summary>When a thing that lasts for a time is over, in server seconds; else 0.</summary>
    public long expire;
}
