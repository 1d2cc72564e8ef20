namespace Shared.Packets;

/// <summary>Turns somebody away who asked to join the guild.</summary>
public sealed class RQGuildRefusePacketBody : PacketBody
{
    public long id;
    public long departmentUserKey;
}

public sealed class RSGuildRefusePacketBody : PacketBody
{
    public long id;
    public short type;
}
