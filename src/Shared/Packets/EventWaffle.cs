namespace Shared.Packets;

/// <summary>Opens a box for waffles.</summary>
public sealed class RQEventWaffleGachaPacketBody : PacketBody
{
    public short id;
}

public sealed class RSEventWaffleGachaPacketBody : RSEventDrawPacketBody;

/// <summary>Takes the gift for a number of waffles.</summary>
public sealed class RQEventWaffleRewardPacketBody : PacketBody
{
    public short id;
}

public sealed class RSEventWaffleRewardPacketBody : RSEventGiftPacketBody;
