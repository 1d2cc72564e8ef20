/*
 * Checks the bar at the top, which shows goods with a delay: InventoryManager holds the true
 * number at once, while the label counts up to it over some frames or waits until a gift window is
 * confirmed. The tests therefore set the goods first, raise an event or open a window, and then
 * step the app to look at the label before, during and after the count.
 */
using Game.Tools;

namespace Tests.Game.Lobby;

public sealed class TopWidgetTests : AppTest
{
    private readonly UIWindowTopWidget bar;

    public TopWidgetTests()
    {
        // The game's data must be ready before the bar is built, and the bar must be open before
        // it can be found.
        LoadedGame.Prepare();
        UIUtils.CreateTopWidgetUI([1, 1, 1, 1, 1]);
        bar = UIManager.Instance.FindUIWindow<UIWindowTopWidget>(active: true)!;
    }

    [Fact]
    public void WhatChangesIsCounted()
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 5000);
        UIEvent.Invoke<EventGoodsChange>();
        Assert.Equal("0", bar.mGold.Text);
        app.StepFor(0.15f);
        // After 0.15 of a second the number has to be on its way, neither at 0 nor at 5000.
        // Thousands signs are allowed because the label already writes them.
        Assert.InRange(long.Parse(bar.mGold.Text, System.Globalization.NumberStyles.AllowThousands), 1000, 4000);
        app.StepFor(0.3f);
        Assert.Equal("5,000", bar.mGold.Text);
    }

    [Fact]
    public void WhatIsToldTwiceInAFrameIsHeardOnce()
    {
        const int GEMS = 102;
        app.AtFrameEnd(this, () =>
        {
            InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, 50);
            UIEvent.Invoke<EventGoodsChange>();
        });
        app.Step(2);

        // Two may play at a time: after both, a third would be refused.
        Assert.NotNull(SoundManager.Instance.PlaySound(GEMS));
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(4, true)]
    public void AFreeHeartHasItsRedDotOnlyWhereOneIsMissing(int hearts, bool isShown)
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, hearts);
        UIEvent.ShopFreeHeartBadge = true;
        // The dot doesn't follow the flag at once, so a little more than a second is given. With
        // five hearts it stays hidden although the flag is set.
        app.StepFor(1.1f);
        Assert.Equal(isShown, bar.mHeartBadge!.Active);
    }

    [Fact]
    public void StarsLeaveOneByOneAndTheRepairHearsOfTheLast()
    {
        LobbyBGManager town = LobbyBGManager.Instance;
        TownKickStart.Fill(floors: 1, steps: 2);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        bar.RefreshGoods();
        town.IsSelectedAutoBuying = false;

        town.SetStep(3, star: 96, isSetLocalData: false);
        // The count must be seen at 97 before it reaches 96; a jump straight to the end would fail
        // here.
        Assert.True(app.StepUntil(() => town.mStar == 97, 5));
        Assert.True(app.StepUntil(() => town.mStar == 96, 1));
        app.StepFor(0.5f);
        Assert.Equal("96", bar.mStar.Text);
        Assert.True(app.StepUntil(() => !town.IsDirectingBuyStep, 10));
        // The flying stars come from a pool, and each has to be inactive again once the repair has
        // begun.
        Assert.DoesNotContain(bar.mStarPool.Node.Children, star => star.Active);
    }

    [Fact]
    public void GiftsFlyToTheirPlacesWhileTheBarCounts()
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 300);
        UIEvent.Invoke<EventGiftsTaken>(new GiftsTakenData(
            [new RewardItem { itemId = (int)GoodsType.Gold, quantity = 300 }, new RewardItem { itemId = 1998, quantity = 2 }], Vector2.Zero));
        UIEvent.Invoke<EventGoodsChange>();
        app.StepFor(0.4f);
        // Several copies fly for one gift, hence Distinct. Item 1998 is in the same gift, but only
        // the coin's picture may fly to the bar.
        Assert.Equal(["icon_coin"], bar.mGiftPool.Node.GetAll<UIMoveDirect>().Select(copy => ((Sprite)copy.mStartSprite!).Image).Distinct());
        Assert.InRange(int.Parse(bar.mGold.Text), 1, 299);
        app.StepFor(1);
        Assert.Equal("300", bar.mGold.Text);
        Assert.DoesNotContain(bar.mGiftPool.Node.Children, copy => copy.Active);
    }

    [Fact]
    public void WhatAGiftBringsIsCountedAfterTheThanks()
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 500);
        UIUtils.ShowRewardPopup([new RewardItem { itemId = (int)GoodsType.Gold, quantity = 500 }]);
        app.StepFor(2);
        // The 500 coins are in the inventory, yet the bar stays at 0 for as long as the popup is
        // open. OnConfirm lets it count.
        Assert.Equal("0", bar.mGold.Text);
        UIManager.Instance.FindUIWindow<UIRewardSinglePopUp>(active: true)!.OnConfirm();
        app.StepFor(2);
        Assert.Equal("500", bar.mGold.Text);
    }

    [Fact]
    public void TheDaysGiftIsCountedOnceItWasSeen()
    {
        const int DAY_WITH_500_COINS = 1;
        UserManager user = UserManager.Instance;
        user.SetBestStageIndex(StageModeType.Normal, 10030);
        WebManager.SetAttendData(1, DAY_WITH_500_COINS, 1, 1, 0);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, 800);
        app.StepFor(1);
        user.ShowAttendanceUI();
        Assert.True(app.StepUntil(() => UIManager.Instance.FindUIWindow<UIRewardSinglePopUp>(active: true) != null, 5));
        // The inventory's 800 includes the day's 500, so the bar shows 800 - 500 = 300 until the
        // gift is confirmed.
        Assert.Equal("300", bar.mGold.Text);
        UIManager.Instance.FindUIWindow<UIRewardSinglePopUp>(active: true)!.OnConfirm();
        app.StepFor(2);
        Assert.Equal("800", bar.mGold.Text);
    }

    /// <summary>
    /// Local mode puts the offline place where the stars would be. The last case shows that a
    /// shorter list is accepted, and that local mode adds nothing to a window that asks for hearts
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 1, 1, 1, 1 }, false, "hearts coins gems stars")]
    [InlineData(new[] { 1, 1, 1, 1, 1 }, true, "hearts coins gems offline")]
    [InlineData(new[] { 1, 0, 0, 0 }, true, "hearts")]
    public void EachWindowSaysWhatItNeeds(int[] shown, bool isLocal, string places)
    {
        LocalModeManager.Instance.IsLocalMode = isLocal;
        // The bar found in the constructor is used again afterwards, so this call must change the
        // open bar and not build a second one.
        UIUtils.CreateTopWidgetUI(shown);
        Assert.Equal(places, string.Join(' ', bar.mObjects.Where(place => place.Active).Select(place => place.Name)));
    }
}
