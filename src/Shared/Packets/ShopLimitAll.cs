namespace Shared.Packets;

/// <summary>How often the player has bought each limited product.</summary>
public sealed class RSShopLimitPacketBody : PacketBody
{
    public ShopLimit[] limits = [];
}
