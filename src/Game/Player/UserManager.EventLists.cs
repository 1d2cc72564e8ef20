namespace Game.Player;

// Which events and banners are shown now.
public sealed partial class UserManager
{
    private const int LEFT = 1;
    private const int RIGHT = 2;
    private static readonly string[] WithoutClub = ["kr", "jp", "cn"];

    /// <summary>The events of one side of the lobby.</summary>
    public List<EventMasterData> GetSortEventMasterData(bool isLeft) =>
    [
        .. (mArrayEventMasterData ?? []).Where(master => master.widget == (isLeft ? LEFT : RIGHT) && IsActiveEvent(master))
            .OrderBy(master => master.begin).ThenBy(master => master.name, StringComparer.Ordinal),
    ];

    public List<BannerData> GetSortBannerData()
    {
        long now = GetCurrentServerTimeLong();
        return
        [
            .. (mArrayBannerData ?? []).Where(banner => banner.begin <= now && now <= banner.end)
                .OrderBy(banner => banner.priority).ThenBy(banner => banner.begin).ThenBy(banner => banner.name, StringComparer.Ordinal),
        ];
    }

    public bool IsActiveEvent(EventMasterData? master)
    {
        long now = GetCurrentServerTimeLong();
        return master != null && master.begin <= now && now < master.end && master.name.ToEnum<LimitedEvent>() switch
        {
            LimitedEvent.WEEKLYPACKAGE => IsWeeklyPackageEvntActive(master),
            LimitedEvent.GOLDENPIGGY => IsGoldenPiggyEvntActive(master),
            _ => true,
        };
    }

    /// <summary>Whether there is a piggy bank to buy.</summary>
    public bool IsGoldenPiggyEvntActive(EventMasterData master) => GetEventData(master.id).GetEventValue(0, 1) > 0;

    /// <summary>Whether it is the day of the sale and the player hasn't bought this week's pack. A new week brings a new one.</summary>
    public bool IsWeeklyPackageEvntActive(EventMasterData master)
    {
        WeeklySale sale = new(master);
        DateTime now = TimeManager.Instance.GetLocalTime();
        return sale.IsOpen(now) && IsPackLeft(master, ServerClock.ToSeconds(sale.NextPart(now, master.param1)) - mTimeGap);
    }

    /// <summary>Whether the player hasn't bought the pack for hard stages. When its time is over there is a new one.</summary>
    public bool IsDoNotGiveUpActive(EventMasterData master) => IsPackLeft(master, master.end);

    /// <summary>The partner club isn't open everywhere.</summary>
    public bool IsShowEvent(EventMasterData master) => master.name.ToEnum<LimitedEvent>() != LimitedEvent.KUVOQUEST
        || !WithoutClub.Contains(App.Current.Device.Country.ToLowerInvariant());

    /// <summary>Whether something waits for the player in an event. Each kind says so itself.</summary>
    public bool IsShowEventAlarm(EventMasterData master)
    {
        if (EventKind.Of(master) is not { } kind || !IsActiveEvent(master) || GetEventData(master.id) is not { } own)
            return false;
        kind.Renew(own);
        return kind.HasNews(master, own);
    }

    /// <param name="end">The end of the time for which there is one pack, if that has just begun.</param>
    private bool IsPackLeft(EventMasterData master, long end)
    {
        if (GetEventData(master.id) is not { } record)
            return false;
        if (record.GetEventValue(0, 0) < GetCurrentServerTimeLong())
        {
            record.SetFirst(0, end);
            record.SetFirst(1, 1);
        }
        return record.GetEventValue(1, 0) > 0;
    }
}
