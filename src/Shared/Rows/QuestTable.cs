namespace Shared.Rows;

/// <summary>A task of the day, or one for once.</summary>
public class QuestTable : QuestBaseTable
{
    public QuestType type;

    /// <summary>Above 0 it stands above the list.</summary>
    public short sortTop;

    /// <summary>The one that takes its place when it is done.</summary>
    public int next;

    /// <summary>Of achievements that follow each other; those above the list are sorted by it.</summary>
    public int step;
    [TextId] public int name;
    [RefersTo<ItemTable>] public int rewardId;

    /// <summary>Of <see cref="rewardId"/>.</summary>
    public int rewardcount;
}
