namespace Game.Quests;

// What happens in the game, as the tasks count it.
public sealed partial class QuestManager
{
    /// <summary>Something happened that tasks may count.</summary>
    /// <param name="condition">What it was about.</param>
    public void UpdateQuest(QuestSubType subType, long count, int condition)
    {
        // Nothing happens there but loading.
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.PatchScene)
            return;
        foreach (QuestType type in (QuestType[])[QuestType.Once, QuestType.Daily])
        {
            foreach (QuestGroup group in UserManager.Instance.GetUserQuest(type)?.GetValueOrDefault(subType) ?? [])
                group.UpdateConditionQuantity(count, condition);
        }
        UpdateEventQuest(subType, count, condition);
    }

    /// <param name="count">Below 0 for what was spent.</param>
    public void UpdateGoodsQuest(long count, int condition) =>
        UpdateQuest(count > 0 ? QuestSubType.GetMoney : QuestSubType.UseMoney, Math.Abs(count), condition);

    /// <summary>A helper has come to a level.</summary>
    public void UpdatGatherCharQuest(int condition, int level)
    {
        UpdateQuest(QuestSubType.CharLv, level, condition);
        UpdateQuest(QuestSubType.GetChar, 1, level);
    }
}
