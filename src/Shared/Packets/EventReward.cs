namespace Shared.Packets;

/// <summary>Takes what a line of the bingo card earned, or a step of the run.</summary>
public sealed class RQEventRewardPacketBody : PacketBody
{
    /// <summary>The row of the gift.</summary>
    public int index;
    public long eventId;
}

public sealed class RSEventRewardPacketBody : PacketBody
{
    public RewardItem[] received = [];
}
