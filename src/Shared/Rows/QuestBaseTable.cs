namespace Shared.Rows;

/// <summary>Something to do, and how often.</summary>
public class QuestBaseTable
{
    public QuestSubType subType;
    public short group;

    /// <summary>What the target is: 1 a helper, 2 a block, 3 an item, 4 an episode, 5 a stage, 6 a floor, else a number.</summary>
    public short targetType;
    public int index;

    /// <summary>0 counts everything.</summary>
    public int target;
    [TextId] public int desc;
    public int require;
}
