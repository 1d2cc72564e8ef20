namespace Shared.Packets;

/// <summary>How far the player has come in a quest.</summary>
public struct QuestData
{
    public short done;

    /// <summary>1 once it was claimed.</summary>
    public short reward;
    public int id;
    public long cnt;
    public long doneTime;
    public long expire;
}
