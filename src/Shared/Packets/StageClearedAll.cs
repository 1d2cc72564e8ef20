namespace Shared.Packets;

/// <summary>All stages that the player has won.</summary>
public sealed class RSStageClearedPacketBody : PacketBody
{
    /// <summary>The last one won on each road.</summary>
    public short finalStage;

    /// <summary>1 when the hard road is open.</summary>
    public short hardOn;
    public short hardStage;
    public StageCleared[] stages = [];
}
