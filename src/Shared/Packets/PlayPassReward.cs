namespace Shared.Packets;

/// <summary>Takes a gift of the pass for playing.</summary>
public sealed class RQUserPlayPassRewardPacketBody : PacketBody
{
    public short index;

    /// <summary>1 for the gifts of those who bought the pass.</summary>
    public short isPaid;
    public int passId;
}

public sealed class RSUserPlayPassRewardPacketBody : PacketBody
{
    public RewardItem[] received = [];
}
