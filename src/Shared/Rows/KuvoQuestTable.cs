namespace Shared.Rows;

/// <summary>A task of the partner club.</summary>
public sealed class KuvoQuestTable
{
    public QuestSubType subType;
    public int index;
    [TextId] public int desc;

    /// <summary>How often it has to be done.</summary>
    public int require;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;

    /// <summary>Its picture.</summary>
    [Picture] public string image = "";
}
