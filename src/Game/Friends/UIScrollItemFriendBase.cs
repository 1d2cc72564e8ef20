namespace Game.Friends;

/// <summary>A player in one of the lists of friends. A tap on his face tells more of him.</summary>
public abstract class UIScrollItemFriendBase : Component
{
    public UIPlayerFace mFace = null!;
    public Label mLabelUserName = null!;
    public Label mLabelStage = null!;
    public Label mLabelTime = null!;

    /// <summary>The player hasn't seen this yet.</summary>
    public Node? mObjNew;

    protected static FriendManager Friends => FriendManager.Instance;

    protected FriendData mFriendData { get; private set; } = new();
    protected long mFriendKey => mFriendData.friendKey;

    public virtual void SetInfo(FriendData friend)
    {
        mFriendData = friend;
        mFace.Show(friend.avatar, friend.charlv);
        mLabelUserName.Text = friend.name;
        mLabelStage.Text = $"{UIUtils.GetStageNumber(friend.lastStage)}";
        mLabelTime.Text = UIUtils.GetLastSeen(friend.friendKey, friend.lastTime);
    }

    public void OnClickInfo() => UIUserInfoPopup.Open(mFriendKey, mFriendData.name, mFriendData.avatar, mFriendData.charlv);
}
