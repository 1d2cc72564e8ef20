namespace Shared.Packets;

/// <summary>Opens a treasure chest.</summary>
public sealed class RQEventTreasurePacketBody : PacketBody
{
    /// <summary>Its place in the row.</summary>
    public short type;
}

public sealed class RSEventTreasurePacketBody : RSEventDrawPacketBody;
