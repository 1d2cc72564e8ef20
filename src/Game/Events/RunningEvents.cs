namespace Game.Events;

/// <summary>What the server last told of events, and what hangs on the notice board.</summary>
internal sealed class RunningEvents : Singleton<RunningEvents>, IPlayerService
{
    private (DateTime, DateTime) day;

    public EventMasterData[]? Plans
    {
        get;
        set => (field, day) = (value, Today);
    }

    /// <summary>How far the player is in each.</summary>
    public List<EventData> Records { get; } = [];
    public BannerData[]? Banners { get; set; }

    /// <summary>Events begin at the server's midnight, and the tasks of a day at the player's.</summary>
    private static (DateTime, DateTime) Today =>
        (ServerClock.Time.AddSeconds(-ServerClock.MOST_AHEAD).Date, ServerClock.PlayersTime.AddSeconds(-ServerClock.MOST_AHEAD).Date);

    /// <summary>Whether a day has begun since the server told of them. Nobody hears it twice.</summary>
    public bool SeesNewDay()
    {
        bool isNew = Plans != null && day != Today;
        day = Today;
        return isNew;
    }

    public void Forget()
    {
        Records.Clear();
        (Plans, Banners) = (null, null);
    }
}
