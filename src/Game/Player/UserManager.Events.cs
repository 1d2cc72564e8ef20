namespace Game.Player;

// Which events run, how far the player has come in them, and what the notice board says of them.
public sealed partial class UserManager
{
    public EventMasterData[]? mArrayEventMasterData;
    public readonly List<EventData> mArrayEventData = [];
    public BannerData[]? mArrayBannerData;

    /// <summary>A gift for somebody who comes back after a long time; item 0 for none.</summary>
    public int mRtGiftItem { get; private set; }
    public int mRtGiftQty { get; private set; }

    public void SetReturnGift(int item, int quantity) => (mRtGiftItem, mRtGiftQty) = (item, quantity);

    public void SetEventAllData(IEnumerable<EventData>? events)
    {
        mArrayEventData.Clear();
        mArrayEventData.AddRange(events ?? []);
    }

    public void ClearEventData()
    {
        mArrayEventData.Clear();
        mArrayEventMasterData = null;
        mArrayBannerData = null;
        SetReturnGift(item: 0, quantity: 0);
    }

    /// <summary>The id of the event of this kind that runs now; 0 without one.</summary>
    public long IsOpenedEvent(LimitedEvent limitedEvent)
    {
        long now = GetCurrentServerTimeLong();
        return GetEventMasterData(limitedEvent) is { } master && master.begin < now && now < master.end ? master.id : 0;
    }

    public EventMasterData? GetEventMasterData(LimitedEvent limitedEvent) => mArrayEventMasterData is { } all
        ? Array.Find(all, master => master.name.ToEnum<LimitedEvent>() == limitedEvent)
        : null;

    public EventMasterData? GetEventMasterData(long id) =>
        mArrayEventMasterData is { } all ? Array.Find(all, master => master.id == id) : null;

    public int GetEventFirstParam(LimitedEvent limitedEvent) => GetEventMasterData(limitedEvent)?.param1 ?? 0;

    public EventData? GetEventData(long id) => mArrayEventData.Find(data => data.id == id);

    /// <summary>Takes a record in place of the one that there is.</summary>
    public void SetEventData(EventData record)
    {
        int at = mArrayEventData.FindIndex(known => known.id == record.id);
        if (at >= 0)
            mArrayEventData[at] = record;
    }

    /// <summary>The step reached in the event of this kind that runs now; 0 without one.</summary>
    public int GetEventStep(LimitedEvent limitedEvent) => OpenRecord(limitedEvent)?.last ?? 0;

    private EventData? OpenRecord(LimitedEvent limitedEvent) =>
        IsOpenedEvent(limitedEvent) is > 0 and var id ? GetEventData(id) : null;
}
