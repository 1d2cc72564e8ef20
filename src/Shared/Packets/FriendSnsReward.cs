namespace Shared.Packets;

/// <summary>The gift for friends of a social network.</summary>
public sealed class RSSNSFriendRewardPacketBody : PacketBody
{
    public long diamond;
}
