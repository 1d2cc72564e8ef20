namespace Shared.Packets;

/// <summary>Reads the guild's board.</summary>
public sealed class RQGuildChatAllPacketBody : PacketBody
{
    public long id;
}

public class RSGuildChatAllPacketBody : PacketBody
{
    public long id;
    public GuildChatData[] msg = [];

    /// <summary>Lines about hearts.</summary>
    public GuildChatData[] heartMsg = [];
}
