namespace Shared.Packets;

/// <summary>A helper uses its skill.</summary>
public sealed class RQStageSkillPacketBody : PacketBody
{
    public short lv;

    /// <summary>The skill's effect.</summary>
    public short index;
}

public sealed class RSStageSkillPacketBody : PacketBody
{
    public short result;
}
