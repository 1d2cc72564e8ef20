namespace Shared.Packets;

/// <summary>Buys furniture.</summary>
public sealed class RQBFloorBuyThemePacketBody : PacketBody
{
    public int theme;

    /// <summary>0 for gold, 1 for diamonds.</summary>
    public short type;
}

public sealed class RSBFloorBuyThemePacketBody : PacketBody
{
    public long gold;
    public long diamond;
}
