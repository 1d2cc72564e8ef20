namespace Game.Player;

// Which events run, and how far the player has come in them. The server will tell of them; until then none runs.
public sealed partial class UserManager
{
    public EventMasterData[]? mArrayEventMasterData;
    public readonly List<EventData> mArrayEventData = [];

    /// <summary>The id of the event of this kind that runs now; 0 without one.</summary>
    public long IsOpenedEvent(LimitedEvent limitedEvent)
    {
        long now = GetCurrentServerTimeLong();
        return GetEventMasterData(limitedEvent) is { } master && master.begin < now && now < master.end ? master.id : 0;
    }

    public EventMasterData? GetEventMasterData(LimitedEvent limitedEvent) => mArrayEventMasterData is { } all
        ? Array.Find(all, master => master.name == limitedEvent.ToString())
        : null;

    public EventData? GetEventData(long id) => mArrayEventData.Find(data => data.id == id);

    /// <summary>The step reached in the event of this kind that runs now; 0 without one.</summary>
    public int GetEventStep(LimitedEvent limitedEvent) =>
        IsOpenedEvent(limitedEvent) is > 0 and var id ? GetEventData(id)?.last ?? 0 : 0;
}
