/*
 * Sends a new guild's settings and brings back gold, diamonds and the guild's id.
 */
namespace Shared.Packets;

/// <summary>Founds a guild.</summary>
public sealed class RQGuildCreatePacketBody : PacketBody
{
    public string name = "";
    /// <summary>
    /// Shares its name with the field in GuildData, where above 0 means the leader must agree.
    /// </summary>
    public short joinType;
    public int joinLv;
    public int badge;
    public string memo = "";
    public short language;
}

public sealed class RSGuildCreatePacketBody : PacketBody
{
    public long gold;
    public long diamond;
    public long departmentId;
}
