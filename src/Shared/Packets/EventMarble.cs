namespace Shared.Packets;

/// <summary>What the player has on the marble board. <see cref="EventData.last"/> counts the rounds.</summary>
public static class MarbleCells
{
    public const int CELLS = 1;

    /// <summary>The gifts that he took, each by its number of rounds.</summary>
    public const int GIFTS = 2;

    // In CELLS: where the figure stands, rainbow pieces used today, the tickets that they brought, and dice left.
    public const int PLACE = 0;
    public const int RAINBOWS = 1;
    public const int TICKETS = 2;
    public const int DICE = 3;

    /// <summary>In the whole event.</summary>
    public const int THROWS = 4;

    /// <summary>The first field of the board, where <see cref="PLACE"/> begins.</summary>
    public const int START = 1001;
}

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
