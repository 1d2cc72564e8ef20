namespace Game.Friends;

// Each friend can be sent a heart a day, and it has to be taken on the day it comes. Days are the player's own.
public sealed partial class FriendManager
{
    /// <summary>Whether a heart that was sent then still counts.</summary>
    public static bool IsValidHeart(long time) =>
        time != 0 && TimeManager.Instance.GetLocalTimeFromUnix(time).Date == TimeManager.Instance.GetLocalTime().Date;

    public bool IsSendedToFriend(long friendKey) => GetFriend(friendKey) is { } friend && IsValidHeart(friend.sent);
    public bool IsCanSendAll() => mListFriend.Exists(friend => !IsValidHeart(friend.sent));
    public bool IsCanClaimFromFriend(long friendKey) => GetFriend(friendKey) is { } friend && IsValidHeart(friend.received);

    /// <param name="friendKey">0 for all friends.</param>
    public void SetHeartSend(long friendKey)
    {
        foreach (FriendData friend in mListFriend.Where(friend => friendKey == 0 || friend.friendKey == friendKey))
            friend.sent = ServerClock.Seconds;
        SortFriends();
        TellChange();
    }

    public void SetClaimedHeart(long friendKey)
    {
        GetFriend(friendKey)?.received = 0;
        newHearts.Remove(friendKey);
        TellChange();
    }

    /// <summary>When the next day begins, on the server's clock.</summary>
    public static DateTime GetHeartUpdateTime() => TimeManager.Instance.GetLocalTime().Date.AddDays(1).AddSeconds(-ServerClock.Instance.TimeGap);
}
