namespace Shared.Packets;

/// <summary>Hands the guild over to another member.</summary>
public sealed class RQGuildDelegationPacketBody : PacketBody
{
    public long departmentUserKey;
}

public sealed class RSGuildDelegationPacketBody : PacketBody
{
    public bool success;
}
