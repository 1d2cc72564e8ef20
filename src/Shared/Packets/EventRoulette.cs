namespace Shared.Packets;

/// <summary>What the player has at the lucky wheel.</summary>
public static class RouletteCells
{
    public const int CELLS = 1;

    /// <summary>The gifts that he took, each by its number of spins.</summary>
    public const int GIFTS = 2;

    // In CELLS: hearts used today, and the tickets that they brought.
    public const int HEARTS = 0;
    public const int TICKETS = 1;
    public const int SPINS_LEFT = 2;

    /// <summary>In the whole event.</summary>
    public const int SPINS = 3;
}

/// <summary>What the player has at the golden wheel.</summary>
public static class PaidRouletteCells
{
    public const int CELLS = 0;

    /// <summary>The gifts that he took, each by its number of spins.</summary>
    public const int GIFTS = 1;

    // In CELLS.
    public const int SPINS = 3;
}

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
