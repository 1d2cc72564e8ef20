using static Shared.Packets.BingoCells;

namespace Game.Events.Bingo;

/// <summary>The player's card of today: which tasks are done, and which lines were paid.</summary>
public static class BingoRecord
{
    extension(EventData? own)
    {
        internal int BingoCard => (int)own.GetEventValue(CARD, 0);
        internal List<long> TasksDone => own.GetEventFirstArryValueList(DONE);
        internal bool IsFull(in EventBingoRewardTable line) => line.questList is { Length: > 0 } tasks && tasks.All(task => own.TasksDone.Contains(task));
        internal bool HasPaid(in EventBingoRewardTable line) => own.GetEventFirstArryValueList(PAID).Contains(line.index);
    }

    extension(UserManager user)
    {
        /// <summary>Whether a line is full and hasn't paid yet.</summary>
        public bool ShowBingoBadge(EventData own) =>
            GameTableManager.Instance.GetBingoRewardTable(own.BingoCard)?.Exists(line => own.IsFull(line) && !own.HasPaid(line)) == true;

        public void SetBingoEventData(List<List<long>>? lists)
        {
            if (lists is not { Count: > 0 })
                return;
            user.OpenRecord(LimitedEvent.BINGO)?.data = lists;
            QuestManager.Instance.CreateEventQuestRefrsh();
        }

        public void SetEventQuestComplete(int questIndex) => user.OpenRecord(LimitedEvent.BINGO)?.Note(DONE, questIndex);
    }
}
