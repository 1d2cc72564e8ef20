/*
 * Names the guild by its id; success in the answer stays false unless set.
 */
namespace Shared.Packets;

/// <summary>Dissolves the guild.</summary>
public sealed class RQGuildDefusePacketBody : PacketBody
{
    public long id;
}

public sealed class RSGuildDefusePacketBody : PacketBody
{
    public bool success;
}
