namespace Game.Events;

/// <summary>Which events run, and how far the player has come in them.</summary>
public static class EventRecords
{
    private const int LEFT = 1;
    private const int RIGHT = 2;

    /// <summary>The list of rewards that were taken, in the bingo and the season.</summary>
    private const int REWARDS_TAKEN = BingoCells.PAID;

    private static RunningEvents Events => RunningEvents.Instance;

    extension(UserManager user)
    {
        public EventMasterData[]? mArrayEventMasterData { get => Events.Plans; set => Events.Plans = value; }
        public List<EventData> mArrayEventData => Events.Records;
        public BannerData[]? mArrayBannerData { get => Events.Banners; set => Events.Banners = value; }

        public void ClearEventData()
        {
            Events.Forget();
            user.SetReturnGift(item: 0, quantity: 0);
        }

        public void SetEventAllData(IEnumerable<EventData>? events)
        {
            Events.Records.Clear();
            Events.Records.AddRange(events ?? []);
        }

        /// <summary>The id of the event of this kind that runs now; 0 without one.</summary>
        public long IsOpenedEvent(LimitedEvent limitedEvent)
        {
            long now = ServerClock.Seconds;
            return user.GetEventMasterData(limitedEvent) is { } master && master.begin < now && now < master.end ? master.id : 0;
        }

        public EventMasterData? GetEventMasterData(LimitedEvent limitedEvent) => Events.Plans is { } all
            ? Array.Find(all, master => master.name.ToEnum<LimitedEvent>() == limitedEvent)
            : null;

        public EventMasterData? GetEventMasterData(long id) =>
            Events.Plans is { } all ? Array.Find(all, master => master.id == id) : null;

        public int GetEventFirstParam(LimitedEvent limitedEvent) => user.GetEventMasterData(limitedEvent)?.param1 ?? 0;

        public EventData? GetEventData(long id) => Events.Records.Find(data => data.id == id);

        /// <summary>Takes a record in place of the one that there is.</summary>
        public void SetEventData(EventData record)
        {
            int at = Events.Records.FindIndex(known => known.id == record.id);
            if (at >= 0)
                Events.Records[at] = record;
        }

        /// <summary>Begins the record of an event in which the player hasn't done anything yet.</summary>
        public void CheckEventData(EventMasterData master)
        {
            EventData? known = user.GetEventData(master.id);
            EventData record = known ?? new EventData { name = master.name, id = master.id };
            if (known is not { data.Count: > 0 } && EventKind.Of(master)?.TryBegin(master, record) == true && known == null)
                Events.Records.Add(record);
        }

        /// <summary>The step reached in the event of this kind that runs now; 0 without one.</summary>
        public int GetEventStep(LimitedEvent limitedEvent) => user.OpenRecord(limitedEvent)?.last ?? 0;

        /// <param name="limitedEvent">The bingo or the season: a reward counts only where it was taken.</param>
        public void SetEventQuestReward(int rewardIndex, LimitedEvent limitedEvent) =>
            user.OpenRecord(limitedEvent)?.Note(REWARDS_TAKEN, rewardIndex);

        /// <summary>How far the player is in the event of this kind that runs now.</summary>
        internal EventData? OpenRecord(LimitedEvent limitedEvent) =>
            user.IsOpenedEvent(limitedEvent) is > 0 and var id ? user.GetEventData(id) : null;

        /// <summary>The events of one side of the lobby.</summary>
        public List<EventMasterData> GetSortEventMasterData(bool isLeft) =>
        [
            .. (Events.Plans ?? []).Where(master => master.widget == (isLeft ? LEFT : RIGHT) && user.IsActiveEvent(master))
                .OrderBy(master => master.begin).ThenBy(master => master.name, StringComparer.Ordinal),
        ];

        public List<BannerData> GetSortBannerData()
        {
            long now = ServerClock.Seconds;
            return
            [
                .. (Events.Banners ?? []).Where(banner => banner.begin <= now && now <= banner.end)
                    .OrderBy(banner => banner.priority).ThenBy(banner => banner.begin).ThenBy(banner => banner.name, StringComparer.Ordinal),
            ];
        }

        public bool IsActiveEvent(EventMasterData? master)
        {
            long now = ServerClock.Seconds;
            return master != null && master.begin <= now && now < master.end && EventKind.Of(master)?.IsOpen(master) != false;
        }

        /// <summary>Some events aren't open everywhere.</summary>
        public bool IsShowEvent(EventMasterData master) => EventKind.Of(master)?.IsHere != false;

        /// <summary>Whether something waits for the player in an event. Each kind says so itself.</summary>
        public bool IsShowEventAlarm(EventMasterData master)
        {
            if (EventKind.Of(master) is not { } kind || !user.IsActiveEvent(master) || user.GetEventData(master.id) is not { } own)
                return false;
            kind.Renew(own);
            return kind.HasNews(master, own);
        }
    }
}
