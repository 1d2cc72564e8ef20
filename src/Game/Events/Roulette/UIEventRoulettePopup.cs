namespace Game.Events.Roulette;

/// <summary>The lucky wheel: one spin a day, and more for hearts that were used.</summary>
[Window(30059)]
public sealed class UIEventRoulettePopup : UIEventWheelPopup
{
    /// <summary>After so many tickets a day there are no more.</summary>
    private const int TICKETS = 3;

    public Node mSpinButtonOn = null!;

    /// <summary>In its place when there are no more spins today.</summary>
    public Node mSpinButtonOff = null!;

    /// <summary>In its place when more spins can be earned.</summary>
    public Node mSpinButtonEmpty = null!;

    /// <summary>On each button that leads to more spins.</summary>
    public Node[] mChangeHeartBadge = [];

    /// <summary>The spins left, wherever they stand.</summary>
    public Label[] mTicketLabel = [];

    protected override int ListsNeeded => 3;
    protected override int Lots => GameTables.ROULETTE_LOTS;
    protected override IEnumerable<EventRouletteBase> Gifts => GameTableManager.Instance.Rows<EventRouletteTable>();
    protected override long Spins => Record.Spins;
    protected override List<long> GiftsTaken => Record.SpinGifts;
    protected override string GiftName => "roulette_";

    public void OnButtonTicketPopup() => UIManager.Instance.OpenModalWindow<UIEventRouletteTicketPopup>()?.SetInfo(Record!, Reload);

    protected override bool CanSpin() => Record.SpinsLeft > 0;
    protected override void RequestSpin(short spin, Action<RSCallBackData> callback) => WebManager.Instance.RequestEventRoulette(spin, callback);
    protected override void RequestGift(short spins, Action<RSCallBackData> callback) => WebManager.Instance.RequestEventRouletteReward(spins, callback);

    protected override void Refresh()
    {
        base.Refresh();
        foreach (Label label in mTicketLabel)
            label.Text = $"{Record.SpinsLeft}";
        bool canSpin = CanSpin(), isDone = !canSpin && Record.TicketsTaken >= TICKETS;
        mSpinButtonOn.Active = canSpin;
        mSpinButtonEmpty.Active = !canSpin && !isDone;
        mSpinButtonOff.Active = isDone;
        bool isEarned = UserManager.Instance.ShowRouletteChangeHeartBadge(Record!);
        foreach (Node badge in mChangeHeartBadge)
            badge.Active = isEarned;
    }
}
