using Tests.Game.Account;

namespace Tests.Game.Guilds;

public sealed class GuildChatTests() : VisitTest(() => Visit.RememberWins(70))
{
    [Fact]
    public void LinesGrowOldWhileTheBoardIsOpen()
    {
        WebManager.Instance.RequestGuildCreate("Cake Thieves", "", joinType: 0, joinLv: 0, badge: 1, language: 0, callback: null);
        visit.WaitFor(GuildManager.Instance.IsMyGuildLeader, "a guild");
        UIGuildChatPopup.Open();
        UIGuildChatPopup chat = WaitFor<UIGuildChatPopup>();
        chat.mInputChat!.Text = "Good morning!";
        visit.Click(chat, "send");
        visit.WaitFor(() => AgeOfLastLine() == UIUtils.GetLastTime(0), "a new line");

        visit.App.StepFor(125);

        Assert.Equal(UIUtils.GetLastTime(125), AgeOfLastLine());

        string? AgeOfLastLine() =>
            chat.mTable.Node.Children.LastOrDefault(row => row.Active)?.Get<UIScrollItemGuildChat>()?.mTime?.Text;
    }
}
