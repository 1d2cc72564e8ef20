namespace Game.Passes;

/// <summary>What the server is asked about passes.</summary>
public static class PassRequests
{
    extension(WebManager web)
    {
        /// <summary>Asks which gifts of the pass for coming were taken.</summary>
        public void RequestUserBattlePassAll(Action<RSCallBackData>? callback) => web.Send<RSUserBattlePassAllPacketBody>(
            "api/battlepass/all", new RQUserBattlePassAllPacketBody { battleId = PlayerRequests.AttendancePass },
            reply => WebManager.SetBattlePassAllInfo([.. reply.free], [.. reply.paid]), callback);

        /// <summary>Takes a gift of the pass for coming.</summary>
        public void RequestUserBattlePassReward(short index, bool isFree, Action<RSCallBackData>? callback) =>
            web.Send<RSUserBattlePassRewardPacketBody>(
                "api/battlepass/reward",
                new RQUserBattlePassRewardPacketBody { index = index, isPaid = PaidTrack(isFree), battleId = PlayerRequests.AttendancePass },
                reply =>
                {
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
                    UserManager.Instance.AddPlayPassReceiveItem(index, isFree);
                    OnResponseReward(index, isFree, reply.received);
                }, callback);
    }

    private static short PaidTrack(bool isFree) => (short)(isFree ? 0 : 1);

    private static void OnResponseReward(short index, bool isFree, RewardItem[] received)
    {
        InventoryManager.Instance.Receive(received, "Attend");
        if (isFree && GameTableManager.GetNullableData<PlayPassTable>(index) is { } row)
            AttributionManager.Instance.SendEvent($"playpass_{row.level}", $"{row.index}");
    }
}
