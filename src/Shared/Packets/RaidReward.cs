namespace Shared.Packets;

/// <summary>Takes the gift for a beaten boss.</summary>
public sealed class RQRaidRewardPacketBody : PacketBody
{
    public long bossKey;
    public short bosslv;
    public long season;
}

public sealed class RSRaidRewardPacketBody : PacketBody
{
    public RewardItem[] received = [];
}
