namespace Game.Events.Wake;

/// <summary>An alarm clock that snores in its bed. Star guests charge three batteries a day for it.</summary>
[Window(30056)]
public sealed class UIEventWakePopup : UIEventPopup
{
    [SoundId] private const int BATTERY_SOUND = 2091;
    private const int TEXT_RECEIVED = 1019080;

    public Label mRewardCount = null!;
    public UIScrollItemReward_EventWake[] mRewardItem = [];
    public UIScrollItemReward_EventWakeBattery[] mBatteryItem = [];

    /// <summary>Starts up with "stir", and wakes with "alarm".</summary>
    public Animator mClockAni = null!;
    public Node mSnoring = null!;

    /// <summary>Leads to the star guests, or says that they are done for today.</summary>
    public UICustomToggleObject mShorcutButton = null!;

    private List<EventWakeTable> mTableList = [];
    private bool isAwake;

    protected override int ListsNeeded => 3;

    public void OnReceiveItem(short guest) => WebManager.Instance.RequestEventWake(guest, reply =>
    {
        if (!CheckReply(reply))
            return;
        SoundManager.Instance.PlaySound(BATTERY_SOUND);
        mClockAni.SetPlayEvent("stir");
        Reload();
        if (reply.body is RSEventWakePacketBody { received: var received })
            ShowPrize(received);
    });

    public void OnRecieveGaugeReward(EventWakeTable gift) => WebManager.Instance.RequestEventWakeReward((short)gift.requireCount, reply =>
    {
        if (!CheckReply(reply) || reply.body is not RSEventWakePacketBody { received: var received })
            return;
        AttributionManager.Instance.SendEvent($"wake_{gift.requireCount}", $"{Master.id}");
        Reload();
        if (Record.GetEventFirstArryValueList(WakeCells.BATTERIES).Count == 1)
            InstallTrackerManager.Instance.SendEvent("getup_reward", isSendOnce: false);
        if (received.Length > 0)
            SayWhere(received, TEXT_RECEIVED);
    });

    public void OnRewardItemButton() => UIManager.Instance.OpenModalWindow<UIEventWakeRewardPopup>();

    public void OnSpecialMissionShortcutButton()
    {
        if (UIManager.Instance.FindUIWindow<UIWindowLobby>(active: true) is not { } lobby)
            return;
        lobby.OnSpecialStage();
        OnClose();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mTableList = [.. GameTableManager.Instance.Rows<EventWakeTable>().OrderBy(gift => gift.index)];
    }

    protected override void Begin() => isAwake = false;

    protected override void Refresh()
    {
        int all = mTableList.LastOrDefault().requireCount;
        mRewardCount.Text = UIUtils.GetProgress(Record!.last, all);
        UIEventGift.ShowTrack(
            mRewardItem, mTableList, gift => gift.requireCount, (place, gift, from) => place.SetInfo(gift, Record, from, OnRecieveGaugeReward));
        // The guests may only come with a reply.
        List<SpecialMissionEventData> guests = UserManager.Instance.GetEventWakeSpecialMissionEventData(Record, () =>
        {
            if (!mIsClose)
                Refresh();
        });
        for (int i = 0; i < mBatteryItem.Length; i++)
            mBatteryItem[i].SetInfo(guests.ElementAtOrDefault(i), OnReceiveItem);
        bool isFull = guests.Count(guest => guest.isComplete) >= mBatteryItem.Length;
        mShorcutButton.SetToggleActive(!isFull);
        SetAwake(isFull || Record.last >= all);
    }

    private void SetAwake(bool wakes)
    {
        if (wakes)
            mClockAni.SetPlayEvent(isAwake ? "awake" : "alarm");
        isAwake = wakes;
        mSnoring.Active = !wakes;
    }
}
