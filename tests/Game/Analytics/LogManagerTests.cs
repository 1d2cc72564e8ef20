/*
 * Checks which events leave the game and in what form. The test class is itself a log sender: Play
 * sets the connect domain and adds the test to LogSenderList, and Send writes what arrives as one
 * line of text into sent. Play has to run before the first event, or nothing would be recorded.
 */
namespace Tests.Game.Analytics;

public sealed class LogManagerTests : AppTest, ILogSender
{
    private readonly List<string> sent = [];

    private void Play(string domain)
    {
        // With two dollar signs, single braces are plain JSON and the double ones take the value.
        app.Assets.MountBuiltIn(new AssetTexts { ["settings/game_conf.json"] = $$"""{ "mConnectDomainType": "{{domain}}" }""" });
        LogManager.Instance.LogSenderList.Add(this);
    }

    void ILogSender.Send(string eventName, IReadOnlyDictionary<string, LogData> parameters) =>
        sent.Add(eventName + string.Concat(parameters.Select(it => $" {it.Key}={it.Value}")));

    [Theory]
    [InlineData("Production", true)]
    [InlineData("Beta", true)]
    [InlineData("Qa", false)]
    [InlineData("Dev", false)]
    public void OnlyRealPlayersAreCounted(string domain, bool isCounted)
    {
        Play(domain);
        LogManager.Send("StarGet", new Dictionary<string, LogData> { ["Stage"] = 2, ["StageID"] = "10001" });
        AttributionManager.Instance.SendEvent("login_all", isSendOnce: true);
        // Dropped because of isSendOnce, so three calls make two events, in the sender and in the
        // file.
        AttributionManager.Instance.SendEvent("login_all", isSendOnce: true);

        Assert.Equal(isCounted ? ["StarGet Stage=2 StageID=\"10001\"", "login_all"] : [], sent);
        string file = Path.Combine(app.Storage.Persistent, "events.log");
        Assert.Equal(isCounted ? 2 : 0, File.Exists(file) ? File.ReadAllLines(file).Length : 0);
    }

    [Fact]
    public void FirstStepsAreToldOnceAndOnlyOfNewPlayers()
    {
        Play("Production");
        // Not yet a new player: nothing is sent, and the name isn't used up, since the next call
        // still sends it.
        LogManager.SendOnce("A00_Start");
        LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_NEW_USER, true);
        LogManager.SendOnce("A00_Start");
        LogManager.SendOnce("A00_Start");
        Assert.Equal(["A00_Start"], sent);
    }

    [Fact]
    public void AnAdvertTellsWhereItWasSeenAndWhatItPaid()
    {
        Play("Production");
        AttributionManager.Instance.SendADImpression(new AdImpression("house", "rewarded_video", "SHOP_GOLD") { Revenue = 0.25 });
        Assert.StartsWith("""ad_impression action="house" label="SHOP_GOLD" value="0.25" currency="USD" """, Assert.Single(sent));
        Assert.Contains("""lifetime_revenue="" """, sent[0]);
    }

    [Fact]
    public void AdvertsAreMilestonesNowAndThen()
    {
        Play("Production");
        // Sixteen calls go one past the third milestone, which shows that 16 itself sends nothing.
        for (int i = 0; i < 16; i++)
            AttributionManager.Instance.SendAdRewardEvent();
        Assert.Equal(["ad_reward_5", "ad_reward_10", "ad_reward_15"], sent);
    }
}
