namespace Shared.Packets;

/// <summary>Claims the points for a quest of the partner club.</summary>
public sealed class RQKuvoQuestReward : PacketBody
{
    public int questIndex;
}

public sealed class RSKuvoQuestReward : PacketBody
{
    public int point;
}
