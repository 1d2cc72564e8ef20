namespace Shared.Packets;

/// <summary>Takes the gift for a whole floor. Floors count from 1.</summary>
public sealed class RQBFloorRewardPacketBody : PacketBody
{
    public short floor;
}

public sealed class RSFloorRewardPacketBody : PacketBody
{
    public RewardItem[] received = [];
}
