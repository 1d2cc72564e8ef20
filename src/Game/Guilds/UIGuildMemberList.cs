namespace Game.Guilds;

/// <summary>Lists members of a guild, or those who would like to be some.</summary>
public sealed class UIGuildMemberList : Component
{
    [Required]
    public UIListView? mListView;

    private IReadOnlyList<GuildMemberData> members = [];
    private long leader;
    private Action? changed;

    /// <param name="leader">The key of whoever wears the crown.</param>
    /// <param name="changed">Comes whenever the player has marked somebody or answered him.</param>
    public void Show(IReadOnlyList<GuildMemberData> members, long leader, Action? changed = null)
    {
        (this.members, this.leader, this.changed) = (members, leader, changed);
        mListView!.SetItemCount(members.Count);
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
        item.SetRefreshCallback(changed);
    }
}
