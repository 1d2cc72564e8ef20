using Game.Events.Bingo;

namespace Game.Quests;

// The tasks of the bingo and of the season, for as long as these run.
public sealed partial class QuestManager
{
    /// <summary>Quests of a bingo card are numbered from here, a thousand for each card.</summary>
    private const int CARD = 1000;

    private readonly List<Quest> mEventQuestList = [];

    /// <summary>Makes the tasks anew, as the records of the events tell of them.</summary>
    public void CreateEventQuestRefrsh()
    {
        mEventQuestList.Clear();
        UserManager user = UserManager.Instance;
        if (user.IsOpenedEvent(LimitedEvent.BINGO) is > 0 and var bingo && user.GetEventData(bingo) is { data: [[var card, ..], [_, ..], _, ..] } cells)
            mEventQuestList.AddRange(CardOf((int)card, cells.data));
        if (user.IsOpenedEvent(LimitedEvent.SEASON) is > 0 and var season)
            mEventQuestList.AddRange(SeasonOf(user.GetEventMasterData(LimitedEvent.SEASON)!, user.GetEventData(season) ?? new EventData()));
        // A day can turn while the signs of the events are being drawn, and asking for their news brings it here.
        App.Current.AtFrameEnd(typeof(EventBadgeRefresh), () => UIEvent.Invoke<EventBadgeRefresh>());
    }

    /// <summary>The tasks of today's bingo card, in the order of its cells.</summary>
    public List<Quest> GetBingoEventQuest() =>
        UserManager.Instance.IsOpenedEvent(LimitedEvent.BINGO) is > 0 and var bingo && UserManager.Instance.GetEventData(bingo) is { data: [[var card, ..], ..] }
            ? mEventQuestList.FindAll(quest => IsBingo(quest) && quest.Table.group == card)
            : [];

    public List<Quest> GetSeasonEventQuest() =>
        UserManager.Instance.IsOpenedEvent(LimitedEvent.SEASON) > 0 && UserManager.Instance.GetEventMasterData(LimitedEvent.SEASON) is { } season
            ? mEventQuestList.FindAll(quest => !IsBingo(quest) && quest.Table.group == season.param1)
            : [];

    /// <summary>The blocks that tasks of events ask for, and how many of each were destroyed in play; 0 stands for all of a kind.</summary>
    public (int[] Blocks, int[] Counts) GetEventDestoryQuest()
    {
        List<Quest> quests = mEventQuestList.FindAll(quest => quest.Table.subType.IsDestruction);
        return ([.. quests.Select(quest => quest.Table.target)], [.. quests.Select(quest => CountFor(quest.Table))]);
    }

    private static bool IsBingo(Quest quest) => quest.Table is not QuestTable;

    private static IEnumerable<Quest> CardOf(int card, List<List<long>> cells)
    {
        // A record without the last list is from before the card was begun.
        List<long> done = cells.Count > BingoCells.PAID ? cells[BingoCells.DONE] : [];
        for (int i = 0; i < cells[BingoCells.COUNTS].Count; i++)
        {
            if (GameTableManager.GetData(card * CARD + 1 + i, out QuestBaseTable? row) && row != null)
                yield return Quest.CreateBingoEventCondition(row, cells[BingoCells.COUNTS][i], done.Contains(row.index));
        }
    }

    private static IEnumerable<Quest> SeasonOf(EventMasterData season, EventData own)
    {
        EventSeasonQuestTable[] rows = [.. GameTableManager.Instance.Rows<EventSeasonQuestTable>().Where(row => row.group == season.param1)];
        if (own.data is not [_, var counts, ..] || counts.Count != rows.Length)
            own.CreateEventData(1, rows.Length, 0, 2);
        return rows.Select((row, i) => Quest.CreateSeasonEventCondition(row, own.data![SeasonCells.COUNTS][i], own.data[SeasonCells.PAID].Contains(row.index)));
    }

    private void UpdateEventQuest(QuestSubType subType, long count, int condition)
    {
        foreach (Quest quest in mEventQuestList)
        {
            if (quest.Table.subType != subType || !quest.Table.HearsInEvent(condition))
                continue;
            quest.UpdateConditionQuantity(count, condition);
            if (IsBingo(quest) && quest.mCondition.mIsDone)
                UserManager.Instance.SetEventQuestComplete(quest.mCondition.mIndex);
        }
    }

    private int CountFor(QuestBaseTable quest) => quest.target != 0
        ? GetBlockData(quest.target)
        : Destroyed(DestroySubTypes.First(it => it.Value == quest.subType).Key).Values.Sum(it => it.mCount);
}
