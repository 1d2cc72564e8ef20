using Game.Tools;

namespace Tests.Game.Passes;

/// <summary>A pass with three levels in January and one in February.</summary>
public sealed class PlayPassTests : AppTest
{
    private const long FEBRUARY = 32 * 24 * 3600;
    private readonly int pass;

    public PlayPassTests()
    {
        app.Assets.Mount(new AssetTexts
        {
            ["tables/e_playpass.csv"] = """
                index,level,month,medal,rewardId,rewardId2,rewardCount,rewardCount2
                101,1,1,10,10,6,100,5
                102,2,1,15,10,6,100,5
                103,3,1,20,10,6,100,5
                201,1,2,5,10,6,100,5
                """,
        });
        LoadedGame.Prepare();
        pass = GameTableManager.Instance.ContentsConf!.playpassId;
    }

    [Theory]
    [InlineData(0, "0/10", "1", "OFF OFF OFF")]
    [InlineData(24, "14/15", "2", "ON OFF OFF")]
    [InlineData(99, "20/20", "3", "ON ON ON")]
    public void MedalsOpenLevelsAndThenHaveNothingLeftToBring(int medals, string count, string next, string gifts)
    {
        UIWindowPlayPass window = Open(medals);
        Assert.Equal((count, next), (window.mNeedMedal.Text, window.mNextLevel.Text));
        Assert.Equal(gifts, States(window, row => row.mFreeItmeButtons));
    }

    [Theory]
    [InlineData(null, "LOCK OFFLOCK OFFLOCK")]
    [InlineData(0L, "RECEIVE OFF OFF")]
    [InlineData(1_000L, "RECEIVE OFF OFF")]
    [InlineData(-1L, "LOCK OFFLOCK OFFLOCK")]
    public void ThePassCountsAsLongAsItLasts(long? expire, string gifts)
    {
        app.StepFor(10);
        if (expire != null)
            UserManager.Instance.SetInvenInfo(ItemType.Special, pass, new SpecialItem { mIndex = pass, mCount = 1, mExpire = expire.Value });
        Assert.Equal(gifts, States(Open(10, paid: [101]), row => row.mPaidItemButtons));
    }

    [Fact]
    public void AWindowThatWasKeptShowsTheNewMonth()
    {
        UIWindowPlayPass window = Open(10);
        window.OnClose();
        app.StepFor(1);
        ServerClock.Instance.Set(FEBRUARY);
        Assert.Same(window, Open(5));
        Assert.Equal("ON", States(window, row => row.mFreeItmeButtons));
    }

    private static UIWindowPlayPass Open(int medals, short[]? paid = null)
    {
        UserManager.Instance.SetPlayPassInfo([], paid, 0, (short)medals, [], []);
        return UIManager.Instance.OpenModalWindow<UIWindowPlayPass>()!;
    }

    /// <summary>What is seen beside the gifts, from the first level on.</summary>
    private static string States(UIWindowPlayPass window, Func<UIScrollItemPass, Node[]> buttons) => string.Join(' ',
        window.mListView.Node.GetAll<UIScrollItemPass>().Select(row => (UIScrollItemPass.ButtonType)Array.FindIndex(buttons(row), node => node.Active)));
}
