/*
 * Drives the friends window from the lobby, while neighbours answer requests and send hearts as
 * time passes. The ways for making, visiting and removing friends are single chains that enter
 * through OpenFriends. The two about hearts spend them with LoseHeart, which starts a stage and
 * gives it up, and check what is then offered or given back.
 */
namespace Ways;

/// <summary>Ways to the neighbours, who are there even if nobody else plays.</summary>
public static class FriendWays
{
    [Way]
    public static void NewFriend(Walk walk) => OpenFriends(walk.Come(won: 12))
        .Press<UIWindowFriend>("add_tab")
        .Press<UIWindowFriend>("add/list/0/ask")
        .Press<UIWindowFriend>("add/list/1/more")
        .Press<UIUserInfoPopup>("ask")
        .Press<UIUserInfoPopup>("frame/close")
        .Press<UIWindowFriend>("requests_tab")
        .Press<UIWindowFriend>("requests/list/0/yes")
        .Press<UIWindowFriend>("frame/close")
        .PassMinutes(20)
        .Press<UIWindowLobby>("friends")
        .Press<UIWindowFriend>("all")
        .Press<UIWindowFriend>("friends/list/2/more")
        .See<UIUserInfoPopup>();

    [Way]
    public static void FriendsHeart(Walk walk)
    {
        OpenFriends(walk.Come(won: 12)).Press<UIWindowFriend>("add_tab");
        for (int i = 0; i < 5; i++)
            walk.Press<UIWindowFriend>("ask");
        walk.See<UIWindowFriend>();
        // Not everybody sends a heart every day.
        do
            walk.PassDays(1).Come();
        while (!FriendManager.Instance.mListFriend.Exists(friend => FriendManager.Instance.IsCanClaimFromFriend(friend.friendKey)));
        // One heart has to go before one is taken: with four of five left, the friend's heart
        // brings the total back to the 5 that is awaited below.
        LoseHeart(walk).Press<UISpecialOfferPopup>("close");
        OpenFriends(walk)
            .Press<UIWindowFriend>("friends/list/0/take")
            .Press<UIWindowFriend>("friends/list/0/send")
            .Press<UIWindowFriend>("frame/close")
            .Await(() => UserManager.Instance.GetTotalHeart() == 5, "another heart")
            .See<UIWindowTopWidget>();
    }

    [Way]
    public static void VisitedTown(Walk walk) => OpenFriends(walk.Come(won: 12))
        .Press<UIWindowFriend>("requests_tab")
        .Press<UIWindowFriend>("requests/list/0/more")
        .Press<UIUserInfoPopup>("visit")
        .Press<UIWindowUserTown>("leave")
        .Press<UIUserInfoPopup>("frame/close")
        .See<UIWindowFriend>();

    [Way]
    public static void RemovedFriend(Walk walk) => OpenFriends(walk.Come(won: 12))
        .Press<UIWindowFriend>("requests_tab")
        .Press<UIWindowFriend>("requests/list/0/yes")
        .Press<UIWindowFriend>("friends_tab")
        .Press<UIWindowFriend>("manage")
        .Press<UIWindowFriend>("remove/list/0")
        .Press<UIWindowFriend>("part")
        .Press<UIWindowDialogCommon>("confirm")
        .Press<UIWindowFriend>("back")
        .See<UIWindowFriend>();

    [Way]
    public static void NoHeartsLeft(Walk walk)
    {
        const int HEARTS = 5;
        // Only the first loss is followed by an offer that has to be closed, so it stands before
        // the loop, which loses the other four (i from 1 to 4).
        LoseHeart(walk.Come(won: 12)).Press<UISpecialOfferPopup>("close");
        for (int i = 1; i < HEARTS; i++)
            LoseHeart(walk);
        // With no heart left, the next play leads to the heart shop instead of a stage. Asking
        // there opens the friends window, and closing both returns to the window before the stage.
        walk.PlayNext()
            .Press<UIWindowShopHeart>("ask")
            .Press<UIWindowFriend>("frame/close")
            .Press<UIWindowShopHeart>("top/close")
            .See<UIWindowStageReady>();
    }

    private static Walk OpenFriends(Walk walk) => walk.Press<UIWindowLobby>("friends");

    private static Walk LoseHeart(Walk walk) => walk
        .PlayNext()
        .Press<UIWindowStageScreen>("pause")
        .Press<UIStagePausePopup>("quit");
}
