namespace Shared.Packets;

/// <summary>Guilds that have room.</summary>
public sealed class RSGuildRecommendPacketBody : PacketBody
{
    public GuildData[] departmentData = [];
}
