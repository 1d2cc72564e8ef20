namespace Shared.Rows;

/// <summary>A task of the partner club.</summary>
public sealed class KuvoQuestTable
{
    public QuestSubType subType;
    public int index;
    [TextId] public int desc;
    public int require;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;
    [Picture] public string image = "";
}
