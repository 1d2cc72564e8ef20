namespace Shared.Packets;

/// <summary>Asks for a guild and its members.</summary>
public sealed class RQGuildGetInfoPacketBody : PacketBody
{
    public long id;
}

public sealed class RSGuildGetInfoPacketBody : PacketBody
{
    public GuildData? departmentData;

    /// <summary>Whether the player leads it.</summary>
    public bool management;
    public GuildMemberData[] members = [];
}
