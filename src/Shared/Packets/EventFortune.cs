namespace Shared.Packets;

/// <summary>Opens a fortune cookie.</summary>
public sealed class RQEventFortunePacketBody : PacketBody
{
    /// <summary>Which of the day it is, from 1.</summary>
    public short cookie;
}

public sealed class RSEventFortunePacketBody : RSEventDrawPacketBody;
