namespace Shared.Packets;

/// <summary>Invites a player by mail.</summary>
public sealed class RQGuildInvitePacketBody : PacketBody
{
    public long id;
    public long inviteuserKey;
}
