using Tests.Game.Account;

namespace Tests.Game.Guilds;

public sealed class LeadershipTests() : VisitTest(() => Visit.RememberWins(70))
{
    private static GuildManager Guilds => GuildManager.Instance;

    /// <summary>What he tries to do here afterwards.</summary>
    [Theory]
    [InlineData("save")]
    [InlineData("expel")]
    public void WhoeverHandedHisGuildOverElsewhereReadsSoAndLeadsItNoMore(string button)
    {
        WebManager web = WebManager.Instance;
        web.RequestGuildCreate("Cake Thieves", "", joinType: 0, joinLv: 0, badge: 1, language: 0, callback: null);
        visit.WaitFor(Guilds.IsMyGuildLeader, "a guild");
        clock.Pass(2 * 60 * 60);
        web.RequestMyGuild(callback: null);
        visit.WaitFor(() => Guilds.GetMyGuildMemberCount() > 1, "somebody else");
        long next = Guilds.GetMyGuildMemberDatas().First(member => !Guilds.IsMyGuildLeader(member.userKey)).userKey;
        UIGuildLeaderWindow window = button == "save" ? UIManager.Instance.OpenModalWindow<UIGuildSettingPopup>()!
            : UIManager.Instance.OpenModalWindow<UIGuildManagementPopup>()!;
        visit.App.StepFor(0.5f);
        bool isHandedOver = false;
        web.Send("api/department/delegation", new RQGuildDelegationPacketBody { departmentUserKey = next }, granted: null, reply => isHandedOver = reply.success);
        visit.WaitFor(() => isHandedOver, "another leader");

        if (button == "expel")
            visit.Click(window, "members/list/0/mark");
        visit.Click(window, button);
        if (button == "expel")
            visit.Click(WaitFor<UIWindowGuildDialogCommon>(), "confirm");

        Assert.Equal(GameTableManager.GetText(1021122), WaitFor<UIWindowDialogCommon>().mDescription!.Text);
        Assert.Equal((false, true, true), (Guilds.IsMyGuildLeader(), Guilds.IsGuildJoined(), window.mIsClose));
    }

    /// <summary>There is no button for it but the pencil that began it, and the cross.</summary>
    [Theory]
    [InlineData("edit", true)]
    [InlineData("edit", false)]
    [InlineData("close", true)]
    public void AWordToTheGuildIsKeptWithoutEnter(string button, bool isHeard)
    {
        const string WORD = "Hugo waits until tomorrow";
        WebManager.Instance.RequestGuildCreate("Cake Thieves", "", joinType: 0, joinLv: 0, badge: 1, language: 0, callback: null);
        visit.WaitFor(Guilds.IsMyGuildLeader, "a guild");
        UIGuildChatPopup.Open();
        UIGuildChatPopup chat = WaitFor<UIGuildChatPopup>();

        visit.Click(chat, "edit");
        Touch.Type(WORD);
        if (!isHeard)
        {
            visit.IsCut = true;
            visit.Click(chat, button);
            visit.Click(WaitFor<UINetworkErrorPopup>(), "again");
            visit.IsCut = false;
            visit.App.StepFor(1);
        }
        visit.Click(chat, button);

        visit.WaitFor(() => Guilds.GetMyGuildData().notice == WORD, "a word that is kept");
    }
}
