/*
 * Carries an array of keys, so that one request can end several friendships.
 */
namespace Shared.Packets;

/// <summary>Ends friendships.</summary>
public sealed class RQBFriendDeletePacketBody : PacketBody
{
    public long[] friends = [];
}
