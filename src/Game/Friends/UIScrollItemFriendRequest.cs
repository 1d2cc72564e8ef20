namespace Game.Friends;

/// <summary>Somebody who could be asked for his friendship.</summary>
public sealed class UIScrollItemFriendRequest : UIScrollItemFriendBase
{
    public Node mRequestButton = null!;

    /// <summary>In place of the button once he was asked.</summary>
    public Node mDisableRequest = null!;

    public override void SetInfo(FriendData friend)
    {
        base.SetInfo(friend);
        mDisableRequest.Active = Friends.IsRequestedFriend(mFriendKey);
        mRequestButton.Active = !mDisableRequest.Active && !Friends.IsMyFriend(mFriendKey) && mFriendKey != UserManager.Instance.GetUserKey();
    }

    public void OnRequestClick()
    {
        if (!Friends.CheckCantRequestAndPopup(mFriendKey))
            WebManager.Instance.RequestFriendRequest(mFriendKey);
    }
}
