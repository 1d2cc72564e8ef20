/*
 * Names a letter by its id and returns the inviter's name with guild data, which is null until
 * set.
 */
namespace Shared.Packets;

/// <summary>Opens an invitation.</summary>
public sealed class RQGuildInviteInfoPacketBody : PacketBody
{
    public long mailId;
}

public sealed class RSGuildInviteInfoPacketBody : PacketBody
{
    /// <summary>Who invites.</summary>
    public string name = "";
    public GuildData? departmentData;
}
