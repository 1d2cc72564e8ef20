namespace Game.Quests;

/// <summary>The player's quests: some for each day, and some for once.</summary>
public static class QuestRecord
{
    extension(UserManager user)
    {
        private UserQuest Quests => user.Data.mQuest;

        /// <summary>Other days have other quests, so those that were known are over.</summary>
        public void SetQuestExpire(long[]? expire)
        {
            if (!(user.Quests.mExpire ?? []).SequenceEqual(expire ?? []))
                user.AllClearTodayMission();
            user.Quests.mExpire = expire;
        }

        public void AllClearTodayMission() => user.Quests.mMission.Clear();

        /// <summary>Makes room for the quests of some days.</summary>
        public void CreateTodayMission(int index)
        {
            user.AllClearTodayMission();
            for (int day = 0; day < index; day++)
                user.Quests.mMission.Add([]);
        }

        public Dictionary<QuestSubType, List<QuestGroup>>? GetTodayMissionForDay(int day) => user.Quests.mMission.ElementAtOrDefault(day);

        /// <summary>Which of the days is today; -1 when the server has to tell new ones.</summary>
        public int GetQuestTodayIndex() => Array.FindIndex(user.Quests.mExpire ?? [], expire => expire > user.GetCurrentServerTimeLong());

        public Dictionary<QuestSubType, List<QuestGroup>>? GetTodayMission() => user.GetTodayMissionForDay(user.GetQuestTodayIndex());

        public Dictionary<QuestSubType, List<QuestGroup>>? GetUserQuest(QuestType type)
        {
            switch (type)
            {
                case QuestType.Daily:
                    return user.GetTodayMission();
                case QuestType.Once:
                    user.CheckAchievementsAllClear();
                    return user.Quests.mAchievements;
                default:
                    return null;
            }
        }

        /// <summary>The quests that can be done once, for whoever fills them.</summary>
        internal Dictionary<QuestSubType, List<QuestGroup>> GetAchievements() => user.Quests.mAchievements;

        /// <summary>The quest for doing all others of the day.</summary>
        public Quest? GetCompleteDaily() =>
            user.GetTodayMission()?.GetValueOrDefault(QuestSubType.DailyComplete)?.FirstOrDefault()?.mQuestList.FirstOrDefault();

        public void QuestClear()
        {
            user.Quests.mAchievements.Clear();
            user.AllClearTodayMission();
        }

        /// <summary>Once the last stage was won and paid for, the quests on the way there are of no use.</summary>
        public void CheckAchievementsAllClear()
        {
            if (!user.Quests.mAchievements.TryGetValue(QuestSubType.StageClear, out List<QuestGroup>? groups))
                return;
            int lastTarget = GameTableManager.Instance.GetLastAchievementStageClear();
            bool isAllClear = groups.Any(group => group.mQuestList.Exists(quest => IsOnTop(quest)
                && quest.Table.target == lastTarget && quest.mCondition.mIsReward));
            if (!isAllClear)
                return;
            foreach (QuestGroup group in groups)
                group.mQuestList.RemoveAll(quest => IsOnTop(quest) && quest.Table.target != lastTarget);
        }
    }

    private static bool IsOnTop(Quest quest) => quest.Table is QuestTable { sortTop: >= 1 };
}
