using Tests.Game.Account;

namespace Tests.Game.Guilds.Raids;

public sealed class RaidSeasonTests() : VisitTest(() => Visit.RememberWins(70))
{
    private const int WEEK = 7 * 24 * 3600;

    private static GuildManager Guilds => GuildManager.Instance;

    [Fact]
    public void TheOpenPageShowsTheSeasonThatBegins()
    {
        const int MINUTE = 60;
        WebManager.Instance.RequestGuildFind("Oak Club", found =>
            WebManager.Instance.RequestGuildRequest(((RSGuildFindPacketBody)found.body!).departmentData!.id, callback: null));
        visit.WaitFor(Guilds.IsGuildJoined, "a guild");
        WebManager.Instance.RequestRaidList(callback: null);
        visit.WaitFor(() => Guilds.mRaidSeasonEnd > 0, "the season");
        long end = Guilds.mRaidSeasonEnd;
        clock.Pass(end - MINUTE - clock.Now.ToUnixTimeSeconds());
        UserManager.Instance.SetServerTime(end - MINUTE);
        UIUtils.CreateGuildUI(UIWindowGuild.GuildTab.GUILDRAID);
        WaitFor<UIWindowGuild>();

        clock.Pass(MINUTE);
        visit.App.StepFor(MINUTE + MINUTE / 2);
        Assert.Equal(end + WEEK, Guilds.mRaidSeasonEnd);
    }
}
