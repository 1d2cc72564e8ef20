/*
 * Buys goods through the game's windows and managers, then checks what reaches the bag and what
 * the store still holds as unconfirmed. The tests act on the game that VisitTest offers as visit:
 * IsCut keeps requests from the server, while LostAnswers drops that many replies to requests it
 * did hear. A purchase for money leaves a record under StoreUnconfirmed until it is delivered. The
 * failure tests break the link or restart the game in between, and wait for that record to be
 * empty before they count the goods. OpenHeartShop, OpenCoins and Ready bring a window or the
 * store to where a test can act.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Shop;

/// <summary>Buying, with a real server behind the counter.</summary>
public sealed class ShopTests : VisitTest
{
    /// <summary>
    /// These are indexes into the game's shop tables, so a test fails if its row goes missing.
    /// Prices and amounts are read from the rows through Entry, not repeated here.
    /// </summary>
    private const int THREE_HEARTS = 923002;
    private const int COINS_FOR_GEMS = 922001;
    private const int ENDLESS_FOR_CASH = 923007;
    private const int GEMS_FOR_CASH = 921006;
    private const int CAMPING_TRIP = 950611;

    /// <summary>
    /// The instance is looked up on every access, so values read after ComeBackAfter come from the
    /// manager that is current then, not from one kept since before the restart.
    /// </summary>
    private static InventoryManager Bag => InventoryManager.Instance;
    private static UserManager User => UserManager.Instance;
    private static long Gems => Bag.GetGoodsQuantity(GoodsType.Diamond);

    /// <summary>What the store still holds for the player.</summary>
    private static string Unconfirmed => LocalPrefs.GetStringFromKey("StoreUnconfirmed");

    [Fact]
    public void HeartsAreRefusedWhileNoneIsMissing()
    {
        UIWindowShopHeart shop = OpenHeartShop();
        Assert.True(shop.mTimeMax.Active);
        Node dot = shop.mHeartList.GetItemObject(0)!.Get<UIScrollItemShopBase>()!.mFreeBadge!;
        Assert.False(dot.Active);

        // With the hearts full, this call must end without a question to the player, hence the
        // missing popup below. Spending one heart is then enough to light the badge of the free
        // item, which shows that it was the full count that kept it dark.
        shop.OnBuytem(Entry(THREE_HEARTS));

        Assert.Null(StageGame.Open<UIShopBuyPopup>());
        User.SpendHeart();
        visit.App.StepFor(0.1f);
        Assert.True(dot.Active);
    }

    [Fact]
    public void OnlyHelpersWhoHaveJoinedShowALevelOnTheShelf()
    {
        UIUtils.CreateShopUI(ShopTabTalbeType.Characters);
        visit.WaitFor(() => StageGame.Open<UIWindowShop>() != null, "the shop");
        visit.App.StepFor(0.5f);
        UIListView shelf = StageGame.Open<UIWindowShop>()!.mCharactersList;

        foreach (UIScrollItemGoods card in Enumerable.Range(0, 6).Select(i => shelf.GetItemObject(i)!.Get<UIScrollItemGoods>()!))
        {
            // The text of a hidden label is ignored, so whatever an inactive node still holds
            // counts as no level. Of the six cards, the one titled Russet must show "Level 1" and
            // the others nothing.
            string level = card.mOwnLevel!.Node.Active ? card.mOwnLevel.Text : "";
            Assert.Equal(card.mTitle!.Text == "Russet" ? "Level 1" : "", level);
        }
    }

    /// <summary>Whether the town heard of the first try or not. Who then buys another pays for that, too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverTriesAgainAfterNoAnswerPaysOnce(bool isHeard)
    {
        (long gems, long coins) = (Gems, Bag.GetGoodsQuantity(GoodsType.Gold));
        // Emptying the list of requests here limits the later check for "account/login" to what is
        // asked during the three purchases.
        visit.Asked.Clear();
        (visit.LostAnswers, visit.IsCut) = (isHeard ? 2 : 0, !isHeard);
        // The first try has to end in failure in both cases. When isHeard is true the server has
        // already sold the coins and only its answers are lost; when false it knows nothing of the
        // request. The link is restored before the second try.
        Assert.False(Buy());
        visit.IsCut = false;
        // The differences taken after this try span both tries. If the server sold again to
        // someone it had already served, they would show twice the price and twice the coins.
        Assert.True(Buy());
        (long price, long bought) = (gems - Gems, Bag.GetGoodsQuantity(GoodsType.Gold) - coins);
        visit.App.StepFor(1);
        // A further purchase after a success is a new one and must be charged. That is why the
        // totals at the end are twice the price and twice the coins, although Buy ran three times.
        Assert.True(Buy());

        // He has heard everything, and needn't be signed in anew for it.
        Assert.DoesNotContain("account/login", visit.Asked);
        Assert.Equal((Entry(COINS_FOR_GEMS).mTable.price, Entry(COINS_FOR_GEMS).mTable.itemCount), (price, bought));
        Assert.Equal((gems - 2 * price, coins + 2 * bought), (Gems, Bag.GetGoodsQuantity(GoodsType.Gold)));

        bool Buy()
        {
            // Null means that no reply has come yet, which sets a failed purchase apart from one
            // still under way. The wait therefore ends on either outcome, and only a success
            // returns true.
            bool? isBought = null;
            WebManager.Instance.RequestShopBuy(COINS_FOR_GEMS, reply => isBought = reply.success);
            visit.WaitFor(() => isBought != null, "the end of the waiting");
            return isBought == true;
        }
    }

    [Fact]
    public void WhatMoneyBuysArrivesAndTheStoreForgetsIt()
    {
        UIWindowShopHeart shop = OpenHeartShop();
        Ready();
        shop.OnBuytem(Entry(ENDLESS_FOR_CASH));
        UIShopBuyPopup popup = StageGame.Open<UIShopBuyPopup>()!;
        // The popup shows the price as text in the form in which the store names it, so this also
        // checks that the price has arrived before the purchase is made.
        Assert.Equal("$1.99", popup.mPerchase!.Text);
        visit.App.StepFor(0.5f);

        visit.Click(popup, "buy");
        visit.WaitFor(() => popup.mIsClose, "the purchase");

        // The goods, the icon in the window behind the popup and the emptied record are checked
        // separately, because a purchase can reach the bag while the window is stale or the store
        // still waits.
        Assert.True(Bag.IsUseHeartPeriod());
        visit.App.StepFor(0.1f);
        Assert.True(shop.mHeartPeriodIcon.Active);
        Assert.Equal("", Unconfirmed);
    }

    [Fact]
    public void APurchaseThatIsKilledAtAnyStepArrivesOnce()
    {
        // Despite its name, this is the number of gems in the pack, not what it costs. It is what
        // each paid round must add to the bag.
        int price = Entry(GEMS_FOR_CASH).mTable.itemCount;
        long gems = Gems;
        bool isOver = false;
        // Each round ends the game one step later than the last. At -1 it ends right after the
        // request, before any payment is seen, so no gems are due; at 0 it ends as soon as the
        // payment is recorded; at 3 it runs three steps more. The loop stops after the round in
        // which the record was already empty before the restart, since there is no later moment
        // left to interrupt.
        for (int steps = -1; !isOver; steps++)
        {
            Ready();
            InAppPurchaseManager.Instance.PurchageItem(Entry(GEMS_FOR_CASH).mTable, responseCallback: null);
            if (steps >= 0)
            {
                visit.WaitFor(() => Unconfirmed != "", "the payment");
                // The expected total grows with each paid round and is never reset. A pack lost or
                // delivered twice in one round is therefore noticed at that round's check.
                gems += price;
            }
            for (int i = 0; i < steps; i++)
                visit.App.Step();
            // Without the test for steps > 0, the first round would end the loop at once: its
            // record may be empty simply because nothing has been paid yet.
            isOver = steps > 0 && Unconfirmed == "";

            ComeBackAfter(TimeSpan.Zero);
            visit.WaitFor(() => Unconfirmed == "", "the store's confirmation");
            Assert.Equal(gems, Gems);
        }
    }

    /// <param name="isCut">The server never heard of it; else only its answer was lost.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatGotNoAnswerIsThereWhenTheLobbyOpensAgain(bool isCut)
    {
        // The total is fixed before the purchase, so the same number serves twice: the bag must be
        // below it while answers are missing and exactly at it once the lobby has opened.
        long gems = Gems + Entry(GEMS_FOR_CASH).mTable.itemCount;
        Ready();
        InAppPurchaseManager.Instance.PurchageItem(Entry(GEMS_FOR_CASH).mTable, responseCallback: null);
        visit.IsCut = isCut;
        // With int.MaxValue, replies go on being lost however often the game repeats its request,
        // until the count is set back to 0.
        visit.LostAnswers = int.MaxValue;
        visit.App.StepFor(1);
        Assert.True(Gems < gems);
        (visit.IsCut, visit.LostAnswers) = (false, 0);

        // Entering the lobby is what must take up the unfinished purchase here. The game isn't
        // restarted, unlike in WhatWasPaidIsThereAfterTheNextStart.
        GameSceneManager.Instance.ChangeScene(GameSceneType.LobbyScene, force: true);
        visit.WaitFor(() => Unconfirmed == "", "the store's confirmation");
        visit.App.StepFor(0.5f);

        Assert.Equal(gems, Gems);
    }

    [Fact]
    public void WhoTriesAgainDoesNotPayTwice()
    {
        OpenHeartShop().OnBuytem(Entry(ENDLESS_FOR_CASH));
        UIShopBuyPopup popup = StageGame.Open<UIShopBuyPopup>()!;
        visit.App.StepFor(0.5f);
        visit.Click(popup, "buy");
        visit.App.StepFor(0.2f);
        visit.LostAnswers = int.MaxValue;
        visit.App.StepFor(1.5f);
        visit.LostAnswers = 0;
        // The record of the first payment is kept to compare it after the second click. If it is
        // unchanged, the second click has made no new payment.
        string paid = Unconfirmed;
        StageGame.Open<UINetworkErrorPopup>()!.Close();
        visit.App.StepFor(0.5f);

        visit.Click(popup, "buy");
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the word that it is on its way");
        // The second try must close the popup and leave the first record in place: the player is
        // told that the goods are coming instead of being charged again.
        Assert.Equal((paid, true), (Unconfirmed, popup.mIsClose));
        UIEvent.Invoke<EventEscape>();
        visit.WaitFor(() => Unconfirmed == "", "the store's confirmation");

        visit.App.StepFor(0.5f);
        Assert.True(Bag.IsUseHeartPeriod());
    }

    /// <param name="isCut">The server never heard of it; else only its answer was lost.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasPaidIsThereAfterTheNextStart(bool isCut)
    {
        Ready();
        InAppPurchaseManager.Instance.PurchageItem(Entry(ENDLESS_FOR_CASH).mTable, responseCallback: null);
        visit.IsCut = isCut;
        visit.LostAnswers = int.MaxValue;
        visit.App.StepFor(1);
        // Before the restart, the payment must be recorded and the goods must be missing.
        // Otherwise the checks after it would prove nothing about recovery.
        Assert.NotEqual("", Unconfirmed);
        Assert.False(Bag.IsUseHeartPeriod());

        ComeBackAfter(TimeSpan.Zero);
        visit.WaitFor(() => Unconfirmed == "", "the store's confirmation");

        Assert.True(Bag.IsUseHeartPeriod());
    }

    [Fact]
    public void AnAdvertPaysOnceItWasWatched()
    {
        UIScrollItemShopBase gift = OpenCoins().mGoldList.GetItemObject(0)!.Get<UIScrollItemShopBase>()!;
        long coins = Bag.GetGoodsQuantity(GoodsType.Gold);
        Assert.False(gift.mPriceButton!.Active);

        gift.OnPerchase();
        visit.App.StepFor(1);
        // While the advert is open, no coins have been given and the item can still be had.
        // Closing the popup brings the gift, and only then must the waiting time show.
        Assert.Equal((coins, true), (Bag.GetGoodsQuantity(GoodsType.Gold), gift.mPerchaseGroup!.Active));
        StageGame.Open<UIAdLoadingPopup>()!.OnClose();
        visit.WaitFor(() => Bag.GetGoodsQuantity(GoodsType.Gold) > coins, "the gift");

        visit.App.StepFor(0.5f);
        Assert.True(gift.mCooltimeGroup!.Active);
    }

    [Fact]
    public void CoinsAreBoughtForGems()
    {
        UIWindowShop shop = OpenCoins();
        ShopTable sold = Entry(COINS_FOR_GEMS).mTable;
        (long coins, long gems) = (Bag.GetGoodsQuantity(GoodsType.Gold), Bag.GetGoodsQuantity(GoodsType.Diamond));

        shop.OnBuytem(Entry(COINS_FOR_GEMS));
        visit.App.StepFor(0.5f);
        UIShopBuyPopup popup = StageGame.Open<UIShopBuyPopup>()!;
        visit.Click(popup, "buy");
        visit.WaitFor(() => popup.mIsClose, "the purchase");

        // The bonus comes on top of itemCount, while the price is taken once from the gems.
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
        // Asking for the heart tab leaves the gems selected, so that call must not change what the
        // shop remembers. The package tab does get selected and is what the next opening must
        // show.
        Assert.True(shop.mDiamondToggles.On);
        shop.TabChange(ShopTabTalbeType.Package);
        shop.Close();
        visit.App.StepFor(1);
        UIManager.Instance.OpenModalWindow<UIWindowShop>(new UIWindowShopData());

        // The toggles are read from the window held since the first opening, not from what the
        // second call returned, so this relies on the window being used again.
        Assert.Equal((true, false), (shop.mPackageToggles.On, shop.mDiamondToggles.On));
    }

    /// <summary>The crew has a door to the same machine, so neither may be locked when the other isn't.</summary>
    [Fact]
    public void HelpersCanBeMetInTheShopAsSoonAsTheLobbyHasTheCrew()
    {
        UIWindowShop shop = OpenCoins();
        // The click must land on the lock and bring a short notice instead of the machine. Once
        // the best stage is 10006, the lock must be gone when the shop opens again.
        Assert.True(Touch.Click(shop.mLock!));
        Assert.NotNull(StageGame.Open<UIWindowToast>());
        Assert.Null(StageGame.Open<UIWindowGacha>());

        shop.Close();
        visit.App.StepFor(1);
        User.SetBestStageIndex(StageModeType.Normal, 10006);
        Assert.False(OpenCoins().mLock!.Active);
    }

    /// <param name="isTold">Whether the player's country wants the chances told.</param>
    [Theory]
    [InlineData("kr", true)]
    [InlineData("us", false)]
    public void WhatIsLeftToLuckIsToldWhereItHasTo(string country, bool isTold)
    {
        // The country is set before the popup opens, so that it is known when the popup decides
        // whether to show the button.
        visit.App.Device.Country = country;
        UIPackageItemExplainPopup inside = UIManager.Instance.OpenModalWindow<UIPackageItemExplainPopup>()!;
        inside.SetPackageIndex(CAMPING_TRIP);
        visit.App.StepFor(0.5f);
        Assert.Equal(isTold, inside.mSpriteButton!.Node.Active);
        if (!isTold)
            return;
        // Only the country that wants the chances told gets here. It must find them both behind
        // the package's button and on the pieces tab of the crew window.
        visit.Click(inside, "chances");
        WaitFor<UIGachaProbabilityPopup>().OnClose();
        UIUtils.CreateInvenUI();
        UIWindowInven crew = WaitFor<UIWindowInven>();
        crew.OnPieceInvenTabClick();
        Assert.True(crew.Node.FindChildRecursively("chances")!.ActiveInTree);
    }

    private static ShopWrppingTable Entry(int index) => GameTableManager.Instance.GetShopWrappingTable(index)!;

    private UIWindowShop OpenCoins()
    {
        UIUtils.CreateShopUI(ShopTabTalbeType.Gold);
        visit.WaitFor(() => StageGame.Open<UIWindowShop>() != null, "the shop");
        visit.App.StepFor(0.5f);
        return StageGame.Open<UIWindowShop>()!;
    }

    private UIWindowShopHeart OpenHeartShop()
    {
        UIUtils.CreateShopHeartUI();
        visit.WaitFor(() => StageGame.Open<UIWindowShopHeart>() != null, "the heart shop");
        visit.App.StepFor(0.5f);
        return StageGame.Open<UIWindowShopHeart>()!;
    }

    /// <summary>
    /// Opens the store and waits for its callback. Tests that call PurchageItem directly do this
    /// first, and again after a restart.
    /// </summary>
    private void Ready()
    {
        bool? isReady = null;
        InAppPurchaseManager.Instance.OpenStore(() => isReady = true);
        visit.WaitFor(() => isReady == true, "the store");
    }
}
