namespace Shared.Packets;

/// <summary>Players who might like to be friends.</summary>
public sealed class RSFriendRecommendPacketBody : PacketBody
{
    public FriendData[] friends = [];
}
