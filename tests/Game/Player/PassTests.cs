/*
 * Checks how plays of event stages are counted for the pass, and when a special offer is open.
 * Settings, tables and server data go straight into the singletons, and the user manager is then
 * asked for the outcome.
 */
namespace Game.Tests.Player;

public sealed class PassTests : AppTest
{
    private static UserManager User => UserManager.Instance;

    [Fact]
    public void StagesThatBringMedalsCountTheirPlays()
    {
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { eventStart = 10020 };
        User.SetPlayPassInfo([1], null, 3, 12, normalStageData: [], specialStageData: [new PlayPassStageData { id = 30 }]);
        Assert.Equal(0, User.GetPlayPassStageData(StageModeType.Normal, 10021)!.cnt);

        User.SetPlayPassStageData(StageModeType.Normal, 10019, 5);
        User.SetPlayPassStageData(StageModeType.Normal, 10022, 2);
        User.SetPlayPassStageData(StageModeType.Special, 10030, 4);

        // Once 10022 has plays, the empty entry that answered for 10021 is gone. Hard finds the 2
        // plays set under Normal, and the 4 of Special 10030 don't reach the entry of 30.
        Assert.Null(User.GetPlayPassStageData(StageModeType.Normal, 10021));
        Assert.Equal((2, 0), (User.GetPlayPassStageData(StageModeType.Hard, 10022)!.cnt, User.GetPlayPassStageData(StageModeType.Special, 30)!.cnt));
    }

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
        // With left = 0 the offer expires at 1000, the server's own time, and is already over.
        User.SetSpecialOfferInfo([new SpecialOfferInfo { packageIndex = 5, expire = 1000 + left }, new SpecialOfferInfo()]);
        Assert.Equal(isOn == 1 && isThere && left > 0, User.IsAvailableBuySpecialOffer());
    }
}
