namespace Shared.Packets;

/// <summary>Something that the player was given.</summary>
public struct RewardItem
{
    public int itemId;
    public int quantity;

    /// <summary>1: it went to the mailbox.</summary>
    public short byMail;
}
