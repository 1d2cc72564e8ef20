namespace Shared.Packets;

/// <summary>What the player has of the fortune cookies. <see cref="EventData.last"/> is the row of the last one today.</summary>
public static class FortuneCells
{
    /// <summary>Its first cell is the moment from which the next cookie is there.</summary>
    public const int DELIVERY = 1;

    /// <summary>The rows of the cookies follow it.</summary>
    public const int BEFORE_FIRST = 1000;
}

/// <summary>Opens a fortune cookie.</summary>
public sealed class RQEventFortunePacketBody : PacketBody
{
    /// <summary>Which of the day it is, from 1.</summary>
    public short cookie;
}

public sealed class RSEventFortunePacketBody : RSEventDrawPacketBody;
