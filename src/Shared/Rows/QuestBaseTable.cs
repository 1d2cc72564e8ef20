namespace Shared.Rows;

/// <summary>Something to do, and how often.</summary>
public class QuestBaseTable
{
    // Targets of StageResult.
    public const int STAGE_LOST = 1;
    public const int STAGE_WON = 2;

    public QuestSubType subType;

    /// <summary>Of achievements that follow each other one is shown; on a bingo card and in a season, which one it belongs to.</summary>
    public short group;

    /// <summary>What the target is: 1 a helper, 2 a block, 3 an item, 4 an episode, 5 a stage, 6 a floor, else a number.</summary>
    public short targetType;
    public int index;

    /// <summary>0 counts everything.</summary>
    public int target;
    [TextId] public int desc;

    /// <summary>How often it has to be done.</summary>
    public int require;
}
