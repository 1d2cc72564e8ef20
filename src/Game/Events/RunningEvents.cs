namespace Game.Events;

/// <summary>What the server last told of events, and what hangs on the notice board.</summary>
internal sealed class RunningEvents : Singleton<RunningEvents>, IPlayerService
{
    public EventMasterData[]? Plans { get; set; }

    /// <summary>How far the player is in each.</summary>
    public List<EventData> Records { get; } = [];
    public BannerData[]? Banners { get; set; }

    public void Forget()
    {
        Records.Clear();
        (Plans, Banners) = (null, null);
    }
}
