namespace Game.Quests;

/// <summary>A task and how far the player has come in it.</summary>
public sealed class Quest
{
    public required QuestCondition mCondition { get; init; }

    /// <summary>Tasks of some events are no <see cref="QuestTable"/> and give nothing by themselves.</summary>
    public required QuestBaseTable Table { get; init; }

    public static Quest CreateCondition(QuestBaseTable table, QuestData data) => new()
    {
        Table = table,
        mCondition = QuestCondition.Create(table, data.cnt, data.reward == 1, isEvent: false,
            // There is nothing to count before an advert.
            isDone: data.done == 1 || table.subType == QuestSubType.Advertisement),
    };

    /// <summary>A task of the bingo. The record names those that are done, and their reward is the line.</summary>
    public static Quest CreateBingoEventCondition(QuestBaseTable table, long count, bool isReward) => new()
    {
        Table = table,
        mCondition = QuestCondition.Create(table, count, isReward, isEvent: true, isDone: isReward),
    };

    public static Quest CreateSeasonEventCondition(QuestBaseTable table, long count, bool isReward) => new()
    {
        Table = table,
        // Others were told when it was done, and mustn't count it again.
        mCondition = QuestCondition.Create(table, count, isReward, isEvent: true, isDone: isReward || count >= table.require),
    };

    public void UpdateConditionQuantity(long count, int condition) => mCondition.UpdateQuantity(Table, count, condition);

    public int GetName() => (Table as QuestTable)?.name ?? 0;
    public int GetStep() => (Table as QuestTable)?.step ?? 0;
    public int GetRewardIndex() => (Table as QuestTable)?.rewardId ?? 0;
    public int GetRewardCount() => (Table as QuestTable)?.rewardcount ?? 0;
}
