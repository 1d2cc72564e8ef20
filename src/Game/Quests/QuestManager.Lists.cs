namespace Game.Quests;

// The player's tasks, made of the tables and of what the server says of them.
public sealed partial class QuestManager
{
    /// <summary>How far the player is in each task.</summary>
    private readonly Dictionary<int, QuestData> mAchievementsData = [];

    /// <summary>The tasks of each day.</summary>
    public int[][] mMissionData = [];

    /// <summary>Whether all steps of the tasks are known, and not only those that the server told of.</summary>
    public bool mIsMakeAchievementsData { get; private set; }

    public void SetAchievements(QuestData[] quests)
    {
        mAchievementsData.Clear();
        foreach (QuestData quest in quests)
            mAchievementsData.TryAdd(quest.id, quest);
        mIsMakeAchievementsData = false;
        MakeAchievementsData();
    }

    /// <summary>The server tells of one step of a chain. Those before it are done, those after it have its count.</summary>
    public void MakeAchievementsData()
    {
        GameTableManager tables = GameTableManager.Instance;
        if (!GameTableManager.IsContainsTable<QuestTable>())
            return;
        foreach (QuestData told in mAchievementsData.Values.ToArray())
        {
            if (!tables.FindData<QuestTable>(told.id, out var row) || row.type == QuestType.Daily)
                continue;
            int target = row.subType is QuestSubType.GetMoney or QuestSubType.UseMoney ? row.target : 0;
            foreach (QuestTable step in tables.GetOnceQuestTablebySubType(row.subType, target) ?? [])
                mAchievementsData.TryAdd(step.index, StepOf(step, told, isBefore: step.index < told.id));
            mIsMakeAchievementsData = true;
        }
    }

    public void CreateQuestAll()
    {
        CreateDayMission();
        CreateAchievementMission();
    }

    public void CreateDayMission()
    {
        UserManager user = UserManager.Instance;
        user.CreateTodayMission(mMissionData.Length);
        for (int day = 0; day < mMissionData.Length; day++)
        {
            Fill(user.GetTodayMissionForDay(day)!, mMissionData[day].Select(id =>
                GameTableManager.Instance.GetQuestTable(QuestType.Daily)?.GetValueOrDefault(id)).OfType<QuestTable>());
        }
    }

    public void CreateAchievementMission()
    {
        var quests = UserManager.Instance.GetAchievements();
        quests.Clear();
        Fill(quests, GameTableManager.Instance.GetQuestTable(QuestType.Once)?.Values ?? Enumerable.Empty<QuestTable>());
    }

    private static QuestData StepOf(QuestTable step, QuestData told, bool isBefore)
    {
        // Each stage is won by itself; all else is one count on which the steps lie.
        long count = step.subType != QuestSubType.StageClear ? told.cnt : isBefore ? step.require : 0;
        return new QuestData
        {
            id = step.index,
            cnt = count,
            done = (short)(count >= step.require ? 1 : 0),
            reward = (short)(isBefore ? 1 : 0),
            doneTime = isBefore ? ServerClock.Seconds : 0,
        };
    }

    private void Fill(Dictionary<QuestSubType, List<QuestGroup>> quests, IEnumerable<QuestTable> rows)
    {
        foreach (QuestTable row in rows)
        {
            if (!quests.TryGetValue(row.subType, out List<QuestGroup>? groups))
                quests[row.subType] = groups = [];
            QuestGroup? group = groups.Find(group => group.mGroupIndex == row.group);
            if (group == null)
                groups.Add(group = new QuestGroup { mGroupIndex = row.group });
            QuestData data = mAchievementsData.GetValueOrDefault(row.index, new QuestData { id = row.index });
            group.mQuestList.Add(Quest.CreateCondition(row, data));
        }
        foreach (QuestGroup group in quests.Values.SelectMany(groups => groups))
            group.QuestListIndexSort();
    }
}
