namespace Game.Player;

// The player's quests: some for each day, and some for once.
public sealed partial class UserManager
{
    private UserQuest Quests => Data.mQuest;

    /// <summary>Other days have other quests, so those that were known are over.</summary>
    public void SetQuestExpire(long[]? expire)
    {
        if (!(Quests.mExpire ?? []).SequenceEqual(expire ?? []))
            AllClearTodayMission();
        Quests.mExpire = expire;
    }

    public void AllClearTodayMission() => Quests.mMission.Clear();

    /// <summary>Makes room for the quests of some days.</summary>
    public void CreateTodayMission(int index)
    {
        AllClearTodayMission();
        for (int day = 0; day < index; day++)
            Quests.mMission.Add([]);
    }

    public Dictionary<QuestSubType, List<QuestGroup>>? GetTodayMissionForDay(int day) => Quests.mMission.ElementAtOrDefault(day);

    /// <summary>Which of the days is today; -1 when the server has to tell new ones.</summary>
    public int GetQuestTodayIndex() => Array.FindIndex(Quests.mExpire ?? [], expire => expire > GetCurrentServerTimeLong());

    public Dictionary<QuestSubType, List<QuestGroup>>? GetTodayMission() => GetTodayMissionForDay(GetQuestTodayIndex());

    public Dictionary<QuestSubType, List<QuestGroup>>? GetUserQuest(QuestType type)
    {
        switch (type)
        {
            case QuestType.Daily:
                return GetTodayMission();
            case QuestType.Once:
                CheckAchievementsAllClear();
                return Quests.mAchievements;
            default:
                return null;
        }
    }

    /// <summary>The quests that can be done once, for whoever fills them.</summary>
    internal Dictionary<QuestSubType, List<QuestGroup>> GetAchievements() => Quests.mAchievements;

    /// <summary>The quest for doing all others of the day.</summary>
    public Quest? GetCompleteDaily() =>
        GetTodayMission()?.GetValueOrDefault(QuestSubType.DailyComplete)?.FirstOrDefault()?.mQuestList.FirstOrDefault();

    public void QuestClear()
    {
        Quests.mAchievements.Clear();
        AllClearTodayMission();
    }

    /// <summary>Once the last stage was won and paid for, the quests on the way there are of no use.</summary>
    public void CheckAchievementsAllClear()
    {
        if (!Quests.mAchievements.TryGetValue(QuestSubType.StageClear, out List<QuestGroup>? groups))
            return;
        int lastTarget = GameTableManager.Instance.GetLastAchievementStageClear();
        bool isAllClear = groups.Any(group => group.mQuestList.Exists(quest => IsOnTop(quest)
            && quest.Table.target == lastTarget && quest.mCondition.mIsReward));
        if (!isAllClear)
            return;
        foreach (QuestGroup group in groups)
            group.mQuestList.RemoveAll(quest => IsOnTop(quest) && quest.Table.target != lastTarget);
    }

    private static bool IsOnTop(Quest quest) => quest.Table is QuestTable { sortTop: >= 1 };
}
