namespace Shared.Packets;

/// <summary>Asks to join a guild.</summary>
public sealed class RQGuildRequestPacketBody : PacketBody
{
    public long id;
    public short finalStage;
}

public sealed class RSGuildRequestPacketBody : PacketBody
{
    public bool success;
}
