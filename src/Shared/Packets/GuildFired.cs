/*
 * Names one guild and an array of users, so several can go at once.
 */
namespace Shared.Packets;

/// <summary>Sends members away.</summary>
public sealed class RQGuildFiredPacketBody : PacketBody
{
    public long id;
    public long[] fireusers = [];
}
