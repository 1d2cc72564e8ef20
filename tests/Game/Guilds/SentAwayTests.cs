/*
 * Joins a guild, then leaves it behind the game's back with a raw withdraw request, so that server
 * and client disagree. With or without a lobby answer on its way, the first look must bring a
 * dialog and the second the guild window alone.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Guilds;

/// <summary>Nobody tells a player that his guild has sent him away. He learns it from the news, or when he looks.</summary>
public sealed class SentAwayTests() : VisitTest(() => Visit.RememberWins(70))
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void HeReadsItOnceWhenHeLooksForHisGuild(bool hasNews)
    {
        WebManager.Instance.RequestGuildFind("Oak Club", found =>
            WebManager.Instance.RequestGuildRequest(((RSGuildFindPacketBody)found.body!).departmentData!.id, callback: null));
        visit.WaitFor(GuildManager.Instance.IsGuildJoined, "a guild");
        bool isDone = false;
        // The callback only sets isDone, so GuildManager is not told and still counts him as a
        // member.
        WebManager.Instance.Send("api/department/withdraw", new PacketBody(), granted: null, _ => isDone = true);
        visit.WaitFor(() => isDone, "the way out, of which his game knows nothing");
        if (hasNews)
            WebManager.Instance.RequestUserLobby(callback: null);

        UIUtils.CreateGuildUI();
        WaitFor<UIWindowDialogCommon>().Close();
        StageGame.Open<UIWindowGuild>()!.OnClose();
        visit.App.StepFor(1);
        UIUtils.CreateGuildUI();
        WaitFor<UIWindowGuild>();
        Assert.Null(StageGame.Open<UIWindowDialogCommon>());
    }
}
