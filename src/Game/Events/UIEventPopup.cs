namespace Game.Events;

/// <summary>What nearly all windows of events do: they know their two records, tell how long it lasts and where gifts went.</summary>
public abstract class UIEventPopup : UIEventBasePopup
{
    protected const int TOAST_TIME = 1;
    private const int TEXT_RECEIVED = 1200032;
    private const int TEXT_BY_LETTER = 1200033;

    public Label? mRemainTime;

    protected EventMasterData Master { get; private set; } = new();
    protected EventData? Record { get; private set; }

    public sealed override void SetEventData(EventMasterData masterData, EventData? eventdata)
    {
        (Master, Record) = (masterData, eventdata);
        mRemainTime.SetText(UIUtils.GetRemainTime(masterData.end - ServerClock.Seconds, oneLine: true));
        Refresh();
    }

    /// <summary>Shows how far the player is.</summary>
    protected abstract void Refresh();

    protected static UIWindowToast? Say([TextId] int text) => UIWindowToast.Open(GameTableManager.GetText(text), TOAST_TIME);

    /// <summary>Tells whether what was received is here or in the mailbox.</summary>
    protected static UIWindowToast? SayWhere(RewardItem[] received) => Say(UIUtils.GetMailSendCount(received) > 0 ? TEXT_BY_LETTER : TEXT_RECEIVED);
}
