/*
 * Follows purchases, daily limits, draws and adverts through the town's requests, and checks
 * prices, refusals and what is left afterwards. Most tests sign in one fresh visitor, whose
 * opening 100 gems and 2000 gold are the base of the expected numbers. Limits are tested by moving
 * the shared clock to the very time that the town named. The last test opens a second world that
 * sells nothing for money and compares its offers with those of the usual one.
 */
using Bench;
using Server;
using Server.Contents;

namespace Tests.Server.Shop;

public class ShopTests : TownTest
{
    private const int COINS = 922001;
    private const int GEMS = 921007;
    private const int BUILDER_PACK = 950607;
    private const int DAILY_GIFT = 950613;
    private const int SOMEBODYS_OFFER = 950650;

    [Fact]
    public void GoodsChangeHands()
    {
        Visitor fern = new Visitor(world).SignIn();
        var coins = fern.Ask<RSShopBuyPacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = COINS });
        // The coins cost 40 of the 100 gems and add 1000 to the 2000 gold.
        Assert.Equal((60, 3000), (coins.diamond, coins.gold));
        // Coins have no limit, so the reply names no product in it.
        Assert.Equal(0, coins.limit.productId);
        fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = COINS });
        // The second purchase left 20 gems, too few for a price of 40.
        Assert.Equal(ResponseError.DIAMOND_NOTENOUGH, fern.CodeOf("api/shop/buy", new RQBShopBuyPacketBody { productId = COINS }));
        Assert.Equal(ResponseError.NO_PRODUCT, fern.CodeOf("api/shop/buy", new RQBShopBuyPacketBody { productId = 950650 }));
        Assert.Equal(ResponseError.SIGNATURE_FAIL, fern.CodeOf("api/shop/buy", new RQBShopBuyPacketBody { productId = COINS }, isSigned: false));
    }

    [Fact]
    public void LimitsBeginAnewWithTheDay()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQBShopBuyPacketBody gift = new() { productId = DAILY_GIFT };
        ShopLimit before = fern.Known.shopLimits.Single(it => it.productId == DAILY_GIFT);
        var first = fern.Ask<RSShopBuyPacketBody>("api/shop/buy", gift);
        // The purchase raises the count but must not push back the time at which the limit ends.
        Assert.Equal((1, before.time), (first.limit.count, first.limit.time));
        Assert.Equal([10, 6, 1998], first.received.Select(it => it.itemId));
        Assert.Equal(ResponseError.PURCHASED_LIMIT, fern.CodeOf("api/shop/buy", gift));
        // The limit is over at the named second itself, not one second later.
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(before.time);
        fern.Ask<PacketBody>("api/shop/buy", gift);
    }

    [Fact]
    public void MoneyIsPaidOnce()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQBShopBuyPacketBody gems = new() { productId = GEMS, orderId = "order 1" };
        Assert.Equal(100 + 275, fern.Ask<RSShopBuyPacketBody>("api/shop/buy", gems).diamond);
        // The order number marks the payment as used, so the same order can't bring gems twice.
        // Without an order number there is no valid receipt.
        Assert.Equal(ResponseError.RECEIPT_USED, fern.CodeOf("api/shop/buy", gems));
        Assert.Equal(ResponseError.RECEIPT_NOT_VALID, fern.CodeOf("api/shop/buy", new RQBShopBuyPacketBody { productId = GEMS }));

        // Packs come by mail.
        var pack = fern.Ask<RSShopBuyPacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = BUILDER_PACK, orderId = "order 2" });
        // The reply names only the pack and says that it comes by mail; its four parts are
        // received when the letter is opened.
        Assert.Equal((1, BUILDER_PACK), (pack.received[0].byMail, pack.received[0].itemId));
        Letter letter = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails.Single(it => it.itemId == BUILDER_PACK);
        Assert.Equal(4, fern.Ask<RSMailOpenPacketBody>("api/mail/open", new RQMailOpenPacketBody { mailId = letter.id }).received.Length);
    }

    [Fact]
    public void BoughtGemsAreSpentLast()
    {
        const int GEMS_FOR_COINS = 40;
        Visitor fern = new Visitor(world).SignIn();
        // The first number counts all gems and the second the bought ones among them, so the
        // difference is what was given for free.
        Assert.Equal((100, 0), Gems());
        fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = GEMS, orderId = "order 1" });
        Assert.Equal((375, 275), Gems());

        // Those of a pack come by letter.
        fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = BUILDER_PACK, orderId = "order 2" });
        Letter pack = fern.Ask<RSMailListPacketBody>("api/mail/all", new RQMailListPacketBody()).mails.First(it => it.itemId == BUILDER_PACK);
        fern.Ask<PacketBody>("api/mail/open", new RQMailOpenPacketBody { mailId = pack.id });
        (int gems, int bought) = Gems();
        // The pack raises both numbers alike, which keeps the 100 free gems. The next line makes
        // sure that it held gems at all.
        Assert.Equal(100, gems - bought);
        Assert.NotEqual(275, bought);

        // Spends 40, 80 and 120. The 100 free gems cover the first two, so the bought ones stay
        // whole; the third takes the last 20 free gems and 20 bought ones, and the smaller number
        // becomes the total.
        for (int spent = GEMS_FOR_COINS; spent <= 3 * GEMS_FOR_COINS; spent += GEMS_FOR_COINS)
        {
            fern.Ask<PacketBody>("api/shop/buy", new RQBShopBuyPacketBody { productId = COINS });
            Assert.Equal((gems - spent, Math.Min(bought, gems - spent)), Gems());
        }

        (int, int) Gems() => fern.Ask<RSUserAssetPacketBody>("api/user/asset") is var own ? ((int)own.diamond, (int)own.paidDiamond) : default;
    }

    [Fact]
    public void WhatWasPaidInTimeIsHandedOverLater()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQBShopBuyPacketBody offer = new() { productId = SOMEBODYS_OFFER, orderId = "order 3" };
        // The check, made without an order, refuses an offer that this visitor doesn't have. The
        // purchase with an order number is honoured all the same, but once only.
        Assert.Equal(ResponseError.NO_PRODUCT, fern.CodeOf("api/shop/check", new RSShopBuyCheckBody { productId = SOMEBODYS_OFFER }));
        Assert.Equal(SOMEBODYS_OFFER, fern.Ask<RSShopBuyPacketBody>("api/shop/buy", offer).received[0].itemId);
        Assert.Equal(ResponseError.RECEIPT_USED, fern.CodeOf("api/shop/buy", offer));
    }

    [Fact]
    public void ADrawADayIsFree()
    {
        Visitor fern = new Visitor(world).SignIn();
        var free = fern.Ask<RSShopFreeGachaPacketBody>("api/shop/freegacha");
        Assert.InRange(free.itemId, 100, 210);
        Assert.Equal(ResponseError.PURCHASED_LIMIT, fern.CodeOf("api/shop/freegacha", new RQShopFreeGachaPacketBody()));
        // A newcomer has one ticket: this draw uses it up, the next finds none, and a draw without
        // a ticket asks for more gold than he has.
        Assert.Equal(0, fern.Ask<RSShopGachaPacketBody>("api/shop/gacha", new RQBShopGachaPacketBody { useTicket = 1 }).ticketCnt);
        Assert.Equal(ResponseError.LACK_OF_ITEM_QUANTITY, fern.CodeOf("api/shop/gacha", new RQBShopGachaPacketBody { useTicket = 1 }));
        Assert.Equal(ResponseError.GOLD_NOTENOUGH, fern.CodeOf("api/shop/gacha", new RQBShopGachaPacketBody()));
        // The reply to the free draw tells when the next one is due.
        clock.Now = DateTimeOffset.FromUnixTimeSeconds(free.freeGacha);
        fern.SignIn().Ask<PacketBody>("api/shop/freegacha");
    }

    [Fact]
    public void AdvertsAreNumbered()
    {
        Visitor fern = new Visitor(world).SignIn();
        RQBAdGoldDonePacketBody first = new() { no = 1, gold = 9999 };
        long gold = fern.Ask<RSAdGoldDonePacketBody>("api/adgold/done", first).gold;
        // The town pays its own 100 on top of 2000 and ignores the 9999 that the request claims.
        Assert.Equal(2100, gold);
        // Advert 1 was paid already, so asking again returns the same gold. Number 5 is refused
        // because it skips those between.
        Assert.Equal(gold, fern.Ask<RSAdGoldDonePacketBody>("api/adgold/done", first).gold);
        Assert.Equal(ResponseError.PURCHASED_LIMIT, fern.CodeOf("api/adgold/done", new RQBAdGoldDonePacketBody { no = 5 }));
        Assert.Equal(1, fern.SignIn().Known.adreward.stageGoldCnt);
    }

    [Fact]
    public void ATownThatTakesNoMoneyOffersNothingForIt()
    {
        using World poor = new(clock.Town with { SellsForMoney = false });
        const int FAR_ON_THE_ROAD = 60;
        // Wins of 60 stages in a row, handed over at sign-in, bring the visitor far enough for
        // offers to appear.
        StageLocalData[] wins = [.. Enumerable.Range(GameTables.FIRST_STAGE, FAR_ON_THE_ROAD).Select(stage => new StageLocalData
        {
            type = StageLocalData.END, stageId = (short)stage, endData = new StageEndData { result = 1, starScore = 999_999 },
        })];
        Visitor fern = new Visitor(poor).SignIn(wins);
        // Looks at 28 days one by one, since offers may change with the day.
        for (int day = 0; day < 28; day++)
        {
            var lobby = fern.SignIn().Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody());
            Assert.Empty(lobby.spoffers);
            clock.Pass(24 * 3600);
        }
        // The same wins do bring offers in the usual town, which shows that the empty lists above
        // are no accident of the setup.
        Assert.NotEmpty(new Visitor(world).SignIn(wins).Ask<RSUserLobbyPacketBody>("api/user/lobby", new RQUserLobbyPacketBody()).spoffers);

        // The game's own tables take in the settings that the town sent, so the shop is judged as
        // the game would build it. Nothing for money may remain, yet no tab may be empty.
        WorldTables shop = new(ContentFolder.Find(), _ => { });
        Array.ForEach(fern.Known.shopConfigs, shop.SetShopConfigData);
        Assert.Empty(shop.mInAppPurchaseList);
        ShopTabTalbeType[] tabs = [ShopTabTalbeType.Diamond, ShopTabTalbeType.Gold, ShopTabTalbeType.Heart, ShopTabTalbeType.Characters, ShopTabTalbeType.Package];
        Assert.All(tabs, tab => Assert.NotEmpty(shop.GetTabShopTableList(tab)!));
    }
}
