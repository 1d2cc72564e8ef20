namespace Tests.Game.Friends;

/// <summary>What is new about friends. Times are days ago; the player last looked at his friends two days ago.</summary>
public sealed class FriendManagerTests : AppTest
{
    private const long DAY = 24 * 60 * 60;
    private const long NOW = 1000 * DAY + DAY / 2;

    private static FriendManager Friends => FriendManager.Instance;

    public FriendManagerTests()
    {
        ServerClock.Instance.Set(NOW);
        UserManager.Instance.SetUserFriendTime(NOW - 2 * DAY);
    }

    [Fact]
    public void AfterALoginAllIsNewThatCameSinceTheLastLook()
    {
        Friends.SetFriendAllData([Friend(1, since: 5), Friend(2, since: 1), Friend(3, since: 5, heart: 0), Friend(4, since: 5, heart: 1)], [Friend(5, since: 1), Friend(6, since: 5)], []);
        Assert.Equal([2], Friends.mListFriend.Select(it => it.friendKey).Where(Friends.IsNewFriend));
        // Yesterday's heart can't be taken any more.
        Assert.Equal([3], Friends.mListFriend.Select(it => it.friendKey).Where(Friends.IsNewHeartFriend));
        Assert.Equal([5], Friends.mListInvite.Select(it => it.friendKey).Where(Friends.IsNewInvite));
        Assert.Equal([2, 3, 1, 4], Friends.mListFriend.Select(it => it.friendKey));
    }

    [Fact]
    public void LaterOnlyWhatWasNotThereBefore()
    {
        Friends.SetFriendAllData([Friend(1, since: 1)], [Friend(2, since: 1)], []);
        Friends.mIsRecvFirstInfo = true;
        Friends.RemoveNewFriendAll();
        Friends.RemoveNewInviteAll();
        Friends.SetFriendAllData([Friend(1, since: 1, heart: 0), Friend(2, since: 0)], [], [Friend(3, since: 0)]);
        Assert.Equal((false, true, true, false), (Friends.IsNewFriend(1), Friends.IsNewHeartFriend(1), Friends.IsNewFriend(2), Friends.IsExistNewInvite()));
        Assert.True(Friends.IsRequestedFriend(3));

        // Whoever leaves takes his news along.
        Friends.SetFriendAllData([], [], []);
        Assert.False(Friends.IsExistNewFriend());
    }

    [Fact]
    public void AHeartThatWasNotTakenIsNoNewsAnyMore()
    {
        Friends.SetFriendAllData([Friend(1, since: 5, heart: 0)], [], []);
        Assert.True(Friends.IsNewHeartFriend(1) && Friends.IsExistNewFriend());
        ServerClock.Instance.Set(NOW + DAY);
        Assert.False(Friends.IsNewHeartFriend(1) || Friends.IsExistNewFriend());
    }

    [Fact]
    public void HeartsAreSentAgainOnTheNextDayOfThePlayer()
    {
        ServerClock.Instance.TimeGap = 6 * 60 * 60;
        Friends.SetFriendAllData([Friend(1, since: 5), Friend(2, since: 5)], [], []);
        Friends.SetHeartSend(1);
        Assert.True(Friends.IsCanSendAll());
        Assert.Equal([2, 1], Friends.mListFriend.Select(it => it.friendKey));
        Friends.SetHeartSend(0);
        Assert.False(Friends.IsCanSendAll());

        DateTime next = FriendManager.GetHeartUpdateTime();
        Assert.Equal(18, next.Hour);
        ServerClock.Instance.Set(ServerClock.ToSeconds(next));
        Assert.True(Friends.IsCanSendAll());
    }

    private static FriendData Friend(long key, int since, int heart = 50) => new() { friendKey = key, time = NOW - since * DAY, received = NOW - heart * DAY };
}
