namespace Shared.Rows;

/// <summary>What a line of the bingo card earns.</summary>
public struct EventBingoRewardTable
{
    /// <summary>The card it belongs to.</summary>
    public short group;
    public int index;
    [RefersTo<ItemTable>] public int rewardId;
    public int rewardCount;

    /// <summary>All of these make the line.</summary>
    [RefersTo<QuestBaseTable>] public int[]? questList;

    /// <summary>Lines are sorted by it.</summary>
    [Picture] public string? rewardBox;
}
