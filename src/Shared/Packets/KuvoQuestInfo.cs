namespace Shared.Packets;

/// <summary>Asks how the player stands in the partner club.</summary>
public sealed class RQKuvoQuestInfo : PacketBody;

public sealed class RSKuvoQuestInfo : PacketBody
{
    /// <summary>1 once an account is linked.</summary>
    public short state;
    public string userId = "";
    public int point;
    public List<KUVOQuestData> quests = [];
}

public sealed class KUVOQuestData
{
    public short done;

    /// <summary>1 once it was claimed.</summary>
    public short reward;
    public int id;
}
