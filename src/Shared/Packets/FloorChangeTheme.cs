namespace Shared.Packets;

/// <summary>Gives a floor other furniture. Floors count from 1.</summary>
public sealed class RQBFloorChangeThemePacketBody : PacketBody
{
    public short floor;
    public int theme;
}

public sealed class RSBFloorChangeThemePacketBody : PacketBody
{
    public long gold;

    /// <summary>All furniture whose gift was received.</summary>
    public int[] rewards = [];
    public RewardItem[] received = [];
}
