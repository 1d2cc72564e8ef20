namespace Game.Guilds.Raids;

/// <summary>What the server is asked about raids.</summary>
public static class RaidRequests
{
    private const int TEXT_BY_LETTER = 1200033;
    private const int TEXT_PLACE = 1200050;
    private const int TEXT_WELL_PLAYED = 1200053;

    /// <summary>The place that stands for all below.</summary>
    private const int LAST_REWARDED = 101;

    extension(WebManager web)
    {
        /// <summary>Learns of the guild's bosses, and once of the last season's prize.</summary>
        public void RequestRaidList(Action<RSCallBackData>? callback) => web.Send<RSRaidListPacketBody>("api/raid/list", new PacketBody(), raids =>
        {
            GuildManager.Instance.SetRaidInfo(raids.bossId, raids.end, raids.raidbosss);
            ShowPrize(raids.lastrank);
            UIEvent.Invoke<EventGuildBadgeRefresh>();
        }, GuildRequests.ToMember(callback));

        /// <summary>Learns who fought a boss. Calls back with a <see cref="RSRaidBossLogPacketBody"/>.</summary>
        public void RequestRaidBossLog(long bossKey, Action<RSCallBackData>? callback) =>
            web.Send<RSRaidBossLogPacketBody>("api/raid/bosslog", new RQRaidBossLogPacketBody { bossKey = bossKey }, callback);

        /// <summary>Learns who did most this season.</summary>
        public void RequestRaidRankList(long guildId, Action<RSCallBackData>? callback) => web.Send<RSRaidRankListPacketBody>(
            "api/raid/ranklist", new RQRaidRankListPacketBody { id = guildId }, GuildManager.Instance.SetRaidRankList, callback);

        /// <summary>Takes what a beaten boss has left. Calls back with a <see cref="RSRaidRewardPacketBody"/>.</summary>
        public void RequestRaidReward(long bossKey, short bosslv, long season, Action<RSCallBackData>? callback) => web.Send<RSRaidRewardPacketBody>(
            "api/raid/reward", new RQRaidRewardPacketBody { bossKey = bossKey, bosslv = bosslv, season = season }, reply =>
            {
                InventoryManager.Instance.Receive(reply.received, source: "Raid");
                InstallTrackerManager.Instance.SendEvent("team_mission_reward", isSendOnce: false);
            }, GuildRequests.ToMember(callback));
    }

    /// <param name="rank">The guild's place in the last season; 0 when it was told before.</param>
    private static void ShowPrize(int rank)
    {
        if (rank <= 0 || GameTableManager.GetNullableData<RaidRankingRewardTable>(Math.Min(rank, LAST_REWARDED)) is not { } prize
            || UIManager.Instance.OpenModalWindow<UIEventRewardPopup>() is not { } popup)
            return;
        popup.SetItemInfo(prize.rewardId, prize.rewardCount, closeDelay: 0, GameTableManager.GetText(TEXT_BY_LETTER));
        bool isPlaced = rank < LAST_REWARDED;
        popup.SetTitle(isPlaced ? UIUtils.StringFormat(TEXT_PLACE, rank) : GameTableManager.GetText(TEXT_WELL_PLAYED), isPlaced);
    }
}
