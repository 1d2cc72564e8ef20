namespace Game.Events;

/// <summary>What nearly all windows of events do: they know their two records, tell how long it lasts and where gifts went.</summary>
public abstract class UIEventPopup : UIEventBasePopup, IDayWindow
{
    protected const int TOAST_TIME = 1;

    /// <summary>Seconds for which a prize stands there before it closes by itself.</summary>
    protected const float PRIZE_TIME = 2;

    private const int TEXT_RECEIVED = 1200032;
    private const int TEXT_BY_LETTER = 1200033;
    private const int TEXT_OVER = 1019036;
    private const int TEXT_REFUSED = 1019044;
    private const int TEXT_THANKS = 1020003;

    public Label? mRemainTime;

    protected EventMasterData Master { get; private set; } = new();

    /// <summary>How far the player is; null while he hasn't done anything in the event.</summary>
    protected EventData? Record { get; private set; }

    protected bool IsOver => Master.end < ServerClock.Seconds;

    /// <summary>Lists without which there is nothing to show, and the window closes at once.</summary>
    protected virtual int ListsNeeded => 0;

    public sealed override void SetEventData(EventMasterData masterData, EventData? eventdata)
    {
        (Master, Record) = (masterData, eventdata);
        if ((eventdata?.data?.Count ?? 0) < ListsNeeded)
        {
            OnClose();
            return;
        }
        Renew();
        SetTimer();
        Begin();
        Refresh();
    }

    /// <summary>What has ended says so and goes.</summary>
    public void ShowNewDay()
    {
        UserManager user = UserManager.Instance;
        if (user.GetEventMasterData(Master.id) is { } master)
            SetEventData(master, user.GetEventData(master.id));
        else if (IsOver)
        {
            OnClose();
            Say(TEXT_THANKS);
        }
    }

    /// <summary>Puts away whatever the last showing left, before the first <see cref="Refresh"/>.</summary>
    protected virtual void Begin() { }

    /// <summary>Shows how far the player is.</summary>
    protected abstract void Refresh();

    /// <summary>Midnight may have passed since the server told of the player's day.</summary>
    protected void Renew()
    {
        if (Record != null)
            EventKind.Of(Master)?.Renew(Record);
    }

    /// <summary>Takes the record as the last reply left it, and shows it.</summary>
    protected void Reload()
    {
        Record = UserManager.Instance.GetEventData(Master.id) ?? Record;
        Refresh();
    }

    /// <summary>
    /// Plays how a prize comes, and then shows it. Nothing can be touched meanwhile. If the window goes all the same, the
    /// goods are there.
    /// </summary>
    protected void PlayDraw(IEnumerator<Wait> act, Action showPrize)
    {
        if (mIsClose)
            UIEvent.Invoke<EventGoodsChange>();
        else
            Run(Play(act, showPrize));
    }

    protected void PlayDraw(IEnumerator<Wait> act, RewardItem[] received) => PlayDraw(act, () => ShowPrize(received, closeDelay: 0));

    protected override void OnShown()
    {
        base.OnShown();
        Run(ShowTime());
    }

    /// <summary>Whether the event still runs; else the player is told.</summary>
    /// <param name="isClosing">Whether the window closes when he has read it.</param>
    protected bool CheckEventActive(bool isClosing)
    {
        if (IsOver)
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, GameTableManager.GetText(TEXT_OVER), _ =>
            {
                if (isClosing)
                    OnClose();
            });
        return !IsOver;
    }

    /// <summary>Tells why the server gave nothing. True when there was nothing to tell.</summary>
    /// <param name="refused">What is said while the event runs.</param>
    protected bool CheckReply(RSCallBackData reply, [TextId] int refused = TEXT_REFUSED) => CheckReply(reply, Master, refused);

    internal static bool CheckReply(RSCallBackData reply, EventMasterData? master, [TextId] int refused = TEXT_REFUSED)
    {
        if (reply.code > 0)
            Say(master?.end < ServerClock.Seconds ? TEXT_OVER : refused);
        return reply.success;
    }

    /// <summary>Shows the first prize, and says when it is closed if it went to the mailbox.</summary>
    /// <param name="closeDelay">Seconds after which it closes by itself; 0 leaves that to the player.</param>
    /// <param name="byLetter">What is said of a prize in the mailbox.</param>
    protected static UIEventRewardPopup? ShowPrize(RewardItem[] received, float closeDelay = PRIZE_TIME, [TextId] int byLetter = TEXT_BY_LETTER)
    {
        if (received.Length == 0)
            return null;
        UIEventRewardPopup? popup = UIManager.Instance.OpenModalWindow<UIEventRewardPopup>();
        popup?.SetItemInfo(received[0].itemId, received[0].quantity, closeDelay,
            UIUtils.GetMailSendCount(received) > 0 ? GameTableManager.GetText(byLetter) : "");
        return popup;
    }

    internal static UIWindowToast? Say([TextId] int text) => UIWindowToast.Open(GameTableManager.GetText(text), TOAST_TIME);

    /// <summary>Tells whether what was received is here or in the mailbox.</summary>
    /// <param name="here">What is said when it is here.</param>
    protected static UIWindowToast? SayWhere(RewardItem[] received, [TextId] int here = TEXT_RECEIVED) =>
        Say(UIUtils.GetMailSendCount(received) > 0 ? TEXT_BY_LETTER : here);

    private IEnumerator<Wait> Play(IEnumerator<Wait> act, Action showPrize)
    {
        IDisposable hold = App.Input.Lock(this, this);
        try
        {
            yield return Wait.For(Run(act));
        }
        finally
        {
            hold.Dispose();
            UIEvent.Invoke<EventGoodsChange>();
        }
        Reload();
        showPrize();
    }

    private void SetTimer() => mRemainTime.SetText(UIUtils.GetRemainTime(Master.end - ServerClock.Seconds, oneLine: true));

    private IEnumerator<Wait> ShowTime()
    {
        while (true)
        {
            yield return Wait.Seconds(1, Clock.Wall);
            SetTimer();
        }
    }
}
