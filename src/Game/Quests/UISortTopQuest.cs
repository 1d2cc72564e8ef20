namespace Game.Quests;

/// <summary>The task above the list: the first of some that hasn't been claimed.</summary>
public sealed class UISortTopQuest : UIScrollItemQuest
{
    public void SetSortTopInfo(List<Quest> quests, Action<Quest> click)
    {
        if ((quests.Find(quest => !quest.mCondition.mIsReward) ?? quests.LastOrDefault()) is { } shown)
            SetInfo(shown, click);
    }
}
