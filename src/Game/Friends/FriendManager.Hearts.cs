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
    /// <returns>How many hearts that were. Whoever had his today got no other.</returns>
    public int SetHeartSend(long friendKey)
    {
        List<FriendData> given = mListFriend.FindAll(friend => (friendKey == 0 || friend.friendKey == friendKey) && !IsValidHeart(friend.sent));
        foreach (FriendData friend in given)
            friend.sent = ServerClock.Seconds;
        SortFriends();
        TellChange();
        return given.Count;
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
