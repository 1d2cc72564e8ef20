namespace Shared.Packets;

/// <summary>Hands over plays without the server on their own. They usually go with the login.</summary>
public sealed class RQBStageLocal : PacketBody
{
    public StageLocalData[] logs = [];
}

public sealed class RSStageLocal : PacketBody
{
    public int heart;
    public long heartRT;
    public short star;
}
