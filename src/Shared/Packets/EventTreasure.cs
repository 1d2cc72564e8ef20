namespace Shared.Packets;

/// <summary>What the player found today, and which chests he opened with it.</summary>
public static class TreasureCells
{
    /// <summary>What opens each chest, and in the next list how many of it were found.</summary>
    public const int BLOCKS = 1;
    public const int FOUND = 2;
    public const int OPENED = 3;
}

/// <summary>Opens a treasure chest.</summary>
public sealed class RQEventTreasurePacketBody : PacketBody
{
    /// <summary>Its place in the row.</summary>
    public short type;
}

public sealed class RSEventTreasurePacketBody : RSEventDrawPacketBody;
