using Server.Events;
using Server.Shop;
using Server.Stage;
using Server.Town;

namespace Server.Quests;

/// <summary>Tells a player's quests what he has done. The game counts the same by itself until it asks.</summary>
internal static class QuestReports
{
    extension(Call call)
    {
        /// <summary>Today's quests.</summary>
        public IEnumerable<int> DailyQuests => QuestBook.Of(call).today.Where(call.Tables.mMissions.ContainsKey);

        /// <summary>Whether the player could do a quest that begins now. Stars, levels and repairs come to an end.</summary>
        public bool CanDo(QuestBaseTable quest) => quest.subType switch
        {
            QuestSubType.GetStar => call.Citizen.Get<Road>().CountUnfinished(call.Tables) >= quest.require,
            QuestSubType.UseGacha => Draws.AreOpen(call),
            QuestSubType.floor => call.HasRepairs(),
            _ => true,
        };

        /// <param name="condition">What it is about, such as a kind of goods.</param>
        public void Report(QuestSubType what, long amount = 1, int condition = 0)
        {
            // What a game reports may be anything.
            if (amount <= 0)
                return;
            Club.Count(call, what, amount);
            EventRules.Tell(call, what, amount, condition);
            call.Report(what, amount, quest => quest.Hears(condition));
        }

        /// <summary>Reports the lists of a stage. They hold what the quests ask for, with 0 for the sum of all.</summary>
        public void Report(QuestSubType what, int[] conditions, int[] amounts)
        {
            for (int i = 0; i < Math.Min(conditions.Length, amounts.Length); i++)
            {
                int condition = conditions[i];
                if (amounts[i] <= 0)
                    continue;
                EventRules.Tell(call, what, amounts[i], condition);
                call.Report(what, amounts[i], quest => quest.target == condition);
            }
        }

        private void Report(QuestSubType what, long amount, Func<QuestTable, bool> concerns)
        {
            QuestBook book = QuestBook.Of(call);
            var quests = call.Tables.mAchievements.Values.Concat(call.DailyQuests.Select(id => call.Tables.mMissions[id]));
            foreach (QuestTable quest in quests.Where(quest => quest.subType == what && concerns(quest)))
            {
                QuestBook.Progress progress = book.For(quest);
                if (progress.rewarded.Contains(quest.index))
                    continue;
                long before = progress.counts.GetValueOrDefault(quest.index);
                long after = progress.counts[quest.index] = quest.After(before, amount);
                if (before < quest.require && after >= quest.require)
                    call.ReportDone(quest);
            }
        }

        private void ReportDone(QuestTable quest)
        {
            if (quest.type != QuestType.Daily)
            {
                call.Report(QuestSubType.CompleteOnce);
                return;
            }
            call.Report(QuestSubType.DailyComplete);
            if (quest.subType == QuestSubType.DailyComplete)
                call.Report(QuestSubType.DailyCompleteCount);
        }
    }
}
