/*
 * The request names one helper by number; the reply carries several.
 */
namespace Shared.Packets;

/// <summary>Changes the helper.</summary>
public sealed class RQUserBuddyPacketBody : PacketBody
{
    public short charId;
}

public sealed class RSUserBuddyPacketBody : PacketBody
{
    public short[] buddies = [];
}
