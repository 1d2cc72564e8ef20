namespace Shared.Packets;

/// <summary>A gift for somebody who comes back.</summary>
public sealed class GiftData : PacketBody
{
    public string day = "";
    public int item;
    public int quantity;
}
