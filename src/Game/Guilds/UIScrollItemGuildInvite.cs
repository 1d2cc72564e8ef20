namespace Game.Guilds;

/// <summary>A friend who can be invited, unless he has a guild.</summary>
public sealed class UIScrollItemGuildInvite : UIScrollItemFriendBase
{
    private const int INVITE = 0;
    private const int INVITED = 1;
    private const int WITH_US = 2;
    private const int TAKEN = 3;

    /// <summary>The button, and what takes its place: invited, in this guild, in another.</summary>
    public Node[] mButtons = [];

    private Action<long>? invite;

    public void SetInfo(FriendData friend, bool isInvited, Action<long> invite)
    {
        SetInfo(friend);
        this.invite = invite;
        mButtons.ShowGroupArrayObject(
            isInvited ? INVITED : friend.departmentId <= 0 ? INVITE : friend.departmentId == GuildManager.Instance.MyGuildID ? WITH_US : TAKEN);
    }

    public void OnClickInvite() => invite?.Invoke(mFriendKey);
}
