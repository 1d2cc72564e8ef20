namespace Shared.Packets;

/// <summary>Tells which lessons the player has taken.</summary>
public sealed class RQUserTutorialSavePacketBody : PacketBody
{
    public int[] tutorials = [];
}
