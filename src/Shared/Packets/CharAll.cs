namespace Shared.Packets;

/// <summary>All helpers that the player has.</summary>
public sealed class RSCharAllPacketBody : PacketBody
{
    public InvenChar[] chars = [];
}
