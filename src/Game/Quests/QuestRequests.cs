/*
 * Sends the three quest requests and applies their replies. The two list requests hand their data
 * to the setters in QuestReplies, while a claim goes through OnResponseQuestReward, which books
 * the gifts, lets Count handle follow-ups and logging for each known quest, and then reports the
 * claimed indices to QuestManager.
 */
namespace Game.Quests;

/// <summary>What the server is asked about tasks.</summary>
public static class QuestRequests
{
    extension(WebManager web)
    {
        /// <summary>How far the player is in each task.</summary>
        public void RequestQuestAll(Action<RSCallBackData>? callback) => web.Send<RSQuestListAllPacketBody>(
            "api/quest/all", new PacketBody(), reply => WebManager.SetQuestAllData(reply.quests), callback);

        /// <summary>The tasks of the day.</summary>
        public void RequestQuestDaily(Action<RSCallBackData>? callback) => web.Send<RSQuestListDailyPacketBody>(
            "api/quest/daily", new PacketBody(), reply => WebManager.SetQuestDaily(reply.expires, reply.quests), callback);

        /// <summary>Claims what tasks bring. Calls back with a <see cref="RSQuestRewardPacketBody"/>.</summary>
        public void RequestQuestReward(int[] questarray, Action<RSCallBackData>? callback) => web.Send<RSQuestRewardPacketBody>(
            "api/quest/reward", new RQBQuestRewardPacketBody { quests = questarray }, OnResponseQuestReward, callback);
    }

    private static void OnResponseQuestReward(RSQuestRewardPacketBody reply)
    {
        InventoryManager.Instance.Receive(reply.received, source: "Quest");
        QuestManager quests = QuestManager.Instance;
        foreach (int index in reply.quests)
        {
            // An index without a table row is skipped here, yet UpdateRewardQuest below still
            // receives it.
            if (GameTableManager.GetData(index, out QuestTable? row) && row != null)
                Count(quests, row, index);
        }
        quests.UpdateRewardQuest(reply.quests);
    }

    private static void Count(QuestManager quests, QuestTable row, int index)
    {
        if (row is { type: QuestType.Daily, subType: QuestSubType.Advertisement })
        {
            // A claimed advert quest is reported to the DailyComplete quest from here; daily
            // quests of other kinds are not.
            quests.UpdateQuest(QuestSubType.DailyComplete, 1, 0);
            AttributionManager.Instance.SendEvent("ad_daily_quest");
        }
        if (row is { type: QuestType.Daily, subType: QuestSubType.DailyComplete })
            AttributionManager.Instance.SendEvent("clear_all_daily_quest");
        // A claimed stage quest gives way to the next step, found from the index of the one just
        // claimed.
        if (row is { type: QuestType.Once, subType: QuestSubType.StageClear })
            quests.UpdateNextStageClearQuest(index);
        // A type other than Once is logged as DailyComplete.
        LogManager.Send("Quest", new Dictionary<string, LogData>
        {
            [row.type == QuestType.Once ? "OnceComplete" : "DailyComplete"] = 1L,
            ["QuestID"] = $"{index}",
        });
    }
}
