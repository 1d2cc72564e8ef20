namespace Shared.Packets;

/// <summary>Lets somebody into the guild who asked for it.</summary>
public sealed class RQGuildApprovePacketBody : PacketBody
{
    public long id;
    public long departmentUserKey;
}

public sealed class RSGuildApprovePacketBody : PacketBody
{
    public short joinType;
    public int joinLv;
}
