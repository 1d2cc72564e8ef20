namespace Game.Friends;

/// <summary>A friend, to whom a heart can be sent each day, and who may have sent one.</summary>
public sealed class UIScrollItemFriendHeart : UIScrollItemFriendBase
{
    private const int SOUND_HEART = 103;

    /// <summary>The buttons, and what is seen in their place when there is nothing to do.</summary>
    public Node mHeart = null!;
    public Node mHeartDisable = null!;
    public Node mHeartClaim = null!;
    public Node mHeartClaimDisable = null!;

    /// <summary>Seen while there is room for what he sent.</summary>
    public Node mHeartClaimBadge = null!;

    /// <summary>Hearts that rise and fade.</summary>
    public Node mSentHeart = null!;
    public Node mTakenHeart = null!;

    public override void SetInfo(FriendData friend)
    {
        base.SetInfo(friend);
        mObjNew.SetActiveSelf(Friends.IsNewFriend(mFriendKey) || Friends.IsNewHeartFriend(mFriendKey));
        mHeartDisable.Active = FriendManager.IsValidHeart(friend.sent);
        mHeart.Active = !mHeartDisable.Active;
        mHeartClaim.Active = FriendManager.IsValidHeart(friend.received);
        mHeartClaimDisable.Active = !mHeartClaim.Active;
    }

    public void OnSendClick() => WebManager.Instance.RequestFriendHeartSend(mFriendKey, reply =>
    {
        if (reply.success)
        {
            ShowSent();
            LogManager.Send("HeartSend", new Dictionary<string, LogData> { ["Send"] = 1 });
        }
        else
            FriendRequests.ShowRefusal(reply.code);
    });

    public void OnClaimClick()
    {
        if (!Friends.IsCanClaimFromFriend(mFriendKey) || !UIUtils.IsRecivedHeart(1))
            return;
        WebManager.Instance.RequestFriendHeartReceive(mFriendKey, reply =>
        {
            if (reply.success)
            {
                Rise(mTakenHeart);
                LogManager.Send("HeartGet", new Dictionary<string, LogData> { ["Friend"] = 1 });
            }
            else
                FriendRequests.ShowRefusal(reply.code);
        });
    }

    public void ShowSent() => Rise(mSentHeart);

    protected override void OnFrame() => mHeartClaimBadge.Active = mHeartClaim.Active && UIUtils.HasRoomForHearts(1);

    private static void Rise(Node heart)
    {
        SoundManager.Instance.PlaySound(SOUND_HEART);
        heart.GetAll<Motion>().ForEach(motion => motion.Restart());
    }
}
