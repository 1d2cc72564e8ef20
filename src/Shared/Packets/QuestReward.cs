namespace Shared.Packets;

/// <summary>Takes the rewards of quests that are done.</summary>
public sealed class RQBQuestRewardPacketBody : PacketBody
{
    public int[] quests = [];
}

public sealed class RSQuestRewardPacketBody : PacketBody
{
    /// <summary>Those that were rewarded.</summary>
    public int[] quests = [];
    public RewardItem[] received = [];
}
