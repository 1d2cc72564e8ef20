namespace Shared.Packets;

/// <summary>Writes on the guild's board.</summary>
public sealed class RQGuildChatSendPacketBody : PacketBody
{
    public long id;
    public string msg = "";

    /// <summary>As in <see cref="GuildChatData.type"/>.</summary>
    public short type;
}

public sealed class RSGuildChatSendPacketBody : RSGuildChatAllPacketBody;
