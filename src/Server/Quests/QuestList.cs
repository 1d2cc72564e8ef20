using Server.Ads;
using Server.Player;

namespace Server.Quests;

/// <summary>Tells a player about his quests, and rewards them.</summary>
internal static class QuestList
{
    [Operation("api/quest/all")]
    public static RSQuestListAllPacketBody ListAll(Call call) => new() { quests = All(call) };

    [Operation("api/quest/daily")]
    public static RSQuestListDailyPacketBody ListDaily(Call call) => new() { expires = [call.Midnight], quests = [[.. call.DailyQuests]] };

    [Operation("api/quest/reward")]
    public static RSQuestRewardPacketBody Reward(Call call, RQBQuestRewardPacketBody asked)
    {
        QuestBook book = QuestBook.Of(call);
        List<QuestTable> rewarded = [];
        List<RewardItem> received = [];
        ResponseError refusal = ResponseError.UNFINISHED_QUEST;
        foreach (int id in asked.quests)
        {
            if (!call.Tables.FindData<QuestTable>(id, out var quest) || !book.IsDone(call, quest)
                || (quest.type == QuestType.Daily && !call.DailyQuests.Contains(id)))
                continue;
            if (!book.For(quest).rewarded.Add(id))
            {
                refusal = ResponseError.ALREADY_RECEIVED_MISSION_REWARD;
                continue;
            }
            if (quest.subType == QuestSubType.Advertisement)
            {
                call.UseAdvert(it => ref it.quests, most: 1);
                call.Report(QuestSubType.DailyComplete);
            }
            rewarded.Add(quest);
            received.AddRange(call.GiveAll(quest.rewardId, quest.rewardcount));
        }
        return rewarded.Count > 0
            ? new RSQuestRewardPacketBody { quests = [.. rewarded.Select(it => it.index)], received = [.. received] }
            : throw new Refusal(refusal);
    }

    [Tells]
    public static void Tell(Call call, RSLoginPacketBody login)
    {
        login.quests = All(call);
        login.questDailyMasters = [[.. call.DailyQuests]];
        login.questDailyExpires = [call.Midnight];
    }

    [Tells]
    public static void Tell(Call call, RSUserDetailPacketBody detail)
    {
        detail.quests = All(call);
        detail.questDailyMasters = [[.. call.DailyQuests]];
        detail.questDailyExpires = [call.Midnight];
    }

    // The game takes the steps before a known one for rewarded, so each is told.
    private static QuestData[] All(Call call)
    {
        QuestBook book = QuestBook.Of(call);
        return
        [
            .. call.Tables.mAchievements.Values.Concat(call.DailyQuests.Select(id => call.Tables.mMissions[id])).Select(quest => new QuestData
            {
                id = quest.index,
                cnt = book.CountOf(call, quest),
                done = (short)(book.IsDone(call, quest) ? 1 : 0),
                reward = (short)(book.For(quest).rewarded.Contains(quest.index) ? 1 : 0),
                expire = quest.type == QuestType.Daily ? call.Midnight : 0,
            }),
        ];
    }
}
