namespace Shared.Packets;

/// <summary>Takes a gift of the pass for coming.</summary>
public sealed class RQUserBattlePassRewardPacketBody : PacketBody
{
    public short index;

    /// <summary>1 for the gifts of those who bought the pass.</summary>
    public short isPaid;
    public int battleId;
}

public sealed class RSUserBattlePassRewardPacketBody : PacketBody
{
    public RewardItem[] received = [];
}
