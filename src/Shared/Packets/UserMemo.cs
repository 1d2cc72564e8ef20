namespace Shared.Packets;

/// <summary>Changes what the player says about himself.</summary>
public sealed class RQUserMemoPacketBody : PacketBody
{
    public string memo = "";
}
