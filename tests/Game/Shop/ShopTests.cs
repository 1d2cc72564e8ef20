using Game.Tests.Account;
using Game.Tests.Stage;
using Server;

namespace Game.Tests.Shop;

/// <summary>Buying, with a real server behind the counter.</summary>
public sealed class ShopTests : IDisposable
{
    private const int THREE_HEARTS = 923002;
    private const int COINS_FOR_GEMS = 922001;
    private const int ENDLESS_FOR_CASH = 923007;

    private readonly World world = new(new WorldOptions { Content = Engine.Contents.ContentFolder.Find(), Log = _ => { } });
    private readonly string folder = Directory.CreateTempSubdirectory("shop-").FullName;
    private readonly Visit visit;

    public ShopTests()
    {
        visit = new Visit(world, folder);
        visit.GoToLobby();
    }

    private static InventoryManager Bag => InventoryManager.Instance;
    private static UserManager User => UserManager.Instance;

    public void Dispose()
    {
        visit.Dispose();
        world.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void HeartsAreRefusedWhileNoneIsMissing()
    {
        UIWindowShopHeart shop = OpenHeartShop();
        Assert.True(shop.mTimeMax.Active);

        shop.OnBuytem(Entry(THREE_HEARTS));

        Assert.Null(StageGame.Open<UIShopBuyPopup>());
    }

    [Fact]
    public void WhatMoneyBuysArrivesAndTheStoreForgetsIt()
    {
        UIWindowShopHeart shop = OpenHeartShop();
        Ready();
        shop.OnBuytem(Entry(ENDLESS_FOR_CASH));
        UIShopBuyPopup popup = StageGame.Open<UIShopBuyPopup>()!;
        Assert.Equal("$1.99", popup.mPerchase!.Text);
        visit.App.StepFor(0.5f);

        visit.Click(popup, "buy");
        visit.WaitFor(() => popup.mIsClose, "the purchase");

        Assert.True(Bag.IsUseHeartPeriod());
        visit.App.StepFor(0.1f);
        Assert.True(shop.mHeartPeriodIcon.Active);
        Assert.Equal("", LocalPrefs.GetStringFromKey("StoreUnconfirmed"));
    }

    [Fact]
    public void APurchaseOutlivesALostAnswer()
    {
        Ready();
        visit.LostAnswers = int.MaxValue;
        InAppPurchaseManager.Instance.PurchageItem(Entry(ENDLESS_FOR_CASH).mTable, responseCallback: null);
        visit.App.StepFor(5);
        Assert.False(Bag.IsUseHeartPeriod());
        visit.LostAnswers = 0;

        Ready();
        visit.WaitFor(() => LocalPrefs.GetStringFromKey("StoreUnconfirmed") == "", "the second report");
    }

    [Fact]
    public void CoinsAreBoughtForGems()
    {
        UIUtils.CreateShopUI(ShopTabTalbeType.Gold);
        visit.WaitFor(() => StageGame.Open<UIWindowShop>() != null, "the shop");
        visit.App.StepFor(0.5f);
        UIWindowShop shop = StageGame.Open<UIWindowShop>()!;
        ShopTable sold = Entry(COINS_FOR_GEMS).mTable;
        (long coins, long gems) = (Bag.GetGoodsQuantity(GoodsType.Gold), Bag.GetGoodsQuantity(GoodsType.Diamond));

        shop.OnBuytem(Entry(COINS_FOR_GEMS));
        visit.App.StepFor(0.5f);
        UIShopBuyPopup popup = StageGame.Open<UIShopBuyPopup>()!;
        visit.Click(popup, "buy");
        visit.WaitFor(() => popup.mIsClose, "the purchase");

        Assert.Equal(
            (coins + sold.itemCount + sold.bonus, gems - sold.price),
            (Bag.GetGoodsQuantity(GoodsType.Gold), Bag.GetGoodsQuantity(GoodsType.Diamond)));
    }

    [Fact]
    public void TheShopOpensWithGemsAndThenWhereItWasLeft()
    {
        UIWindowShop shop = UIManager.Instance.OpenModalWindow<UIWindowShop>(new UIWindowShopData())!;
        Assert.True(shop.mDiamondToggles.On);

        shop.TabChange(ShopTabTalbeType.Heart);
        Assert.True(shop.mDiamondToggles.On);
        shop.TabChange(ShopTabTalbeType.Package);
        shop.Close();
        visit.App.StepFor(1);
        UIManager.Instance.OpenModalWindow<UIWindowShop>(new UIWindowShopData());

        Assert.Equal((true, false), (shop.mPackageToggles.On, shop.mDiamondToggles.On));
    }

    private static ShopWrppingTable Entry(int index) => GameTableManager.Instance.GetShopWrappingTable(index)!;

    private UIWindowShopHeart OpenHeartShop()
    {
        UIUtils.CreateShopHeartUI();
        visit.WaitFor(() => StageGame.Open<UIWindowShopHeart>() != null, "the heart shop");
        visit.App.StepFor(0.5f);
        return StageGame.Open<UIWindowShopHeart>()!;
    }

    private void Ready()
    {
        bool? isReady = null;
        InAppPurchaseManager.Instance.Initialize(success => isReady = success);
        visit.WaitFor(() => isReady == true, "the store");
    }
}
