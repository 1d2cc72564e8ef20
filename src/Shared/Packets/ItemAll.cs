namespace Shared.Packets;

/// <summary>Asks for what the player owns.</summary>
public sealed class RQItemAllPacketBody : PacketBody
{
    public short sort;
    public int lastIndex;
}

public sealed class RSItemAllPacketBody : PacketBody
{
    public int count;
    public InvenItem[] items = [];
}
