namespace Shared.Packets;

/// <summary>A thing that the player owns.</summary>
public sealed class InvenItem
{
    public int itemId;
    public int quantity;

    /// <summary>When it is gone, in server seconds; 0 if it stays.</summary>
    public long expire;
}
