namespace Shared.Packets;

/// <summary>Looks for another player by his name.</summary>
public sealed class RQUserFindPacketBody : PacketBody
{
    public string name = "";
}

public sealed class RSUserFindPacketBody : PacketBody
{
    public short buddy;
    public short buddyLv;
    public short lastStage;
    public long friendKey;

    /// <summary>When he was last here, in server seconds.</summary>
    public long lastTime;
    public string name = "";
}
