/*
 * Checks that a special offer can be bought only if offers are switched on, its product is in the
 * shop table and its time isn't over.
 */
namespace Tests.Game.Shop;

public sealed class SpecialOfferTests : AppTest
{
    private static UserManager User => UserManager.Instance;

    [Theory]
    [InlineData(1, true, 1)]
    [InlineData(0, true, 1)]
    [InlineData(1, false, 1)]
    [InlineData(1, true, 0)]
    public void AnOfferCanBeBoughtWhileItLasts(int isOn, bool isThere, long left)
    {
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { specialofferOnOff = isOn };
        if (isThere)
            GameTableManager.Instance.SetTable(new ShopTable { index = 5 });
        User.SetServerTime(1000);
        // The clock stands at 1000, so left = 0 gives an expiry equal to now, which already counts
        // as over.
        User.SetSpecialOfferInfo([new SpecialOfferInfo { packageIndex = 5, expire = 1000 + left }, new SpecialOfferInfo()]);
        Assert.Equal(isOn == 1 && isThere && left > 0, User.IsAvailableBuySpecialOffer());
    }
}
