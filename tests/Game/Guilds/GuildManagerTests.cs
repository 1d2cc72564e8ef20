namespace Tests.Game.Guilds;

public sealed class GuildManagerTests : AppTest
{
    private static GuildManager Guilds => GuildManager.Instance;

    [Theory]
    [InlineData(0, 7, 7)]
    [InlineData(0, 35, 20)]
    [InlineData(3, 7, 6)]
    public void SomeGuildsAreShownTheSmallestFirst(long own, int recommended, int shown)
    {
        Guilds.SetMyGuildData(new GuildData { id = own }, GuildManager.GuildJoinState.JOINED);
        Guilds.SetRecommendGuildDatas([.. Enumerable.Range(1, recommended).Select(id => new GuildData { id = id, memberCnt = (short)(id % 5) })]);
        Guilds.ShuffleRecommendGuildData();
        Assert.Equal(shown, Guilds.GetRecommendGuildDatas().Count);
        Assert.DoesNotContain(Guilds.GetRecommendGuildDatas(), guild => guild.id == own);
        Assert.Equal(Guilds.GetRecommendGuildDatas().OrderBy(guild => guild.memberCnt), Guilds.GetRecommendGuildDatas());
    }

    [Fact]
    public void TheBoardHasNewsForEachPlayerUntilHeReadsIt()
    {
        Assert.False(Guilds.IsNewGuildChat());
        Guilds.mLastChatTime = 100;
        Assert.True(Guilds.IsNewGuildChat());
        Guilds.SetGuildChatData(msg: null, heart: null);
        Assert.True(Guilds.IsNewGuildChat());
        Guilds.SetGuildChatData([new GuildChatData { time = 100 }], heart: null);
        Assert.False(Guilds.IsNewGuildChat());

        UserManager.Instance.SetUserkey(2);
        Assert.True(Guilds.IsNewGuildChat());
    }
}
