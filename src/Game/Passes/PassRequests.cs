/*
 * Asks the server for the day's gift and for gifts of both passes, and books the answers on the
 * player. A claim first marks the gift as taken in the record of its pass, then hands the received
 * items to the inventory. The daily request differs: its reply is read even when the server
 * refuses, because it still carries the attendance days. Windows and badges read these records
 * afterwards instead of the replies.
 */
namespace Game.Passes;

/// <summary>What the server is asked about passes.</summary>
public static class PassRequests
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
                // Answered last, because callbacks open or redraw windows that read the day, the
                // totals and the new-gift flag stored just above.
                callback.Answer(reply);
            });

        /// <summary>Asks which gifts of the pass for coming were taken.</summary>
        public void RequestUserBattlePassAll(Action<RSCallBackData>? callback) => web.Send<RSUserBattlePassAllPacketBody>(
            "api/battlepass/all", new RQUserBattlePassAllPacketBody { battleId = AttendancePass },
            reply => WebManager.SetBattlePassAllInfo([.. reply.free], [.. reply.paid]), callback);

        /// <summary>Takes a gift of the pass for coming.</summary>
        public void RequestUserBattlePassReward(short index, bool isFree, Action<RSCallBackData>? callback) =>
            web.Send<RSUserBattlePassRewardPacketBody>(
                "api/battlepass/reward",
                new RQUserBattlePassRewardPacketBody { index = index, isPaid = PaidTrack(isFree), battleId = AttendancePass },
                reply =>
                {
                    // The taken gift is found by its index in the list for its side; adding an
                    // index twice leaves one entry.
                    UserManager.Instance.AddAttendReceiveItem(index, isFree);
                    OnResponseReward(index, isFree, reply.received);
                }, callback);

        /// <summary>Takes a gift of the pass for playing.</summary>
        public void RequestUserPlayPassReward(short index, bool isFree, Action<RSCallBackData>? callback) =>
            web.Send<RSUserPlayPassRewardPacketBody>(
                "api/event/playpass/reward",
                new RQUserPlayPassRewardPacketBody
                { index = index, isPaid = PaidTrack(isFree), passId = GameTableManager.Instance.ContentsConf?.playpassId ?? 0 },
                reply =>
                {
                    // Goes to the play pass's own lists, apart from those of the attendance pass,
                    // so the same index can be taken in both.
                    UserManager.Instance.AddPlayPassReceiveItem(index, isFree);
                    OnResponseReward(index, isFree, reply.received);
                }, callback);
    }

    /// <summary>
    /// Without settings this is 0.
    /// </summary>
    internal static int AttendancePass => GameTableManager.Instance.ContentsConf?.attendanceId ?? 0;

    /// <summary>
    /// The server is told the side the other way round: isFree true becomes 0, false becomes 1.
    /// </summary>
    private static short PaidTrack(bool isFree) => (short)(isFree ? 0 : 1);

    private static void OnResponseReward(short index, bool isFree, RewardItem[] received)
    {
        InventoryManager.Instance.Receive(received, "Attend");
        if (isFree && GameTableManager.GetNullableData<PlayPassTable>(index) is { } row)
            AttributionManager.Instance.SendEvent($"playpass_{row.level}", $"{row.index}");
    }

    /// <summary>
    /// A refused reply skips the items and the letter count, but still refreshes the days and the
    /// time of the next gift.
    /// </summary>
    private static void OnResponseUserAttend(RSUserAttendPacketBody told, bool isGranted)
    {
        PushManager.Instance.NoteVisit();
        if (isGranted)
        {
            // Whoever is shown it sees it counted after that.
            if (UserManager.Instance.IsOpenAttendance())
                InventoryManager.Instance.ReceiveQuietly(told.received, "Attend");
            else
                InventoryManager.Instance.Receive(told.received, "Attend");
            // Set only with a granted gift, so a later refusal on the same day keeps the count
            // that the reward popup asks for.
            UserManager.Instance.mAttendItemReciveMailCount = UIUtils.GetMailSendCount(told.received);
        }
        // Stores the new-gift flag, which lets the attendance window bring down today's stamp
        // once.
        WebManager.SetAttendData(told.isNew, told.index, told.total, told.sequential, told.nextTime);
        if (told.isNew != 1)
            return;
        // Quests are left alone while a login is under way; the log entry below is sent either
        // way.
        if (!AuthenticationManager.Instance.isDoingLoginOnGaming)
            QuestManager.Instance.UpdateAttendQuest(told.sequential, told.total);
        LogManager.Send("Attend", new Dictionary<string, LogData> { ["Attend"] = 1, ["Day"] = $"{told.total}" });
    }
}
