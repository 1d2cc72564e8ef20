/*
 * Sends a guild's id with the wanted name; the reply carries a name and amounts of gold and
 * diamonds.
 */
namespace Shared.Packets;

/// <summary>Gives the guild another name.</summary>
public sealed class RQGuildNameChangePacketBody : PacketBody
{
    public long id;
    public string name = "";
}

public sealed class RSGuildNameChangePacketBody : PacketBody
{
    public string changeName = "";
    public long gold;
    public long diamond;
}
