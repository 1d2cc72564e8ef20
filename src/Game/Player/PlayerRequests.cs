namespace Game.Player;

/// <summary>What the server is asked about the player himself.</summary>
public static class PlayerRequests
{
    extension(WebManager web)
    {
        /// <summary>Comes for today's gift.</summary>
        public void RequestUserAttend(Action<RSCallBackData>? callback) =>
            web.Ask<RSUserAttendPacketBody>("api/user/attend", new PacketBody(), reply =>
            {
                // Whoever has been here today is refused, and hears of his days all the same.
                if (reply.body is { } told)
                    OnResponseUserAttend(told, isGranted: reply.code == 0);
                callback.Answer(reply);
            });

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
            "api/user/detail", new RQUserDetailPacketBody { battleId = AttendancePass }, OnResponseUserDetail, callback);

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

        /// <summary>Tells which lessons the player has taken.</summary>
        public void RequestTutorialSave(int[] index, Action<RSCallBackData>? callback) => web.Send(
            "api/user/tutorial", new RQUserTutorialSavePacketBody { tutorials = index },
            () => TutorialManager.Instance.AddCompleteServerIndex(index), callback);

        /// <summary>Tells how a download went.</summary>
        /// <param name="size">Bytes.</param>
        public void RequestResourceDownloadLog(short type, long duration, long size, Action<RSCallBackData>? callback)
        {
            Device device = App.Current.Device;
            web.Send<RSResourceDownloadLogBody>("api/resource/download", new RQResourceDownloadLogBody
            {
                type = type,
                time = device.Time.GetUtcNow().ToUnixTimeSeconds(),
                size = (ulong)size,
                duration = duration,
                timeZone = device.Zone.Id,
                country = device.Country.ToLowerInvariant(),
            }, callback);
        }
    }

    internal static int AttendancePass => GameTableManager.Instance.ContentsConf?.attendanceId ?? 0;

    private static void OnResponseUserAttend(RSUserAttendPacketBody told, bool isGranted)
    {
        PushManager.Instance.NoteVisit();
        if (isGranted)
        {
            InventoryManager.Instance.Receive(told.received, "Attend");
            UserManager.Instance.mAttendItemReciveMailCount = UIUtils.GetMailSendCount(told.received);
        }
        WebManager.SetAttendData(told.isNew, told.index, told.total, told.sequential, told.nextTime);
        if (told.isNew != 1)
            return;
        if (!AuthenticationManager.Instance.isDoingLoginOnGaming)
            QuestManager.Instance.UpdateAttendQuest(told.sequential, told.total);
        LogManager.Send("Attend", new Dictionary<string, LogData> { ["Attend"] = 1, ["Day"] = $"{told.total}" });
    }

    private static void OnResponseUserDetail(RSUserDetailPacketBody told)
    {
        WebManager.SetShopTableWrapping(told.shopLimits, configs: null);
        WebManager.SetCharacterInven(told.chars);
        WebManager.SetItemInven(told.items);
        WebManager.SetBattlePassAllInfo([.. told.battleFreeRwds], [.. told.battlePaidRwds]);
        WebManager.SetSubMissionData(told.fsmExpire, told.fsmToday, told.fsmTomorrow);
        WebManager.SetQuestDaily(told.questDailyExpires, told.questDailyMasters);
        WebManager.SetQuestAllData(told.quests);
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
