namespace Game.Player;

// How far the player is in events, as the server will tell it the next time.
public sealed partial class UserManager
{
    // Lists of the bingo and the season.
    private const int QUESTS_DONE = 2;
    private const int REWARDS_TAKEN = 3;

    /// <summary>Begins the record of an event in which the player hasn't done anything yet.</summary>
    public void CheckEventData(EventMasterData master)
    {
        if (GetEventData(master.id) is { data.Count: > 0 })
            return;
        EventData record = GetEventData(master.id) ?? new EventData { name = master.name, id = master.id };
        if (EventKind.Of(master)?.TryBegin(master, record) != true)
            return;
        if (GetEventData(master.id) == null)
            mArrayEventData.Add(record);
    }

    /// <summary>Sets how far the player is in the event of gifts at the start of a stage.</summary>
    public void SetBoosterEventData(int step)
    {
        if (IsOpenedEvent(LimitedEvent.BOOSTER) == 0 || GetEventMasterData(LimitedEvent.BOOSTER) is not { } master)
            return;
        CheckEventData(master);
        GetEventData(master.id)?.last = Math.Min(step, GameTableManager.Instance.ContentsConf?.eBoosterMax ?? step);
    }

    /// <param name="count">Bombs that are left.</param>
    /// <param name="buy">Strongboxes that were opened.</param>
    public void SetBombEventReward(long id, int count, int buy)
    {
        GetEventData(id)?.SetFirst(0, count);
        GetEventData(id)?.SetFirst(1, buy);
    }

    public void SetRunEventReward(long id, int rewardIndex)
    {
        if (GetEventData(id) is not { } record)
            return;
        record.SetEventDetailedData(2);
        record.data[1].Add(rewardIndex);
    }

    public void SetBingoEventData(List<List<long>>? lists)
    {
        if (lists is not { Count: > 0 })
            return;
        OpenRecord(LimitedEvent.BINGO)?.data = lists;
        QuestManager.Instance.CreateEventQuestRefrsh();
    }

    public void SetEventQuestComplete(int questIndex) => OpenRecord(LimitedEvent.BINGO)?.Note(QUESTS_DONE, questIndex);

    /// <param name="limitedEvent">The bingo or the season: a reward counts only where it was taken.</param>
    public void SetEventQuestReward(int rewardIndex, LimitedEvent limitedEvent) =>
        OpenRecord(limitedEvent)?.Note(REWARDS_TAKEN, rewardIndex);
}
