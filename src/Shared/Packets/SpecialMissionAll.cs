namespace Shared.Packets;

/// <summary>The stages of today and tomorrow with borrowed helpers.</summary>
public sealed class RSSpecialMissionStagePacketBody : PacketBody
{
    /// <summary>When today's end, in server seconds.</summary>
    public long expire;
    public SpecialMission[] today = [];
    public SpecialMission[] tomorrow = [];
}
