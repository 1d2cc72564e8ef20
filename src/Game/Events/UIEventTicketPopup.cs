namespace Game.Events;

/// <summary>How more turns in an event are earned. The tickets are taken in their order.</summary>
public abstract class UIEventTicketPopup : UIClosableWindow
{
    private const int TEXT_RECEIVED = 1019080;

    /// <summary>In the order of the tables.</summary>
    public UIEventTicket[] mTicket = [];

    private Action? mReciveCallBack;

    protected EventData Record { get; private set; } = new();

    /// <summary>How often it was done, and how many tickets were taken for it.</summary>
    protected abstract (long Done, long Taken) Progress { get; }

    /// <summary>What each ticket takes, and the turns that it brings.</summary>
    protected abstract (int[]? Needed, int[]? Gains) Rules { get; }

    /// <param name="ticket">From 1.</param>
    protected abstract void Request(short ticket, Action<RSCallBackData> callback);

    /// <param name="reciveCallBack">Called for each ticket that was taken.</param>
    public void SetInfo(EventData eventData, Action reciveCallBack)
    {
        (Record, mReciveCallBack) = (eventData, reciveCallBack);
        Refresh();
    }

    public override bool IsKeyEscapeExcute() => true;

    private void OnReceiveItem(int index)
    {
        if (!mIsClose)
            Request((short)(index + 1), OnReceived);
    }

    private void OnReceived(RSCallBackData reply)
    {
        UserManager user = UserManager.Instance;
        if (UIEventPopup.CheckReply(reply, user.GetEventMasterData(Record.id)))
        {
            UIEventPopup.Say(TEXT_RECEIVED);
            mReciveCallBack?.Invoke();
        }
        Record = user.GetEventData(Record.id) ?? Record;
        Refresh();
    }

    private void Refresh()
    {
        (long done, long taken) = Progress;
        (int[]? needed, int[]? gains) = Rules;
        for (int i = 0; i < mTicket.Length; i++)
        {
            int ticket = i;
            bool isThere = needed.IsInOfRange(i) && gains.IsInOfRange(i);
            mTicket[i].Node.Active = isThere;
            if (!isThere)
                continue;
            RewardStage state = i < taken ? RewardStage.COMPLETE
                : i == taken && UIEventTicket.Waits(needed, done, taken) ? RewardStage.RECIVE
                : RewardStage.NONE;
            mTicket[i].SetInfo(needed![i], gains![i], done, state, () => OnReceiveItem(ticket));
        }
    }
}
