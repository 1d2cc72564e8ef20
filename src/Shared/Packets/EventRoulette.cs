namespace Shared.Packets;

/// <summary>Spins the wheel, or takes a ticket for it.</summary>
public sealed class RQEventRoulettePacketBody : PacketBody
{
    /// <summary>Which spin or ticket it is, from 1.</summary>
    public short roulette;
}

public sealed class RSEventRoulettePacketBody : RSEventDrawPacketBody;

/// <summary>Takes the gift for a number of spins.</summary>
public sealed class RQEventRouletteRewardPacketBody : PacketBody
{
    public short count;
}

public sealed class RSEventRouletteRewardPacketBody : RSEventGiftPacketBody;

/// <summary>Spins the wheel that costs something.</summary>
public sealed class RQEventRoulettePaidPacketBody : PacketBody
{
    /// <summary>Which spin it is, from 1.</summary>
    public short roulette;
}

public sealed class RSEventRoulettePaidPacketBody : RSEventDrawPacketBody;

/// <inheritdoc cref="RQEventRouletteRewardPacketBody"/>
public sealed class RQEventRoulettePaidRewardPacketBody : PacketBody
{
    public short count;
}

public sealed class RSEventRoulettePaidRewardPacketBody : RSEventGiftPacketBody;
