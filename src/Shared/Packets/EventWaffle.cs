namespace Shared.Packets;

/// <summary>The waffles of the player.</summary>
public static class WaffleCells
{
    /// <summary>Those that buy boxes yet.</summary>
    public const int HELD = 1;

    /// <summary>All of them.</summary>
    public const int FOUND = 2;
    public const int GIFTS = 3;
}

/// <summary>Opens a box for waffles.</summary>
public sealed class RQEventWaffleGachaPacketBody : PacketBody
{
    public short id;
}

public sealed class RSEventWaffleGachaPacketBody : RSEventDrawPacketBody;

/// <summary>Takes the gift for a number of waffles.</summary>
public sealed class RQEventWaffleRewardPacketBody : PacketBody
{
    public short id;
}

public sealed class RSEventWaffleRewardPacketBody : RSEventGiftPacketBody;
