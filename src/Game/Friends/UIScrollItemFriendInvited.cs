/*
 * Shows a player who asks for friendship and sends the answer, yes or no, to the server.
 * FriendManager is told of an accepted or refused invitation only once the reply reports success.
 * A timer set in SetInfo takes the invitation away when it runs out.
 */
namespace Game.Friends;

/// <summary>Somebody who would like to be a friend.</summary>
public sealed class UIScrollItemFriendInvited : UIScrollItemFriendBase
{
    /// <summary>The button that says yes, and what is seen in its place while there is no room for more friends.</summary>
    public Node mApprove = null!;
    public Node mDisableApprove = null!;

    public override void SetInfo(FriendData friend)
    {
        base.SetInfo(friend);
        mObjNew.SetActiveSelf(Friends.IsNewInvite(mFriendKey));
        mApprove.Active = Friends.IsAddableFriend;
        mDisableApprove.Active = !mApprove.Active;
        // The timer of whomever this row showed before has the same name and must go first. With
        // expire at 1000 and the clock at 940 the new one fires after 60 seconds; an invitation
        // already past gets none.
        CallOff(nameof(friend.expire));
        if (friend.expire - ServerClock.Seconds is > 0 and var left)
            After(left, () => Friends.SetRemoveInviteFriend(friend.friendKey), nameof(friend.expire), Clock.Wall);
    }

    public void OnAcceptClick()
    {
        // Held here because the row may show somebody else when the reply comes.
        FriendData friend = mFriendData;
        WebManager.Instance.RequestFriendApprove(friend.friendKey, isApprove: true, reply =>
        {
            if (!reply.success)
            {
                Friends.CheckRequestErrorAndProcess(reply.code, friend.friendKey);
                return;
            }
            Friends.SetAddFriend(friend);
            FriendRequests.TellQuests();
        });
    }

    public void OnRefuseClick()
    {
        long refused = mFriendKey;
        WebManager.Instance.RequestFriendApprove(refused, isApprove: false, reply =>
        {
            if (reply.success)
                Friends.SetRemoveInviteFriend(refused);
            else
                FriendRequests.ShowRefusal(reply.code);
        });
    }
}
