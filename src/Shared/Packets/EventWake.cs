namespace Shared.Packets;

/// <summary>How awake the player's clock is. <see cref="EventData.last"/> counts the batteries.</summary>
public static class WakeCells
{
    /// <summary>The guests whose batteries were used today.</summary>
    public const int BATTERIES = 1;

    /// <summary>Those taken, each by its number of batteries.</summary>
    public const int GIFTS = 2;
}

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
