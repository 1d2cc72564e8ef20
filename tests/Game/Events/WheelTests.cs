using Game.Events.Roulette;

namespace Tests.Game.Events;

public sealed class WheelTests : IDisposable
{
    private readonly Walk walk = new();

    private static long Coins => InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold);

    public void Dispose() => walk.Dispose();

    [Fact]
    public void StopsAtThePrizeAndTakesItsPrice()
    {
        walk.BeginWith(LimitedEvent.ROULETTE2).Come(won: 24).Press<UIWindowLobby>("events/roulette2");
        for (int i = 0; i < 3; i++)
        {
            walk.Press<UIEventPaidRoulettePopup>("spin").Glimpse<UIEventRewardPopup>();
            UIEventPaidRoulettePopup wheel = Visit.Open<UIEventPaidRoulettePopup>()!;
            UIScrollItemReward_EventRouletteBoard top = wheel.mBoardItem.MaxBy(place => place.Node.WorldPosition.Y)!;
            Assert.Equal($"x{top.mItemCount.Text}", Visit.Open<UIEventRewardPopup>()!.mCount.Text);
            Assert.Equal(0, top.Node.Rotation + top.Node.Parent!.Rotation, 0.01f);
            walk.Press<UIEventRewardPopup>("thanks");
        }
        long shown = Coins;
        walk.Come();
        Assert.Equal(Coins, shown);
    }
}
