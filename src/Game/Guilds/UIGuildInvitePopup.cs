namespace Game.Guilds;

/// <summary>Invites friends into the player's guild.</summary>
[Window(30075)]
public sealed class UIGuildInvitePopup : UIClosableWindow
{
    [Required]
    public UIListView? mListView;

    public Node mQuestion = null!;

    /// <summary>Takes the place of the question for whoever has no friends yet.</summary>
    public Node mEmpty = null!;

    /// <summary>Since the window was opened. Whoever doesn't come can be asked again.</summary>
    private readonly HashSet<long> invited = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        invited.Clear();
        mListView!.SetItemCount(FriendManager.Instance.mFriendCnt, UIListView.ItemInitType.Reset);
        mQuestion.Active = FriendManager.Instance.mFriendCnt > 0;
        mEmpty.Active = !mQuestion.Active;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView!.OnUpdateItem = OnUpdateItem;
        mListView.Init();
    }

    private void OnUpdateItem(int index, Node row)
    {
        if (FriendManager.Instance.mListFriend.ElementAtOrDefault(index) is { } friend)
            row.Get<UIScrollItemGuildInvite>()?.SetInfo(friend, invited.Contains(friend.friendKey), Invite);
    }

    private void Invite(long friend) => WebManager.Instance.RequestGuildInvite(GuildManager.Instance.MyGuildID, friend, reply =>
    {
        if (!reply.success)
            return;
        invited.Add(friend);
        mListView!.Refresh();
        // Some come at once.
        WebManager.Instance.RequestMyGuild(callback: null);
    });
}
