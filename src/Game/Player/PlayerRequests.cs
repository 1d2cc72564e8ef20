namespace Game.Player;

/// <summary>What the server is asked about the player himself.</summary>
public static class PlayerRequests
{
    extension(WebManager web)
    {
        /// <summary>Changes the picture that others see.</summary>
        public void RequestUserAvatar(short charId, Action<RSCallBackData>? callback) => web.Send(
            "api/user/avatar", new RQUserAvatarPacketBody { charId = charId }, () => UserManager.Instance.SetAvatar(charId), callback);

        /// <summary>Changes the helper. He comes along whatever the server says.</summary>
        public void RequestUserBuddy(short index, Action<RSCallBackData>? callback)
        {
            UserManager.Instance.SetEquip(index);
            if (LocalModeManager.IsLocal)
                callback?.Invoke(new RSCallBackData(code: 0, success: true));
            else
                web.Send<RSUserBuddyPacketBody>("api/user/buddy", new RQUserBuddyPacketBody { charId = index }, callback);
        }

        /// <summary>Asks for all that the player owns.</summary>
        public void RequestUserDetail(Action<RSCallBackData>? callback) => web.Send<RSUserDetailPacketBody>(
            "api/user/detail", new RQUserDetailPacketBody { battleId = PassRequests.AttendancePass }, Everybody<RSUserDetailPacketBody>.Hear, callback);

        /// <summary>Looks for another player. Calls back with a <see cref="RSUserFindPacketBody"/>.</summary>
        public void RequestUserFind(string nickName, Action<RSCallBackData>? callback) =>
            web.Send<RSUserFindPacketBody>("api/user/find", new RQUserFindPacketBody { name = nickName }, callback);

        /// <summary>Changes what the player says about himself.</summary>
        public void RequestUserMemo(string newMemo, Action<RSCallBackData>? callback) => web.Send(
            "api/user/memo", new RQUserMemoPacketBody { memo = newMemo }, () => UserManager.Instance.SetUserMemo(newMemo), callback);

        public void RequestUserNameChange(string nickName, Action<RSCallBackData>? callback) => web.Send<RSUserNameChangePacketBody>(
            "api/user/name/change", new RQBUserNameChangePacketBody { name = nickName },
            reply => OnResponseUserNameChange(nickName, reply), callback);

        /// <summary>Changes when the player's days begin.</summary>
        public void RequestUserTimeZone(string timezone, Action<RSCallBackData>? callback) => web.Send<RSUserTimeZonePacketBody>(
            "api/user/timezone", new RQUserTimeZonePacketBody { timeZone = timezone }, reply =>
            {
                UserManager.Instance.mTimeGap = reply.timeGap;
                UserManager.Instance.SetChangeUserTimeZoneTime(reply.tzTime);
            }, callback);

        /// <summary>Asks for the diamonds. Calls back with a <see cref="RSUserAssetPacketBody"/>.</summary>
        public void RequestUserAssetSend(Action<RSCallBackData>? callback) =>
            web.Send<RSUserAssetPacketBody>("api/user/asset", new PacketBody(), callback);
    }

    private static void OnResponseUserNameChange(string name, RSUserNameChangePacketBody reply)
    {
        UserManager.Instance.SetUserName(name);
        UserManager.Instance.SetNickNameChangeCount(reply.nameCnt);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, reply.diamond);
        QuestManager.Instance.UpdateQuest(QuestSubType.EnterName, 1, 0);
        UIEvent.Invoke<EventGoodsChange>();
    }
}
