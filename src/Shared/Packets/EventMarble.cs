namespace Shared.Packets;

/// <summary>Takes dice for the balls that were found.</summary>
public sealed class RQEventMarbleAddPacketBody : PacketBody
{
    /// <summary>Which ticket, from 1.</summary>
    public short dice;
}

public sealed class RSEventMarbleAddPacketBody : RSEventPacketBody;

/// <summary>Throws the dice.</summary>
public sealed class RQEventMarbleGachaPacketBody : PacketBody
{
    /// <summary>How many throws there are with this one.</summary>
    public short dice;
}

/// <summary>What was thrown, and what it led to.</summary>
public sealed class RSEventMarbleGachaPacketBody : RSEventDrawPacketBody;

/// <summary>Takes the gift for a number of laps.</summary>
public sealed class RQEventMarbleRewardPacketBody : PacketBody
{
    public short count;
}

public sealed class RSEventMarbleRewardPacketBody : RSEventGiftPacketBody;
