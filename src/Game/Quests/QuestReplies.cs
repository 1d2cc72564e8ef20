/*
 * Passes the quest parts of server replies on: the day expiries to the player's record, the daily
 * masters and the quest list to QuestManager. Both Hear handlers, and the replies in
 * QuestRequests, go through the same two setters.
 */
namespace Game.Quests;

/// <summary>The tasks of the day and those that are done once.</summary>
public static class QuestReplies
{
    extension(WebManager)
    {
        public static void SetQuestDaily(long[]? expire, int[][]? indexArry)
        {
            // Comes before the length check, so changed expiries drop the old day quests even when
            // no masters came along.
            UserManager.Instance.SetQuestExpire(expire);
            if (indexArry is { Length: > 0 })
                QuestManager.Instance.mMissionData = indexArry;
        }

        public static void SetQuestAllData(QuestData[]? quests)
        {
            if (quests is { Length: > 0 })
                QuestManager.Instance.SetAchievements(quests);
        }
    }

    [Hears]
    private static void Hear(RSLoginPacketBody login)
    {
        WebManager.SetQuestDaily(login.questDailyExpires, login.questDailyMasters);
        WebManager.SetQuestAllData(login.quests);
    }

    [Hears]
    private static void Hear(RSUserDetailPacketBody detail)
    {
        WebManager.SetQuestDaily(detail.questDailyExpires, detail.questDailyMasters);
        WebManager.SetQuestAllData(detail.quests);
    }
}
