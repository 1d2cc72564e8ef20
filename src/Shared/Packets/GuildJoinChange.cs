namespace Shared.Packets;

/// <summary>Changes how the guild presents itself, and who may join.</summary>
public sealed class RQGuildJoinChangePacketBody : PacketBody
{
    public long id;
    public short joinType;
    public int joinLv;
    public string memo = "";
    public int badge;
    public short language;
}
