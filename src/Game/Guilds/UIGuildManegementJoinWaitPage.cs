namespace Game.Guilds;

/// <summary>Who would like to join the guild. The leader lets them in or sends them away.</summary>
public sealed class UIGuildManegementJoinWaitPage : UIGuildPageBase
{
    public UIGuildMemberList mApplicants = null!;
    public Label mApplicantCount = null!;

    /// <summary>Seen while there is nobody.</summary>
    public Node mEmpty = null!;

    public override void ShowPage(bool IsShow)
    {
        Node.Active = IsShow;
        if (IsShow)
            Refresh();
    }

    private void Refresh()
    {
        List<GuildMemberData> waiting = GuildManager.Instance.GetMyGuildJoinWaitMemberDatas();
        mApplicants.Show(waiting, leader: 0, Refresh);
        mApplicantCount.Text = $"{waiting.Count}";
        mEmpty.Active = waiting.Count == 0;
        Node.Get<UIGuildManagementPopup>(Search.Above)!.RefreshBadge();
    }
}
