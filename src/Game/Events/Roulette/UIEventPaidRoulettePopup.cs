/*
 * Fits the common wheel to spins paid with goods. The base class runs the spin, the track and the
 * gifts, and asks here for the tables, the record and the requests. The price comes from
 * ContentsConf; on a successful spin Pay takes it off the local quantity.
 */
namespace Game.Events.Roulette;

/// <summary>The golden wheel, which turns for coins.</summary>
[Window(30101)]
public sealed class UIEventPaidRoulettePopup : UIEventWheelPopup
{
    public Sprite mCostIcon = null!;
    public Label mCostQuantity = null!;

    /// <summary>What a spin costs, and how much of it.</summary>
    private static (int Type, int Quantity) Cost =>
        GameTableManager.Instance.ContentsConf?.eRoulette2Require is [var type, var quantity, ..] ? (type, quantity) : default;

    protected override int ListsNeeded => 2;
    protected override int Lots => GameTables.PAID_ROULETTE_LOTS;
    protected override IEnumerable<EventRouletteBase> Gifts => GameTableManager.Instance.Rows<EventPaidRouletteTable>();
    protected override long Spins => Record.PaidSpins;
    protected override List<long> GiftsTaken => Record.PaidSpinGifts;
    protected override string GiftName => "roulette2_";

    protected override bool CanSpin() => UIUtils.GoodsCheck(Cost.Type, Cost.Quantity, isCheckOnly: false);

    protected override void RequestSpin(short spin, Action<RSCallBackData> callback) => WebManager.Instance.RequestEventRoulettePaid(spin, reply =>
    {
        // Paid before the callback runs, so the show that follows starts from the new quantity. A
        // failed reply costs nothing but is still passed on to be checked.
        if (reply.body is RSEventRoulettePaidPacketBody { received: var received } && reply.success)
            Pay(received);
        callback(reply);
    });

    protected override void RequestGift(short spins, Action<RSCallBackData> callback) => WebManager.Instance.RequestEventRoulettePaidReward(spins, callback);

    protected override void Refresh()
    {
        base.Refresh();
        mCostIcon.SetSprite(GameTableManager.GetNullableData<ItemTable>(Cost.Type)?.icon);
        mCostQuantity.Text = UIUtils.GetCountComma(Cost.Quantity);
    }

    /// <summary>The server tells only what came. If that is more of what was paid with, its total is right already.</summary>
    private static void Pay(RewardItem[] received)
    {
        (int type, int quantity) = Cost;
        // At a price of 100, a player with 500 is set to 400 if only other items came, or if the
        // same goods came by mail. The same goods received directly leave the quantity alone.
        if (received.All(item => item.itemId != type || item.byMail != 0))
            InventoryManager.Instance.SetGoodsQuantity((GoodsType)type, InventoryManager.Instance.GetGoodsQuantity((GoodsType)type) - quantity);
    }
}
