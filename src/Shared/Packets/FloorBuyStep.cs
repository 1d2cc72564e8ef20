namespace Shared.Packets;

/// <summary>Buys the next repair of the top floor, or begins the floor above it with step 0. Floors count from 1.</summary>
public sealed class RQBFloorBuyStepPacketBody : PacketBody
{
    public short floor;
    public int theme;
    public short step;
}

public sealed class RSFloorBuyStepPacketBody : PacketBody
{
    /// <summary>Stars that are left.</summary>
    public short star;

    /// <summary>All furniture whose gift was received.</summary>
    public int[] rewards = [];
    public RewardItem[] received = [];
}
