namespace Game.Player;

// Which events and banners are shown now.
public sealed partial class UserManager
{
    private const int LEFT = 1;
    private const int RIGHT = 2;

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
        return master != null && master.begin <= now && now < master.end && EventKind.Of(master)?.IsOpen(master) != false;
    }

    /// <summary>Some events aren't open everywhere.</summary>
    public bool IsShowEvent(EventMasterData master) => EventKind.Of(master)?.IsHere != false;

    /// <summary>Whether something waits for the player in an event. Each kind says so itself.</summary>
    public bool IsShowEventAlarm(EventMasterData master)
    {
        if (EventKind.Of(master) is not { } kind || !IsActiveEvent(master) || GetEventData(master.id) is not { } own)
            return false;
        kind.Renew(own);
        return kind.HasNews(master, own);
    }
}
