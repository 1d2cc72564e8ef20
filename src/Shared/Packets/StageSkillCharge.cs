namespace Shared.Packets;

/// <summary>Fills a helper's skill at once.</summary>
public sealed class RQStageSkillChargePacketBody : PacketBody
{
    /// <summary>1 when a ticket pays for it.</summary>
    public short type;

    /// <summary>The ticket; 0 without one.</summary>
    public int ticketId;

    /// <summary>A <see cref="StageModeType"/>.</summary>
    public short mode;
    public short charId;
}

public sealed class RSStageSkillChargePacketBody : PacketBody
{
    /// <summary>How often it was filled in this play.</summary>
    public short chargeCnt;
    public long gold;
    public long diamond;
}
