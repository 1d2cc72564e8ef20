namespace Game.Guilds;

/// <summary>Lists members of a guild, or those who would like to be some.</summary>
public sealed class UIGuildMemberList : Component
{
    [Required]
    public UIListView? mListView;

    private IReadOnlyList<GuildMemberData> members = [];
    private long leader;
    private Action? answered;

    /// <param name="leader">The key of whoever wears the crown.</param>
    public void Show(IReadOnlyList<GuildMemberData> members, long leader)
    {
        (this.members, this.leader, answered) = (members, leader, null);
        mListView!.SetItemCount(members.Count, UIListView.ItemInitType.Reset);
    }

    /// <param name="answered">Comes after each answer of the leader.</param>
    public void ShowApplicants(IReadOnlyList<GuildMemberData> applicants, Action answered)
    {
        (members, leader, this.answered) = (applicants, 0, answered);
        mListView!.SetItemCount(applicants.Count);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView!.OnUpdateItem = OnUpdateItem;
        mListView.Init();
    }

    private void OnUpdateItem(int index, Node row)
    {
        if (index < 0 || index >= members.Count || row.Get<UIScrollItemGuildMember>() is not { } item)
            return;
        item.SetInfo(members[index], isLeader: members[index].userKey == leader);
        item.SetRefreshCallback(answered);
    }
}
