namespace Shared.Packets;

/// <summary>Tells to which notices the player agrees: 1 for yes.</summary>
public sealed class RQBPushAgree : PacketBody
{
    public short push;
    public short night;

    /// <summary>Of his guild's raids.</summary>
    public short raid;
}
