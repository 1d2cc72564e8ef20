namespace Shared.Packets;

/// <summary>An errand for somebody in the town.</summary>
public sealed class SubMission : PacketBody
{
    public int missionId;

    /// <summary>How far it has come. The town forgets those above 2.</summary>
    public short done;
}
