/*
 * Passes a report to each step of a chain, later ones included, and keeps the steps in order of
 * index, on which QuestManager relies to find the present one.
 */
namespace Game.Quests;

/// <summary>Tasks that follow each other, the first one first.</summary>
public sealed class QuestGroup
{
    public int mGroupIndex;
    public List<Quest> mQuestList = [];

    public void UpdateConditionQuantity(long count, int condition)
    {
        foreach (Quest quest in mQuestList)
            quest.UpdateConditionQuantity(count, condition);
    }

    public void QuestListIndexSort() => mQuestList.Sort((one, other) => one.mCondition.mIndex.CompareTo(other.mCondition.mIndex));
}
