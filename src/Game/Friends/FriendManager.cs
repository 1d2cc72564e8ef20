namespace Game.Friends;

/// <summary>
/// Knows the player's friends, who would like to be one, and what is new about them. Whoever shows any of it listens to
/// <see cref="EventFriendBadge"/>.
/// </summary>
public sealed partial class FriendManager : Singleton<FriendManager>, IPlayerService
{
    private const int MOST_FRIENDS = 10;

    /// <summary>What the player hasn't looked at yet, by the keys of whom it is about.</summary>
    private readonly HashSet<long> newFriends = [], newHearts = [], newInvites = [];
    private readonly HashSet<long> mListRequestFriend = [];

    /// <summary>
    /// Whether the whole list was fetched since the login. From then on all is new that wasn't there before; until then, all
    /// that came after the player last looked at his friends.
    /// </summary>
    public bool mIsRecvFirstInfo { get; set; }

    /// <summary>Those of whom there is something new or something to do come first.</summary>
    public List<FriendData> mListFriend { get; private set; } = [];

    /// <summary>Who asked the player.</summary>
    public List<FriendData> mListInvite { get; private set; } = [];

    public int mFriendCnt => mListFriend.Count;
    public int FriendCntMax => GameTableManager.Instance.ContentsConf?.friendMax ?? MOST_FRIENDS;
    public int InviteCntMax => GameTableManager.Instance.ContentsConf?.friendInviteReceiveMax ?? int.MaxValue;
    public bool IsAddableFriend => mFriendCnt < FriendCntMax;

    public FriendData? GetFriend(long friendKey) => mListFriend.Find(friend => friend.friendKey == friendKey);
    public bool IsMyFriend(long friendKey) => GetFriend(friendKey) != null;
    public bool IsInvited(long friendKey) => mListInvite.Exists(invite => invite.friendKey == friendKey);
    public bool IsRequestedFriend(long friendKey) => mListRequestFriend.Contains(friendKey);

    public bool IsNewFriend(long friendKey) => newFriends.Contains(friendKey);

    /// <summary>A heart is news only on the day on which it can be taken.</summary>
    public bool IsNewHeartFriend(long friendKey) => newHearts.Contains(friendKey) && IsCanClaimFromFriend(friendKey);
    public bool IsNewInvite(long friendKey) => newInvites.Contains(friendKey);
    public bool IsExistNewFriend() => newFriends.Count > 0 || newHearts.Any(IsNewHeartFriend);
    public bool IsExistNewInvite() => newInvites.Count > 0;
    public bool IsExistNew() => !LocalModeManager.IsLocal && (IsExistNewFriend() || IsExistNewInvite());

    public void Forget()
    {
        mIsRecvFirstInfo = false;
        (mListFriend, mListInvite, mListRecommend, mListRecommendAll) = ([], [], [], []);
        foreach (HashSet<long> keys in new[] { newFriends, newHearts, newInvites, mListRequestFriend })
            keys.Clear();
    }

    /// <summary>Takes the lists of a reply.</summary>
    /// <param name="requests">Whom the player asked.</param>
    public void SetFriendAllData(FriendData[] friends, FriendData[] invites, FriendData[] requests)
    {
        mListRequestFriend.Clear();
        mListRequestFriend.UnionWith(requests.Select(request => request.friendKey));
        // What can't be seen needn't be looked at.
        invites = [.. invites.Take(InviteCntMax)];
        long looked = UserManager.Instance.GetUserFriendTime();
        newFriends.UnionWith(KeysOf(friends, friend => mIsRecvFirstInfo ? !IsMyFriend(friend.friendKey) : friend.time > looked));
        newHearts.UnionWith(KeysOf(friends, friend => IsValidHeart(friend.received)
            && (mIsRecvFirstInfo ? GetFriend(friend.friendKey) is { } known && known.received != friend.received : friend.received > looked)));
        newInvites.UnionWith(KeysOf(invites, invite => mIsRecvFirstInfo ? !IsInvited(invite.friendKey) : invite.time > looked));
        (mListFriend, mListInvite) = ([.. friends], [.. invites]);
        // Whoever has gone leaves nothing to look at.
        newFriends.IntersectWith(KeysOf(friends));
        newHearts.IntersectWith(KeysOf(friends));
        newInvites.IntersectWith(KeysOf(invites));
        SortFriends();
        CheckRecommends();
        TellChange();
    }

    /// <summary>The player has seen what is new about his friends.</summary>
    public void RemoveNewFriendAll()
    {
        newFriends.Clear();
        newHearts.Clear();
        SortFriends();
        TellChange();
    }

    /// <summary>The player has seen who wants to be his friend.</summary>
    public void RemoveNewInviteAll()
    {
        newInvites.Clear();
        TellChange();
    }

    /// <summary>Somebody who had asked is a friend now.</summary>
    public void SetAddFriend(FriendData friend)
    {
        mListFriend.Add(friend);
        SetRemoveInviteFriend(friend.friendKey);
    }

    public void SetRemoveInviteFriend(long friendKey)
    {
        mListInvite.RemoveAll(invite => invite.friendKey == friendKey);
        newInvites.Remove(friendKey);
        TellChange();
    }

    public void SetDeleteFriend(long[] keys)
    {
        mListFriend.RemoveAll(friend => keys.Contains(friend.friendKey));
        newFriends.ExceptWith(keys);
        newHearts.ExceptWith(keys);
        TellChange();
    }

    public void SetRequestedFriend(long friendKey)
    {
        mListRequestFriend.Add(friendKey);
        TellChange();
    }

    private void SortFriends() => mListFriend =
    [
        .. mListFriend.OrderByDescending(friend => IsNewFriend(friend.friendKey))
            .ThenByDescending(friend => IsValidHeart(friend.received)).ThenBy(friend => IsValidHeart(friend.sent)),
    ];

    private static IEnumerable<long> KeysOf(IEnumerable<FriendData> all, Func<FriendData, bool>? isMeant = null) =>
        all.Where(isMeant ?? (_ => true)).Select(it => it.friendKey);

    private static void TellChange() => UIEvent.Invoke<EventFriendBadge>();
}
