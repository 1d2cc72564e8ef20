namespace Shared.Packets;

/// <summary>Doesn't want to join a guild any more.</summary>
public sealed class RQGuildCancelPacketBody : PacketBody
{
    public long id;
}
