namespace Shared.Packets;

/// <summary>Looks for a guild by its name.</summary>
public sealed class RQGuildFindPacketBody : PacketBody
{
    public string name = "";
}

public sealed class RSGuildFindPacketBody : PacketBody
{
    public GuildData? departmentData;
}
