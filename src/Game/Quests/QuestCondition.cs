/*
 * Keeps the progress of one task and decides when it is done. A report comes in through
 * UpdateQuantity, which passes it by if the reward was taken or the target differs, takes the new
 * count from the table and lets RequireComplete compare it with mMax. A task that has just become
 * done is reported back to QuestManager, so one report can move further tasks before the first
 * call returns.
 */
namespace Game.Quests;

/// <summary>The count of a task.</summary>
public sealed class QuestCondition
{
    public bool IsEventQuest { get; private init; }
    public bool mIsDone { get; private set; }

    /// <summary>Whether its reward was taken. Then nothing changes any more.</summary>
    public bool mIsReward;
    public int mIndex { get; private init; }
    public long mCount { get; private set; }
    public long mMax { get; private init; }

    /// <summary>What a report has to be about; 0 for anything.</summary>
    public int mCondition { get; private init; }

    internal static QuestCondition Create(QuestBaseTable table, long count, bool isReward, bool isEvent, bool isDone) => new()
    {
        IsEventQuest = isEvent,
        mIsDone = isDone,
        mIsReward = isReward,
        mIndex = table.index,
        mCount = count,
        mMax = table.require,
        mCondition = table.target,
    };

    public bool IsSatisfyCondition(int condition) => !mIsReward && (mCondition == 0 || mCondition == condition);

    public void UpdateQuantity(QuestBaseTable table, long count, int condition)
    {
        if (!IsSatisfyCondition(condition))
            return;
        // The table works out the new count from the old and the reported one. It isn't capped
        // here, so mCount may pass mMax.
        mCount = table.After(mCount, count);
        RequireComplete(table);
    }

    /// <summary>
    /// With mMax 10, a count of 12 shows as 10, and so does a count of 3 once the reward was taken.
    /// </summary>
    public long GetCount() => mIsReward ? mMax : Math.Min(mCount, mMax);
    public float GetPersent() => mIsReward || mCount >= mMax ? 1 : (float)mCount / mMax;

    /// <summary>Looks whether the task is done. Other tasks count that.</summary>
    public void RequireComplete(QuestBaseTable table)
    {
        if (mIsReward)
            return;
        bool wasDone = mIsDone;
        mIsDone = mCount >= mMax;
        // mIsDone is set before the report, because the report can come back to this very task; it
        // then finds wasDone true and doesn't report again.
        if (mIsDone && !wasDone)
            Report(table as QuestTable);
        if (mIsDone && !IsEventQuest)
            UIEvent.QuestBadge = true;
    }

    private static void Report(QuestTable? table)
    {
        switch (table)
        {
            case { type: QuestType.Daily }:
                QuestManager.Instance.UpdateQuest(QuestSubType.DailyComplete, 1, 0);
                // A finished task of subtype DailyComplete sends two reports, one for each
                // subtype.
                if (table.subType == QuestSubType.DailyComplete)
                    QuestManager.Instance.UpdateQuest(QuestSubType.DailyCompleteCount, 1, 0);
                break;
            case { type: QuestType.Once }:
                QuestManager.Instance.UpdateQuest(QuestSubType.CompleteOnce, 1, 0);
                break;
        }
    }
}
