/*
 * Checks when the piggy can be bought and what a purchase does to its record. The record holds the
 * wins and, after them, how many piggies are still for sale.
 */
using Game.Events.GoldenPiggy;

namespace Tests.Game.Events;

public sealed class GoldenPiggyTests : EventWindowTest
{
    [Theory]
    [InlineData("12,1", "240", false, "The piggy isn’t full yet. Wins: 12 of 30")]
    [InlineData("99,0", "600", true, "You’ve opened this piggy already. Another one comes soon.")]
    public void OnlyAFullOneIsSold(string data, string saved, bool isFull, string toast)
    {
        UIEventGoldenPiggy popup = ShowPiggy(data);
        Assert.Equal((saved, isFull), (popup.mEarnedDiamonds.Text, popup.mAlarm.Active));
        popup.OnBuyClick();
        app.StepFor(0.2f);
        Assert.Equal(toast, Toast);
        Assert.Null(Open<UIShopBuyPopup>());
    }

    [Theory]
    [InlineData(false, 1)] // and can be bought yet
    [InlineData(true, 0)]
    public void ARefusedPurchaseLeavesIt(bool isGranted, long left)
    {
        UIEventGoldenPiggy popup = ShowPiggy("30,1");
        // The callback is called directly, without a shop. A refusal must keep both the offer and
        // the window.
        popup.BuyPaidCallback(new RSCallBackData(isGranted ? 0 : 9001, isGranted, new RSShopBuyPacketBody()));
        app.StepFor(2);
        Assert.Equal((left, !isGranted), (Own.data[0][1], popup.Node.Active));
    }

    private UIEventGoldenPiggy ShowPiggy(string data)
    {
        UIEventGoldenPiggy popup = Show<UIEventGoldenPiggy>(LimitedEvent.GOLDENPIGGY, data, param1: 20, param2: 30);
        // Show makes a new Plan, so the item for sale can only be set after it.
        Plan.rewardItem = [950801];
        return popup;
    }
}
