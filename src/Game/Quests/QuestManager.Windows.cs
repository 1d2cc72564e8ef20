namespace Game.Quests;

// What the quest window shows and claims.
public sealed partial class QuestManager
{
    public bool HasDoneQuest => IsFindDoneQuest(QuestType.Daily) || IsFindDoneQuest(QuestType.Once);

    /// <summary>Whether something waits to be claimed.</summary>
    public bool IsFindDoneQuest(QuestType type) =>
        Groups(type).Any(group => group.mQuestList.Find(quest => !quest.mCondition.mIsReward) is { mCondition.mIsDone: true });

    /// <summary>
    /// The tasks to show: of each chain those that were rewarded and the present one. Some stand above the list.
    /// </summary>
    public void GetQuestDataUI(QuestType type, List<Quest> uiData, List<Quest> topQuests)
    {
        uiData.Clear();
        topQuests.Clear();
        foreach (QuestGroup group in Groups(type))
        {
            foreach (Quest quest in group.mQuestList)
            {
                if (quest.Table is not QuestTable table || !HasDoor(table.subType))
                    continue;
                (table.sortTop < 1 ? uiData : topQuests).Add(quest);
                if (!quest.mCondition.mIsReward)
                    break;
            }
        }
        uiData.Sort(QuestSort);
    }

    /// <summary>Nobody is asked to do what he can't get to.</summary>
    private static bool HasDoor(QuestSubType kind) =>
        kind != QuestSubType.challenge || UserManager.Instance.IsClearStageNormal(GameTableManager.Instance.GetMaxStageIndex());

    /// <summary>The server has paid for these.</summary>
    public void UpdateRewardQuest(int[] ids)
    {
        foreach (Quest quest in ids.SelectMany(Find))
        {
            if (quest.mCondition is { mIsDone: true, mIsReward: false } condition)
                condition.mIsReward = true;
        }
    }

    /// <summary>Whoever has long passed the stage of the next step has that one, too.</summary>
    public void UpdateNextStageClearQuest(int prevQuestId)
    {
        if (GameTableManager.GetData(prevQuestId, out QuestTable? done) && done is { type: QuestType.Once, subType: QuestSubType.StageClear }
            && GameTableManager.GetData(done.next, out QuestTable? next) && next != null
            && UserManager.Instance.StagesWon >= next.target)
            UpdateQuest(QuestSubType.StageClear, 1, next.target);
    }

    /// <summary>What can be claimed first, then what is nearest to its end; what was claimed comes last.</summary>
    public static int QuestSort(Quest x, Quest y)
    {
        QuestCondition one = x.mCondition, other = y.mCondition;
        int order = one.mIsReward.CompareTo(other.mIsReward);
        if (order == 0)
            order = other.mIsDone.CompareTo(one.mIsDone);
        if (order == 0 && !one.mIsDone)
            order = other.GetPersent().CompareTo(one.GetPersent());
        return order != 0 ? order : other.mIndex.CompareTo(one.mIndex);
    }

    private static IEnumerable<QuestGroup> Groups(QuestType type) =>
        UserManager.Instance.GetUserQuest(type)?.Values.SelectMany(groups => groups) ?? [];

    private static IEnumerable<Quest> Quests(QuestType type) => Groups(type).SelectMany(group => group.mQuestList);

    private static IEnumerable<Quest> Find(int id) => GameTableManager.GetData(id, out QuestTable? row) && row != null
        ? Quests(row.type).Where(quest => quest.mCondition.mIndex == id)
        : [];
}
