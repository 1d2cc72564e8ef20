namespace Shared.Packets;

/// <summary>Buys something for flowers.</summary>
public sealed class RQEventFloristBuyPacketBody : PacketBody
{
    public short product;
}

public sealed class RSEventFloristBuyPacketBody : RSEventGiftPacketBody;
