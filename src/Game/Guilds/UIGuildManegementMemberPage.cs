namespace Game.Guilds;

/// <summary>The members. Whoever is marked can be sent away or be given the guild.</summary>
public sealed class UIGuildManegementMemberPage : UIGuildPageBase
{
    private const int TEXT_HAND_OVER = 1021030;
    private const int TEXT_EXPEL = 1021029;
    private const int TEXT_MARK_ONE = 1021116;

    public UIGuildMemberList mMembers = null!;
    public Label mMemberCount = null!;
    public Label mMemberMax = null!;

    /// <summary>In place of the others while there are none.</summary>
    public Node mEmpty = null!;

    /// <summary>What can be done with those who are marked.</summary>
    public Node mDeeds = null!;

    private static GuildManager Guilds => GuildManager.Instance;

    public override void ShowPage(bool IsShow)
    {
        Node.Active = IsShow;
        if (!IsShow)
            return;
        var others = Guilds.GetMyGuildMemberDatas().FindAll(member => !Guilds.IsMyGuildLeader(member.userKey));
        mMembers.Show(others, leader: 0, changed: ShowDeeds);
        mEmpty.Active = others.Count == 0;
        ShowDeeds();
        mMemberCount.Text = $"{Guilds.GetMyGuildData().memberCnt}";
        mMemberMax.Text = $"/{GameTableManager.Instance.ContentsConf?.teamMemberLimit}";
    }

    public void OnClickDelegate()
    {
        if (Guilds.GetMyGuildMarkingMember() is [var next])
            // The marked row may lie outside of the list by now.
            UIWindowGuildDialogCommon.Ask(TEXT_HAND_OVER, () => WebManager.Instance.RequestGuildDelegation(next, reply =>
            {
                if (!reply.success)
                    ShowPage(true);
            }), Guilds.GetMyGuildMemberDatas().Find(member => member.userKey == next)?.name ?? "");
        else
            UIWindowToast.Open(GameTableManager.GetText(TEXT_MARK_ONE), 1);
    }

    public void OnClickExpel()
    {
        long[] marked = [.. Guilds.GetMyGuildMarkingMember()];
        UIWindowGuildDialogCommon.Ask(TEXT_EXPEL, () => WebManager.Instance.RequestGuildFired(Guilds.MyGuildID, marked, _ => ShowPage(true)));
    }

    private void ShowDeeds() => mDeeds.Active = Guilds.GetMyGuildMarkingMember().Count > 0;
}
