namespace Shared.Packets;

/// <summary>The player's diamonds, and how many of them were bought.</summary>
public sealed class RSUserAssetPacketBody : PacketBody
{
    public long diamond;
    public long paidDiamond;
}
