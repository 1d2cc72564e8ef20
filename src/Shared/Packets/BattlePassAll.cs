namespace Shared.Packets;

/// <summary>Asks which gifts of the pass for coming were taken.</summary>
public sealed class RQUserBattlePassAllPacketBody : PacketBody
{
    public int battleId;
}

public sealed class RSUserBattlePassAllPacketBody : PacketBody
{
    public short[] free = [];
    public short[] paid = [];
}
