namespace Game.Guilds;

/// <summary>What the server is asked about guilds. Those that change a guild concern the player's own.</summary>
public static class GuildRequests
{
    private const int TEXT_SENT_AWAY = 1021120;
    private const int TEXT_NOT_LISTED = 1021121;
    private const int TEXT_ANOTHER_LEADER = 1021122;

    private static GuildManager Guilds => GuildManager.Instance;

    extension(WebManager web)
    {
        /// <summary>Looks for guilds that the player could join.</summary>
        public void RequestGuildRecommend(Action<RSCallBackData>? callback) => web.Send<RSGuildRecommendPacketBody>(
            "api/department/recommend", new PacketBody(), reply => Guilds.SetRecommendGuildDatas(reply.departmentData), callback);

        /// <summary>Calls back with a <see cref="RSGuildFindPacketBody"/>.</summary>
        public void RequestGuildFind(string name, Action<RSCallBackData>? callback) =>
            web.Send<RSGuildFindPacketBody>("api/department/find", new RQGuildFindPacketBody { name = name }, callback);

        /// <summary>Calls back with a <see cref="RSGuildGetInfoPacketBody"/>.</summary>
        public void RequestGuildGetInfo(long id, Action<RSCallBackData>? callback) =>
            web.SendGuildGetInfo(id, Explaining(callback));

        /// <summary>Learns how the player's guild is doing, or what the one has answered for which he waits. Without one he sees others.</summary>
        public void RequestMyGuild(Action<RSCallBackData>? callback) => web.SendGuildGetInfo(Guilds.MyGuildID, reply =>
        {
            bool wasJoined = Guilds.IsGuildJoined();
            Take(reply);
            Guilds.IsSentAway |= wasJoined && !Guilds.IsGuildJoined();
            if (reply.success && Guilds.IsGuildJoined())
                callback?.Invoke(reply);
            else if (reply.success || Guilds.MyGuildID == 0)
                web.ShowOthers(callback);
            else
                Explaining(callback)(reply);
        });

        /// <summary>Founds a guild, which costs something.</summary>
        public void RequestGuildCreate(
            string name, string memo, short joinType, int joinLv, int badge, short language, Action<RSCallBackData>? callback)
        {
            RQGuildCreatePacketBody asked = new() { name = name, joinType = joinType, joinLv = joinLv, badge = badge, memo = memo, language = language };
            web.Send<RSGuildCreatePacketBody>("api/department/create", asked, reply => OnFounded(asked, reply), Explaining(callback));
        }

        /// <summary>Joins a guild, or asks its leader to be let in.</summary>
        public void RequestGuildRequest(long id, Action<RSCallBackData>? callback) => web.Send<RSGuildRequestPacketBody>(
            "api/department/request", new RQGuildRequestPacketBody { id = id, finalStage = LocalModeManager.Instance.NormalBestStage }, _ =>
            {
                web.SendGuildGetInfo(id, Take);
                Guilds.RemoveRecommendGuildData(id);
                UIEvent.Invoke<EventGuildRefresh>();
            }, Explaining(callback));

        /// <summary>Doesn't wait for a guild any more. It is one of many again.</summary>
        public void GuildCancelWebService(long id, Action<RSCallBackData>? callback) =>
            web.Send("api/department/cancel", new RQGuildCancelPacketBody { id = id }, () =>
            {
                Guilds.ClearMyGuildData();
                web.ShowOthers(callback: null);
            }, ToMember(callback));

        public void RequestGuildWithdraw(Action<RSCallBackData>? callback) =>
            web.Send("api/department/withdraw", new PacketBody(), Leave, ToMember(callback));

        public void RequestGuildDefuse(long id, Action<RSCallBackData>? callback) => web.Send<RSGuildDefusePacketBody>(
            "api/department/defuse", new RQGuildDefusePacketBody { id = id }, _ => Leave(), ToMember(callback));

        public void RequestGuildInvite(long id, long userKey, Action<RSCallBackData>? callback) => web.Send(
            "api/department/invite", new RQGuildInvitePacketBody { id = id, inviteuserKey = userKey }, granted: null, ToMember(callback));

        /// <summary>Opens an invitation, which is gone then. Calls back with a <see cref="RSGuildInviteInfoPacketBody"/>.</summary>
        public void RequestGuildInviteInfo(long mailId, Action<RSCallBackData>? callback) => web.Send<RSGuildInviteInfoPacketBody>(
            "api/department/inviteinfo", new RQGuildInviteInfoPacketBody { mailId = mailId }, Explaining(reply =>
            {
                // One that the server doesn't know any more goes, too. Without an answer it may still be there.
                if (reply.code != RSCallBackData.NO_REPLY)
                    RemoveMail(mailId);
                callback?.Invoke(reply);
            }));

        public void RequestGuildApprove(long id, long userKey, Action<RSCallBackData>? callback) => web.Send<RSGuildApprovePacketBody>(
            "api/department/approve", new RQGuildApprovePacketBody { id = id, departmentUserKey = userKey }, _ =>
            {
                Guilds.ChangeMyGuildMemberState(userKey, GuildManager.GuildJoinState.JOINED);
                Guilds.mMyGuildData.memberCnt++;
                UIEvent.Invoke<EventGuildRefresh>();
            }, ToMember(callback));

        public void RequestGuildRefuse(long id, long userKey, Action<RSCallBackData>? callback) => web.Send<RSGuildRefusePacketBody>(
            "api/department/refuse", new RQGuildRefusePacketBody { id = id, departmentUserKey = userKey },
            _ => Guilds.RemoveMyGuildMemberData(userKey), ToMember(callback));

        /// <summary>Sends members away.</summary>
        public void RequestGuildFired(long id, long[] userKeys, Action<RSCallBackData>? callback) => web.Send(
            "api/department/fired", new RQGuildFiredPacketBody { id = id, fireusers = userKeys }, () =>
            {
                Array.ForEach(userKeys, Guilds.RemoveMyGuildMemberData);
                Guilds.mMyGuildData.memberCnt -= (short)userKeys.Length;
                UIEvent.Invoke<EventGuildRefresh>();
            }, Unmarking(callback));

        /// <summary>Hands the guild over.</summary>
        /// <param name="id">The key of the member who is to lead it.</param>
        public void RequestGuildDelegation(long id, Action<RSCallBackData>? callback) => web.Send<RSGuildDelegationPacketBody>(
            "api/department/delegation", new RQGuildDelegationPacketBody { departmentUserKey = id }, _ =>
            {
                if (Guilds.GetMyGuildMemberData(id) is { } leader)
                    (Guilds.mMyGuildData.leader, Guilds.mMyGuildData.leaderName) = (leader.userKey, leader.name);
                UIEvent.Invoke<EventGuildRefresh>();
            }, Unmarking(callback));

        /// <summary>Changes how the guild presents itself, and who may join.</summary>
        public void RequestGuildJoinChange(
            long id, short joinType, int joinLv, string memo, int badge, short language, Action<RSCallBackData>? callback) => web.Send(
            "api/department/joinchange",
            new RQGuildJoinChangePacketBody { id = id, joinType = joinType, joinLv = joinLv, memo = memo, badge = badge, language = language }, () =>
            {
                GuildData own = Guilds.mMyGuildData;
                (own.joinType, own.joinLv, own.memo, own.badge, own.language) = (joinType, joinLv, memo, badge, language);
                UIEvent.Invoke<EventGuildRefresh>();
            }, ToMember(callback));

        /// <summary>Gives the guild another name, which costs something.</summary>
        public void RequestGuildNameChange(long id, string name, Action<RSCallBackData>? callback) => web.Send<RSGuildNameChangePacketBody>(
            "api/department/namechange", new RQGuildNameChangePacketBody { id = id, name = name }, reply =>
            {
                SetGoods(reply.gold, reply.diamond);
                Guilds.mMyGuildData.name = name;
                UIEvent.Invoke<EventGoodsChange>();
                UIEvent.Invoke<EventGuildRefresh>();
            }, ToMember(callback));

        public void RequestGuildNoticeChange(long id, string notice, Action<RSCallBackData>? callback) => web.Send<RSGuildNoticeChangePacketBody>(
            "api/department/noticechange", new RQGuildNoticeChangePacketBody { id = id, notice = notice },
            _ => Guilds.mMyGuildData.notice = notice, ToMember(callback));

        /// <summary>Reads the guild's board.</summary>
        public void RequestGuildChatAll(long id, Action<RSCallBackData>? callback) => web.Send<RSGuildChatAllPacketBody>(
            "api/department/boardall", new RQGuildChatAllPacketBody { id = id }, SetBoard, ToMember(callback));

        /// <summary>Writes on it.</summary>
        /// <param name="type">A <see cref="GuildManager.GuildChatType"/>.</param>
        public void RequestGuildChatSend(long id, string msg, short type, Action<RSCallBackData>? callback) => web.Send<RSGuildChatSendPacketBody>(
            "api/department/boardsend", new RQGuildChatSendPacketBody { id = id, msg = msg, type = type }, SetBoard, ToMember(callback));

        /// <summary>Gives a heart to a member who asked for it.</summary>
        /// <param name="time">When he did.</param>
        public void RequestGuildHeartHelp(long id, long userKey, long time, Action<RSCallBackData>? callback) => web.Send(
            "api/department/hearthelp", new RQGuildHeartHelpPacketBody { id = id, helpuserKey = userKey, helptime = time },
            () =>
            {
                Guilds.ChangeGuildChatHeartHelp(userKey, time);
                QuestManager.Instance.UpdateQuest(QuestSubType.HeartSend, 1, 0);
            }, ToMember(callback));

        private void SendGuildGetInfo(long id, Action<RSCallBackData>? callback) =>
            web.Send<RSGuildGetInfoPacketBody>("api/department/getinfo", new RQGuildGetInfoPacketBody { id = id }, callback);

        /// <summary>Fetches the guilds that the player could join.</summary>
        private void ShowOthers(Action<RSCallBackData>? callback) => web.RequestGuildRecommend(reply =>
        {
            Guilds.ShuffleRecommendGuildData();
            UIEvent.Invoke<EventGuildRefresh>();
            callback?.Invoke(reply);
        });
    }

    /// <summary>A guild that is gone is his no longer.</summary>
    private static void Take(RSCallBackData reply)
    {
        if (reply is { success: true, body: RSGuildGetInfoPacketBody { departmentData: { } guild } info })
            Take(guild, info.members);
        else if (reply.code == (int)ResponseError.NOT_EXIST_GUILD)
            Guilds.ClearMyGuildData();
    }

    /// <summary>Takes what there is to know of the player's guild, or of the one that he wants to join.</summary>
    /// <param name="members">He is among them, unless he was refused or sent away. Nobody tells him that before he asks.</param>
    private static void Take(GuildData guild, GuildMemberData[] members)
    {
        if (Array.Find(members, member => member.userKey == UserManager.Instance.GetUserKey()) is not { } own)
        {
            Guilds.ClearMyGuildData();
            return;
        }
        bool wasJoined = Guilds.IsGuildJoined();
        Guilds.SetMyGuildData(guild, (GuildManager.GuildJoinState)own.state);
        Guilds.SetMyGuildMemberDatas(members);
        // Now the list tells who waits.
        Guilds.mIsJoinWait = false;
        if (!wasJoined && Guilds.IsGuildJoined())
        {
            QuestManager.Instance.UpdateQuest(QuestSubType.JoinDepratment, 1, 0);
            // The board already tells that he has come.
            Guilds.mLastChatTime = UserManager.Instance.GetCurrentServerTimeLong();
        }
        UIEvent.Invoke<EventGuildRefresh>();
    }

    private static void OnFounded(RQGuildCreatePacketBody asked, RSGuildCreatePacketBody reply)
    {
        UserManager user = UserManager.Instance;
        SetGoods(reply.gold, reply.diamond);
        Guilds.ClearMyGuildData();
        Guilds.SetMyGuildData(
            new GuildData
            {
                id = reply.departmentId, name = asked.name, badge = asked.badge, memo = asked.memo, joinLv = asked.joinLv, joinType = asked.joinType,
                language = asked.language, memberCnt = 1, leader = user.GetUserKey(), leaderName = user.GetUserName(),
            }, GuildManager.GuildJoinState.JOINED);
        Guilds.AddMyGuildMemberData(new GuildMemberData
        {
            userKey = user.GetUserKey(), name = user.GetUserName(), charId = user.GetAvatar(), departmentId = reply.departmentId,
            state = (short)GuildManager.GuildJoinState.JOINED, finalStage = LocalModeManager.Instance.NormalBestStage, time = user.GetUserLastTime(),
        });
        UIEvent.Invoke<EventGoodsChange>();
        UIEvent.Invoke<EventGuildRefresh>();
        QuestManager.Instance.UpdateQuest(QuestSubType.JoinDepratment, 1, 0);
    }

    private static void Leave()
    {
        Guilds.ClearMyGuildData();
        UIEvent.Invoke<EventGuildRefresh>();
    }

    private static void SetBoard(RSGuildChatAllPacketBody reply) => Guilds.SetGuildChatData(reply.msg, reply.heartMsg);

    private static void SetGoods(long gold, long diamond)
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, gold);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, diamond);
    }

    private static void RemoveMail(long mailId)
    {
        UserManager user = UserManager.Instance;
        user.RemoveMail(mailId);
        user.SetMailTotalCount(user.GetMailTotalCount() - 1);
    }

    /// <summary>Tells the player why he was refused, before the caller hears of it.</summary>
    private static Action<RSCallBackData> Explaining(Action<RSCallBackData>? callback) => reply =>
    {
        if (IsRefused(reply))
            UIUtils.WebErrPopup(reply.code);
        callback?.Invoke(reply);
    };

    /// <summary>
    /// Does so with somebody who asks for something in his own guild. He may have missed what happened there, such as that he was
    /// sent away or let in, or that another leads it now, and learns it before the caller goes on.
    /// </summary>
    internal static Action<RSCallBackData> ToMember(Action<RSCallBackData>? callback) => reply =>
    {
        if (!IsRefused(reply))
        {
            callback?.Invoke(reply);
            return;
        }
        (bool wasJoined, bool wasLeader) = (Guilds.IsGuildJoined(), Guilds.IsMyGuildLeader());
        if (reply.code == (int)ResponseError.USER_NOT_FOUND)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NOT_LISTED), 1);
        else if (wasJoined && reply.code != (int)ResponseError.NOT_EXIST_GUILD)
            UIUtils.WebErrPopup(reply.code);
        WebManager.Instance.RequestMyGuild(_ =>
        {
            TellSentAway();
            if (wasLeader && Guilds.IsGuildJoined() && !Guilds.IsMyGuildLeader())
                UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_ANOTHER_LEADER);
            callback?.Invoke(reply);
        });
    };

    /// <summary>Whoever was sent away reads so once, when he next looks for his guild.</summary>
    internal static void TellSentAway()
    {
        if (Guilds.IsSentAway && !Guilds.IsGuildJoined())
            UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, TEXT_SENT_AWAY);
        Guilds.IsSentAway = false;
    }

    /// <summary>Lets nobody be marked any more, however it ended.</summary>
    private static Action<RSCallBackData> Unmarking(Action<RSCallBackData>? callback) => ToMember(reply =>
    {
        Guilds.ClearMyGuildMarkingMember();
        callback?.Invoke(reply);
    });

    private static bool IsRefused(RSCallBackData reply) => reply is { success: false, code: not RSCallBackData.NO_REPLY };
}
