namespace Shared.Packets;

/// <summary>Changes what stands above the guild's board.</summary>
public sealed class RQGuildNoticeChangePacketBody : PacketBody
{
    public long id;
    public string notice = "";
}

public sealed class RSGuildNoticeChangePacketBody : PacketBody
{
    public string notice = "";
}
