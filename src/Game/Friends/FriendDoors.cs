namespace Game.Friends;

/// <summary>The ways to the player's friends, and to whoever he wants to visit.</summary>
public static class FriendDoors
{
    private const int NO_REPLY = -1;

    extension(UIUtils)
    {
        /// <summary>Fetches the player's friends and shows them.</summary>
        [Opens(Shortcuts.FRIEND)]
        public static void CreateFriendUI() => UIUtils.WhenOnline(() => WebManager.Instance.RequestFriendAll(reply =>
        {
            if (reply.success)
                UIManager.Instance.OpenModalWindow<UIWindowFriend>();
            else if (reply.code == NO_REPLY)
                UINetworkErrorPopup.OpenModal(again: UIUtils.CreateFriendUI);
        }));

        /// <summary>Goes from the lobby to another player's town, by way of the dark.</summary>
        public static void GoToUserTown(UIUserInfoPopup.Info host)
        {
            if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene)
                UIUtils.OpenPage<UIWindowUserTown>(host);
        }
    }
}
