namespace Tests.Server.Friends;

/// <summary>Two players with real games, who have nobody but each other in a town on this machine.</summary>
public sealed class TogetherTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("together-").FullName;

    [Fact]
    public void TwoFindEachOtherAndSendHearts()
    {
        using HostProgram town = new(folder, "--no-townsfolk");
        using Guest fern = new(town), moss = new(town);
        fern.Do(walk => walk.Come(won: 12));
        moss.Do(walk => OpenFriends(walk.Come(won: 12)).Press<UIWindowFriend>("add_tab").Press<UIWindowFriend>("add/list/0/ask").See<UIWindowFriend>());

        fern.Do(walk => OpenFriends(walk)
            .Press<UIWindowFriend>("requests_tab")
            .Press<UIWindowFriend>("requests/list/0/yes")
            .Press<UIWindowFriend>("friends_tab")
            .Press<UIWindowFriend>("friends/list/0/send")
            .Press<UIWindowFriend>("frame/close"));

        // Whoever has all his hearts has no room for another.
        moss.Do(walk => OpenFriends(walk
            .Press<UIWindowFriend>("frame/close")
            .PlayNext()
            .Press<UIWindowStageScreen>("pause")
            .Press<UIStagePausePopup>("quit"))
            .Press<UIWindowFriend>("friends/list/0/take")
            .Await(() => UserManager.Instance.GetTotalHeart() == 5, "another heart")
            .Press<UIWindowFriend>("all")
            .Await(() => !FriendManager.Instance.IsCanSendAll(), "a heart for Fern"));
        Assert.Equal((1, true), fern.Do(walk =>
        {
            OpenFriends(walk).See<UIWindowFriend>();
            return (FriendManager.Instance.mFriendCnt, FriendManager.Instance.IsExistNewFriend());
        }));
    }

    [Fact]
    public void TwoWhoAskEachOtherAreFriendsWithoutLeavingTheWindow()
    {
        using HostProgram town = new(folder, "--no-townsfolk");
        using Guest fern = new(town), moss = new(town);
        Guest[] both = [fern, moss];
        Array.ForEach(both, guest => guest.Do(walk => walk.Come(won: 12)));
        Array.ForEach(both, guest => guest.Do(walk => OpenFriends(walk).Press<UIWindowFriend>("add_tab").See<UIWindowFriend>()));
        Array.ForEach(both, guest => guest.Do(walk => walk.Press<UIWindowFriend>("add/list/0/ask").See<UIWindowFriend>()));
        Array.ForEach(both, guest => guest.Do(walk => walk
            .Press<UIWindowFriend>("friends_tab")
            .Await(() => FriendManager.Instance.mFriendCnt == 1, "a friend")));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static Walk OpenFriends(Walk walk) => walk.Press<UIWindowLobby>("friends");
}
