namespace Shared.Packets;

/// <summary>Uses the hammer in a stage.</summary>
public sealed class RQSkillItemUsePacketBody : PacketBody
{
    public int itemId;
    public int stageId;
}

public sealed class RSSkillItemUsePacketBody : PacketBody
{
    /// <summary>Hammers that are left.</summary>
    public int quantity;
}
