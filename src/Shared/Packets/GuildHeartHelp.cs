namespace Shared.Packets;

/// <summary>Gives a heart to a member who asked for it on the board.</summary>
public sealed class RQGuildHeartHelpPacketBody : PacketBody
{
    public long id;
    public long helpuserKey;

    /// <summary>When he asked.</summary>
    public long helptime;
}
