namespace Game.Events.Roulette;

/// <summary>A wheel of prizes. The server says which one it is, and the wheel makes a show of it. Many spins bring gifts.</summary>
public abstract class UIEventWheelPopup : UIEventPopup
{
    private const int SOUND_SPIN = 2100;
    private const int TEXT_HERE = 1019080;
    private const int TEXT_BY_LETTER = 1011030;

    public UIWheel mWheel = null!;

    /// <summary>In the order of the wheel's places.</summary>
    public UIScrollItemReward_EventRouletteBoard[] mBoardItem = [];
    public UIScrollItemReward_EventRouletteGauge[] mGaugeItem = [];
    public Label mProgressLabel = null!;

    private readonly List<GachaTable> mGachaTableList = [];
    private readonly List<EventRouletteBase> mTableList = [];

    /// <summary>The lots on the wheel.</summary>
    protected abstract int Lots { get; }

    /// <summary>What many spins earn.</summary>
    protected abstract IEnumerable<EventRouletteBase> Gifts { get; }

    /// <summary>In the whole event.</summary>
    protected abstract long Spins { get; }

    /// <summary>The gifts taken, each by its number of spins.</summary>
    protected abstract List<long> GiftsTaken { get; }

    /// <summary>Stands before the number of spins in the name by which a gift is counted.</summary>
    protected abstract string GiftName { get; }

    protected abstract bool CanSpin();
    protected abstract void RequestSpin(short spin, Action<RSCallBackData> callback);
    protected abstract void RequestGift(short spins, Action<RSCallBackData> callback);

    public void OnButtonReceive()
    {
        if (CanSpin())
            RequestSpin((short)(Spins + 1), OnSpun);
    }

    public void OnRecieveGaugeReward(EventRouletteBase table) => RequestGift((short)table.requireCount, reply =>
    {
        if (!CheckReply(reply))
            return;
        AttributionManager.Instance.SendEvent($"{GiftName}{table.requireCount}", $"{Master.id}");
        if (reply.body is RSEventGiftPacketBody { received: { Length: > 0 } received })
            SayWhere(received, TEXT_HERE);
        Reload();
    });

    protected override void OnCreated()
    {
        base.OnCreated();
        mTableList.AddRange(Gifts.OrderBy(gift => gift.index));
        mGachaTableList.AddRange((GameTableManager.Instance.GetGachaGroup(Lots) ?? []).OrderBy(lot => lot.index));
        foreach ((UIScrollItemReward_EventRouletteBoard place, GachaTable lot) in mBoardItem.Zip(mGachaTableList))
            place.SetInfo(lot);
    }

    protected override void Refresh()
    {
        mProgressLabel.Text = UIUtils.GetProgress(Spins, mTableList.LastOrDefault()?.requireCount ?? 0);
        UIEventGift.ShowTrack(mGaugeItem, mTableList, gift => gift.requireCount, (place, gift, from) =>
            place.SetInfo(gift, Spins, from, GiftsTaken.Contains(gift.requireCount), OnRecieveGaugeReward));
    }

    private void OnSpun(RSCallBackData reply)
    {
        if (CheckReply(reply) && reply.body is RSEventDrawPacketBody drawn)
            PlayDraw(StartSpin(drawn.picked), () => ShowPrize(drawn.received, byLetter: TEXT_BY_LETTER));
    }

    private IEnumerator<Wait> StartSpin(int index)
    {
        SoundManager.Instance.PlaySound(SOUND_SPIN);
        int place = Math.Max(0, mGachaTableList.FindIndex(lot => lot.index == index));
        mWheel.Turn(place);
        yield return Wait.Until(() => !mWheel.IsTurning);
        yield return Wait.For(mBoardItem[place].Jump());
    }
}
