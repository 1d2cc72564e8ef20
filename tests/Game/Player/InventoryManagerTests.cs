namespace Tests.Game.Player;

public sealed class InventoryManagerTests : AppTest
{
    private const int GOLD = (int)GoodsType.Gold;
    private const int HEART = (int)GoodsType.Heart;
    private const int HELPER = 120;
    private const int PIECES = 1120;
    private const int TICKET = 950300;

    private static InventoryManager Bag => InventoryManager.Instance;

    public InventoryManagerTests()
    {
        app.Assets.Mount(new AssetTexts
        {
            ["tables/item.csv"] = $"index,invenType,limitTime\n{GOLD},Goods,0\n8,Goods,0\n{HEART},Goods,0\n"
                + $"{HELPER},Character,0\n{PIECES},CharacterPieces,0\n{TICKET},Special,1",
        });
        GameTableManager.Instance.AddTable<ItemTable>("item.csv");
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { heartMax = 5, heartRegen = 1800, charSynthRequire = 10 };
        UserManager.Instance.SetServerTime(1_000_000);
    }

    [Fact]
    public void TheSameGrantTwiceGivesNothingTwice()
    {
        Bag.SetGoodsQuantity(GoodsType.Gold, 100);
        RewardItem gift = new() { itemId = GOLD, quantity = 5, total = 105 };
        Bag.Receive([gift, gift]);
        Assert.Equal(105, Bag.GetGoodsQuantity(GoodsType.Gold));
    }

    [Fact]
    public void WhoeverShowsGoodsHearsOfAChangeOnce()
    {
        int told = 0;
        UIEvent.AddEvent<EventGoodsChange>(_ => told++);
        Bag.SetGoodsQuantity(GoodsType.Gold, 100);
        Bag.SetGoodsQuantity(GoodsType.Diamond, 20);
        app.Step(2);
        Bag.SetGoodsQuantity(GoodsType.Gold, 100);
        app.Step(2);
        Assert.Equal(1, told);
    }

    [Fact]
    public void WhatComesByMailIsNotThereYet()
    {
        Bag.Receive([new RewardItem { itemId = GOLD, total = 50, byMail = 1 }]);
        Assert.Equal((0L, 1, true), (Bag.GetGoodsQuantity(GoodsType.Gold), UserManager.Instance.GetMailTotalCount(), UserManager.Instance.GetIsHaveUnreadMail()));
    }

    [Fact]
    public void StarsGoToTheTown()
    {
        Bag.Receive([new RewardItem { itemId = 8, total = 7 }]);
        Assert.Equal((7, 0L), (LobbyBGManager.Instance.mStar, Bag.GetGoodsQuantity(GoodsType.Star)));
    }

    [Fact]
    public void GrantedHeartsStayAboveTheCapAndBringTheirTime()
    {
        Bag.Receive([new RewardItem { itemId = HEART, total = 30, heartRT = 999_000 }]);
        UserManager.Instance.UpdateHeartTime();
        Assert.Equal((30, 999_000L), (UserManager.Instance.GetTotalHeart(), UserManager.Instance.GetHeartTime()));
    }

    [Fact]
    public void OnlyNewHelpersHaveADot()
    {
        Bag.SetCharacterItem(new InvenChar { charId = HELPER, lv = 2 });
        Assert.False(Bag.GetCharacterBadge());

        Bag.Receive([new RewardItem { itemId = HELPER, lv = 3 }]);
        Assert.Equal((true, true, (short)3), (Bag.GetCharacterBadge(), UIEvent.InventoryBadge, Bag.GetCharacterLevel(HELPER)));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void EnoughPiecesHaveADot(int count, bool isShown)
    {
        Bag.SetPiecesItem(PIECES, count);
        Assert.Equal((isShown, isShown), (Bag.GetCharacterPiecesBadge(), UIEvent.InventoryBadge));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(60, 3)]
    public void WhatHasLapsedIsGone(long left, int count)
    {
        Bag.SetSpecialItem(TICKET, total: 3, UserManager.Instance.GetCurrentServerTimeLong() + left);
        Assert.Equal(count, Bag.GetSkillTicketCount());
    }
}
