namespace Shared.Packets;

/// <summary>The errands of today and tomorrow.</summary>
public sealed class RSFloorSubMissionAllPack : PacketBody
{
    /// <summary>When today's end, in server seconds.</summary>
    public long expire;
    public SubMission[] today = [];
    public SubMission[] tomorrow = [];
}
