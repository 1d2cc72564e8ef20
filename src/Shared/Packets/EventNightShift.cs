namespace Shared.Packets;

/// <summary>Takes the gift for a task of the night shift.</summary>
public sealed class RQEventNightShiftQuestRewardPacketBody : PacketBody
{
    /// <summary>The task's place among today's.</summary>
    public short type;
}

public sealed class RSEventNightShiftQuestRewardPacketBody : RSEventGiftPacketBody;

/// <summary>Takes the gift for a number of points.</summary>
public sealed class RQEventNightShiftRewardPacketBody : PacketBody
{
    public short id;
}

public sealed class RSEventNightShiftRewardPacketBody : RSEventGiftPacketBody;
