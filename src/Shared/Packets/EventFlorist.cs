namespace Shared.Packets;

/// <summary>What the player has at the flower stand.</summary>
public static class FloristCells
{
    public const int FLOWERS = 1;

    /// <summary>What he has bought, and in the next list how often each.</summary>
    public const int PRODUCTS = 2;
    public const int COUNTS = 3;
}

/// <summary>Buys something for flowers.</summary>
public sealed class RQEventFloristBuyPacketBody : PacketBody
{
    public short product;
}

public sealed class RSEventFloristBuyPacketBody : RSEventGiftPacketBody;
