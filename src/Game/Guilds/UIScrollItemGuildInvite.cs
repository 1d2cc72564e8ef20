namespace Game.Guilds;

/// <summary>A friend who can be invited, unless he has a guild.</summary>
public sealed class UIScrollItemGuildInvite : Component
{
    private const int TEXT_LAST_SEEN = 1008012;
    private const int INVITE = 0;
    private const int INVITED = 1;
    private const int WITH_US = 2;
    private const int TAKEN = 3;

    public UIPlayerFace mAvatar = null!;
    public Label mName = null!;
    public Label mStage = null!;
    public Label mLastLogin = null!;

    /// <summary>The button, and what takes its place: invited, in this guild, in another.</summary>
    public Node[] mButtons = [];

    private long friend;
    private Action<long>? invite;

    public void SetInfo(FriendData friendData, bool isInvited, Action<long> invite)
    {
        (friend, this.invite) = (friendData.friendKey, invite);
        mAvatar.Show(friendData.avatar, level: 0);
        mName.Text = friendData.name;
        mStage.Text = $"{UIUtils.GetStageNumber(friendData.lastStage)}";
        mLastLogin.Text = UIUtils.StringFormat(TEXT_LAST_SEEN, UIUtils.GetLastTime(UserManager.Instance.GetCurrentServerTimeLong() - friendData.lastTime));
        mButtons.ShowGroupArrayObject(
            isInvited ? INVITED : friendData.departmentId <= 0 ? INVITE : friendData.departmentId == GuildManager.Instance.MyGuildID ? WITH_US : TAKEN);
    }

    public void OnClickInvite() => invite?.Invoke(friend);
}
