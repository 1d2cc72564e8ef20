/*
 * Checks the helpers of UIUtils that choose and fill texts, measure the screen, report errors and
 * decide whether hearts may be taken. The constructor mounts a text table on top of the plain app
 * of WindowTest, where nearly every text consists of its own index and a placeholder. An expected
 * string thus tells both which text was chosen and what was put into it.
 */
namespace Tests.Game.UI;

public sealed class UIUtilsTests : WindowTest
{
    public UIUtilsTests()
    {
        string[] ids = ["1001000", "1001001", "1001003", "1008012", "1008013", "1008014", "1008018", "1004028", "1200040", "1200041", "1200042"];
        app.Assets.Mount(new AssetTexts
        {
            ["tables/text_en.csv"] = "index,text\n" + string.Join('\n', ids.Select(id => $"{id},{id}:{{0}}")) + "\n1200011,終了。",
        });
        GameTableManager.Instance.LoadTextTables();
    }

    /// <summary>
    /// Two days to the second are still told as 48 hours; one second more changes to whole days,
    /// 172801 / 86400 = 2. Time that has run out gets a text of its own.
    /// </summary>
    [Theory]
    [InlineData(172800, "1001001:48")]
    [InlineData(172801, "1001000:2")]
    [InlineData(-5, "1001003:{0}")]
    public void TellsHowMuchTimeIsLeft(long seconds, string text) => Assert.Equal(text, UIUtils.GetRemainTime(seconds, oneLine: true));

    /// <summary>
    /// Up to 60 seconds count as now; from 61 on, whole minutes are told.
    /// </summary>
    [Theory]
    [InlineData(60, "1008013:{0}")]
    [InlineData(61, "1008014:1")]
    public void TellsHowLongAgoSomethingWas(long seconds, string text) => Assert.Equal(text, UIUtils.GetLastTime(seconds));

    /// <summary>
    /// Adding 0 gives the player's own key, for which the 42 minutes are ignored; adding 1 gives
    /// someone else's.
    /// </summary>
    [Theory]
    [InlineData(0, "1008012:1008013:{0}")]
    [InlineData(1, "1008012:1008014:42")]
    public void WhoReadsOfHimselfIsHere(long others, string text) =>
        Assert.Equal(text, UIUtils.GetLastSeen(UserManager.Instance.GetUserKey() + others, ServerClock.Seconds - 42 * 60));

    /// <summary>
    /// Days are rounded up here: 90000 seconds are 25 hours and are told as 2 days. Below a day,
    /// 3661 seconds become hours and minutes.
    /// </summary>
    [Theory]
    [InlineData(90000, "1001000:2")]
    [InlineData(3661, "01:01")]
    [InlineData(60, "1001003:{0}")]
    public void TellsWhenAChallengeEnds(long seconds, string text) => Assert.Equal(text, UIUtils.GetRemainTimeChallenge(seconds));

    /// <summary>
    /// 3725 seconds are 62 minutes and 5 seconds, or 1 hour, 2 minutes and 5 seconds. 90061 is one
    /// day more than 01:01:01.
    /// </summary>
    [Theory]
    [InlineData(3725, TimeStringType.LongTimePattern2, "62:05")]
    [InlineData(3725, TimeStringType.LongTimePattern3, "01:02:05")]
    [InlineData(90061, TimeStringType.LongTimePattern4, "1D 01:01:01")]
    public void WritesClocks(long seconds, TimeStringType type, string text) => Assert.Equal(text, UIUtils.GetTimeString(seconds, type));

    [Theory]
    [InlineData("", "")]
    [InlineData("가 b", "JWVhJWIwJTgwK2I=")]
    public void WritesNamesForAddresses(string name, string text) => Assert.Equal(text, UIUtils.GetURLEncoding(name));

    /// <summary>
    /// The first pair is the extra room on each side, measured against 1080 × 1920. 1536 × 2048
    /// scales by 2048 / 1920, so its width counts as 1440: 180 more on each side and a ratio of
    /// 1440 / 1080. The direction that isn't stretched has a ratio of 0.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0, 0, 1)]
    [InlineData(1080, 2400, 0, 240, 0, 1.25)]
    [InlineData(1536, 2048, 180, 0, 1.3333334, 0)]
    public void KnowsHowMuchMoreAScreenShows(float width, float height, float x, float y, float ratioX, float ratioY)
    {
        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), UIUtils.GetStretchValue(width, height)), 0.01f);
        Assert.Equal(0, Vector2.Distance(new Vector2(ratioX, ratioY), UIUtils.GetStretchRatio(width, height)), 0.001f);
    }

    [Fact]
    public void OnlyKnownErrorsAreShownAndAllOthersGoOn()
    {
        List<DialogButtonClickType> answers = [];

        // An unknown code opens nothing, returns false and answers Confirm at once, so the caller
        // goes on.
        Assert.False(UIUtils.WebErrPopup(9999, answers.Add));
        Assert.Equal([DialogButtonClickType.Confirm], answers);
        Assert.Null(windows.GetTopUI());

        Assert.True(UIUtils.WebErrPopup(2008, answers.Add));
        Assert.Equal("1008018:{0} [2008]", Assert.IsType<UIWindowDialogCommon>(windows.GetTopUI()).mDescription!.Text);

        UIUtils.StageErrorPopup(1003, answers.Add);
        // The dialog for 2008 is still open, and error 1003 has added no other to the pool.
        Assert.Single(windows.GetPoolListClass(typeof(UIWindowDialogCommon))!);
    }

    /// <summary>
    /// A number gets thousands marks, a string is put in as it is.
    /// </summary>
    [Theory]
    [InlineData(12345, "1200042:12,345")]
    [InlineData("2026", "1200042:2026")]
    public void OnlyWhatIsCountedHasMarks(object filling, string text) => Assert.Equal(text, UIUtils.StringFormat(1200042, filling));

    /// <summary>But where the language writes none, there is no space.</summary>
    [Theory]
    [InlineData(1008018, "1008018:{0} [1009]")]
    [InlineData(1200011, "終了。[1009]")]
    public void ANumberKeepsClearOfItsSentence(int text, string shown) => Assert.Equal(shown, UIUtils.WithCode(text, 1009));

    /// <summary>
    /// With a limit of 5, 3 + 2 just fits. 4 + 2 doesn't, and the toast names the one place left.
    /// Full hearts and a running endless time have their own refusals, the latter even at 0 hearts.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 0, true, "")]
    [InlineData(4, 2, 0, false, "1200042:1")]
    [InlineData(5, 2, 0, false, "1004028:{0}")]
    [InlineData(0, 1, 60, false, "1200040:{0}")]
    public void HeartsAreTakenOnlyWhereThereIsRoom(int hearts, int more, long endless, bool taken, string toast)
    {
        app.Assets.Mount(new AssetTexts
        {
            ["tables/item.csv"] = "index,effect\n7,1",
        });
        GameTableManager.Instance.ContentsConf = new ContentsConfiguration { heartMax = 5, heartRegen = 1800 };
        GameTableManager.Instance.AddTable<ItemTable>("item.csv");
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, hearts);
        UserManager.Instance.UpdateHeartTime();
        // Item 7 ends at the server's time plus endless, so with 0 it has run out already.
        InventoryManager.Instance.SetSpecialItem(7, total: 1, UserManager.Instance.GetCurrentServerTimeLong() + endless);

        Assert.Equal(taken, UIUtils.IsRecivedHeart(more));
        // No toast counts as an empty text, which is what the accepted case expects.
        Assert.Equal(toast, windows.FindUIWindow<UIWindowToast>(active: true)?.mLabelToastMessage!.Text ?? "");
        Assert.Equal(endless == 0, UIUtils.IsRecivedPeriodHeart(7));
    }
}
