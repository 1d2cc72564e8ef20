/*
 * Travels to days of the event calendar and checks what the draw machine then shows and charges.
 * ComeBackAfter moves the visit to the day, and the expected values are read from the event's own
 * row: param1 is the favoured character, param2 the lower price.
 */
using Tests.Game.Account;

namespace Tests.Game.Characters;

/// <summary>Days on which the machine is cheaper, or kinder to somebody.</summary>
public sealed class CheapDrawTests : VisitTest
{
    /// <summary>From the day on which these tests begin, in the calendar of four weeks.</summary>
    private const int UNTIL_LUCK = 3;
    /// <summary>
    /// Counted from the first day as well, not from UNTIL_LUCK, since each test starts its own
    /// visit.
    /// </summary>
    private const int UNTIL_SALE = 17;

    [Fact]
    public void SomebodyComesMoreOftenForADay()
    {
        ComeBackAfter(TimeSpan.FromDays(UNTIL_LUCK));
        int lucky = UserManager.Instance.GetEventMasterData(LimitedEvent.PROBUP)!.param1;
        UIUtils.CreateGachaUI();
        UIWindowGacha machine = WaitFor<UIWindowGacha>();
        Assert.Equal((true, lucky), (machine.mProbUpCharacterGroup.Active, machine.mProbUpCharacterItem.mIndex));
    }

    [Fact]
    public void GemsAreSavedWhileTheSaleIsOn()
    {
        ComeBackAfter(TimeSpan.FromDays(UNTIL_SALE));
        EventMasterData sale = UserManager.Instance.GetEventMasterData(LimitedEvent.GACHA)!;
        // The day's free draw is used up first, so that the machine offers the paid one.
        WebManager.Instance.RequestShopFreeGacha(_ => { });
        InAppPurchaseManager.Instance.Initialize(initCallBack: null);
        InAppPurchaseManager.Instance.PurchageItem(GameTableManager.GetNullableData<ShopTable>(921006)!.Value, responseCallback: null);
        visit.App.StepFor(3);
        // Counted after the purchase has arrived, so that the later difference is the draw alone.
        long gems = InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond);
        UIUtils.CreateGachaUI();
        UIWindowGacha machine = WaitFor<UIWindowGacha>();
        Assert.Equal($"{sale.param2}", machine.mDiamondDiscountPriceText.Text);
        machine.OnDiamondGacha();
        WaitFor<UIWindowGachaResult>();
        Assert.Equal(gems - sale.param2, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond));
    }
}
