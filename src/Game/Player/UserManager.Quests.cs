namespace Game.Player;

// The player's quests: some for each day, and some for once.
public sealed partial class UserManager
{
    private UserQuest Quests => Data.mQuest;

    public void SetQuestExpire(long[]? expire) => Quests.mExpire = expire;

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

    public Dictionary<QuestSubType, List<QuestGroup>>? GetUserQuest(QuestType type) => type switch
    {
        QuestType.Daily => GetTodayMission(),
        QuestType.Once => Quests.mAchievements,
        _ => null,
    };

    /// <summary>The quest for doing all others of the day.</summary>
    public Quest? GetCompleteDaily() =>
        GetTodayMission()?.GetValueOrDefault(QuestSubType.DailyComplete)?.FirstOrDefault()?.mQuestList.FirstOrDefault();

    public void QuestClear()
    {
        Quests.mAchievements.Clear();
        AllClearTodayMission();
    }
}
