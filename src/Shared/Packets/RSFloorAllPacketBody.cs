namespace Shared.Packets;

/// <summary>The whole town. Floors count from 1, the lowest.</summary>
public sealed class RSFloorAllPacketBody : PacketBody
{
    /// <summary>The furniture of each floor.</summary>
    public int[] floors = [];

    /// <summary>Repairs of the top floor.</summary>
    public short step;

    /// <summary>Furniture that the player owns.</summary>
    public int[] themes = [];

    /// <summary>Furniture whose gift was received.</summary>
    public int[] rewards = [];

    /// <summary>Floors whose gift was received.</summary>
    public int[] fRewards = [];
}
