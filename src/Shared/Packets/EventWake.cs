namespace Shared.Packets;

/// <summary>Puts the battery of a star guest into the alarm clock.</summary>
public sealed class RQEventWakePacketBody : PacketBody
{
    public short stageId;
}

/// <summary>Takes the gift for a number of batteries.</summary>
public sealed class RQEventWakeRewardPacketBody : PacketBody
{
    public short count;
}

public sealed class RSEventWakePacketBody : RSEventGiftPacketBody;
