using Game.Events.Bingo;

namespace Game.Friends;

/// <summary>What the server is asked about friends, and what its other replies tell of them.</summary>
public static class FriendRequests
{
    /// <summary>Seconds for which the same players are proposed.</summary>
    private const long PROPOSED_FOR = 24 * 60 * 60;

    /// <summary>Seconds after which it is worth asking again when there was nobody: the first neighbour may just be moving in.</summary>
    private const long NOBODY_FOR = 60;

    private static FriendManager Friends => FriendManager.Instance;

    extension(WebManager web)
    {
        public void RequestFriendAll(Action<RSCallBackData>? responseCallback) =>
            web.Send<RSFriendAllPacketBody>("api/friend/all", new PacketBody(), reply =>
            {
                Friends.SetFriendAllData(reply.friends, reply.receives, reply.requests);
                Friends.mIsRecvFirstInfo = true;
                TellQuests();
            }, responseCallback);

        /// <summary>Asks whom the player may like. That changes once a day.</summary>
        public void RequestFriendRecommend(Action<RSCallBackData>? responseCallback) =>
            web.Send<RSFriendRecommendPacketBody>("api/friend/recommend", new PacketBody(), reply =>
            {
                LocalModeManager.Instance.TimeFriendRequest = ServerClock.Seconds + (reply.friends.Length > 0 ? PROPOSED_FOR : NOBODY_FOR);
                Friends.SetRecommendsAll(reply.friends);
            }, responseCallback);

        /// <summary>Asks somebody for his friendship. Why he can't be asked, the player is told.</summary>
        public void RequestFriendRequest(long friendKey) => web.Send(
            "api/friend/request", new RQBFriendHeartSendPacketody { friendKey = friendKey }, granted: null, reply =>
            {
                if (!reply.success && reply.code != (int)ResponseError.ALREADY_FRIEND)
                {
                    Friends.CheckRequestErrorAndProcess(reply.code, friendKey);
                    return;
                }
                Friends.SetRequestedFriend(friendKey);
                // Two who ask each other are friends at once.
                if (!reply.success || Friends.IsInvited(friendKey))
                    web.RequestFriendAll(responseCallback: null);
            });

        public void RequestFriendApprove(long friendKey, bool isApprove, Action<RSCallBackData>? responseCallback) => web.Send(
            "api/friend/approve", new RQBFriendApprovePacketBody { friendKey = friendKey, approve = (short)(isApprove ? 1 : 0) }, () =>
            {
                if (isApprove)
                    InstallTrackerManager.Instance.SendEvent("friend_request", isSendOnce: false);
            }, responseCallback);

        public void RequestFriendDelete(long[] deleteFriends, Action<RSCallBackData>? responseCallback) => web.Send(
            "api/friend/delete", new RQBFriendDeletePacketBody { friends = deleteFriends }, () =>
            {
                Friends.SetDeleteFriend(deleteFriends);
                TellQuests();
            }, responseCallback);

        /// <param name="friendKey">0 for all friends.</param>
        public void RequestFriendHeartSend(long friendKey, Action<RSCallBackData>? responseCallback) => web.Send<RSBFriendHeartSendPacketody>(
            "api/friend/heart/send", new RQBFriendHeartSendPacketody { friendKey = friendKey }, reply =>
            {
                QuestManager.Instance.UpdateQuest(QuestSubType.HeartSend, Friends.SetHeartSend(friendKey), 0);
                UserManager.Instance.SetBingoEventData(reply.bingoEvent);
            }, responseCallback);

        /// <summary>Takes the heart that a friend sent today.</summary>
        public void RequestFriendHeartReceive(long friendKey, Action<RSCallBackData>? responseCallback) => web.Send<RSFriendHeartReceivePacketBody>(
            "api/friend/heart/receive", new RQBFriendHeartSendPacketody { friendKey = friendKey }, reply =>
            {
                QuestManager.Instance.UpdateQuest(QuestSubType.HeartReceive, 1, 0);
                InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, reply.heart, questCheck: false);
                UserManager.Instance.SetHeartTime(reply.heartRT);
                Friends.SetClaimedHeart(friendKey);
            }, responseCallback);

        /// <summary>Asks how another player presents himself. Calls back with a <see cref="RSFriendInfo"/>.</summary>
        public void RequestFriendInfo(long friendKey, Action<RSCallBackData>? responseCallback) =>
            web.Send<RSFriendInfo>("api/friend/info/popup", new RQFriendInfo { friendKey = friendKey }, responseCallback);
    }

    /// <summary>Tells why something was refused, and then looks how things really are.</summary>
    public static void ShowRefusal(int code) => UIUtils.WebErrPopup(code, _ => WebManager.Instance.RequestFriendAll(responseCallback: null));

    /// <summary>Tasks want to know how many friends there are.</summary>
    public static void TellQuests() => QuestManager.Instance.UpdateQuest(QuestSubType.Friend, Friends.mFriendCnt, 0);

    [Hears]
    private static void Hear(RSLoginPacketBody login) => Friends.Forget();

    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby)
    {
        Friends.SetFriendAllData(lobby.friends, lobby.friendRecs, lobby.friendReqs);
        TellQuests();
    }
}
