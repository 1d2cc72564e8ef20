/*
 * Sends the town's requests for floors, repairs, furniture, rewards and sub-missions. Most calls
 * give Send two functions: one takes the typed body and brings the managers up to date, the other
 * takes the bare result and serves whoever asked. RequestSubMissionAll goes through Ask instead
 * and does both in one lambda. Balances are taken from the replies and never worked out here.
 */
namespace Game.Town;

/// <summary>What the server is asked about the town. Floors count from 1 there.</summary>
public static class TownRequests
{
    extension(WebManager web)
    {
        public void RequestFloorAll(Action<RSCallBackData>? callback) =>
            web.Send<RSFloorAllPacketBody>("api/floor/all", new PacketBody(), callback);

        /// <summary>Buys a repair of the top floor, or with step 0 begins the floor above it.</summary>
        public void RequestFloorBuyStep(short floor, int theme, short step, Action<RSCallBackData>? callback) =>
            web.Send<RSFloorBuyStepPacketBody>(
                "api/floor/buy/step", new RQBFloorBuyStepPacketBody { floor = floor, theme = theme, step = step }, OnResponseBuyStep,
                reply =>
                {
                    // The lack of stars is told here, so callers need not do it. The callback
                    // still runs afterwards; the one from UIWindowMapDeco.BuyStep uses the same
                    // code to close its window and end automatic building.
                    if (reply.code == (int)ResponseError.STAR_NOTENOUGH)
                    {
                        UIManager.Instance.OpenModalWindow<UIWindowLackStar>();
                        web.RequestSpecialOffer();
                    }
                    callback?.Invoke(reply);
                });

        /// <param name="type">0 pays with coins, 1 with gems.</param>
        public void RequestFloorBuyTheme(int theme, short type, Action<RSCallBackData>? callback) =>
            web.Send<RSBFloorBuyThemePacketBody>(
                "api/floor/buy/theme", new RQBFloorBuyThemePacketBody { theme = theme, type = type }, reply => OnResponseBuyTheme(theme, reply),
                reply =>
                {
                    if (reply.code != RSCallBackData.NO_REPLY)
                        AttributionManager.Instance.SendThemeBuyEvent(theme, isPaid: type);
                    callback?.Invoke(reply);
                });

        public void RequestFloorChangeTheme(short floor, int theme, Action<RSCallBackData>? callback) =>
            web.Send<RSBFloorChangeThemePacketBody>(
                "api/floor/change/theme", new RQBFloorChangeThemePacketBody { floor = floor, theme = theme }, OnResponseChangeTheme, callback);

        public void RequestFloorReward(short floor, Action<RSCallBackData>? callback) =>
            web.Send<RSFloorRewardPacketBody>("api/floor/reward", new RQBFloorRewardPacketBody { floor = floor }, reply =>
            {
                // The floor is the one that was asked for, kept by the lambda, while the goods
                // come from the reply.
                LobbyBGManager.Instance.SetReceivedFloorReward(floor);
                InventoryManager.Instance.Receive(reply.received, "Step");
            }, callback);

        public void RequestSubMissionAll(Action<RSCallBackData>? callback) => web.Ask<RSFloorSubMissionAllPack>(
            "api/floor/submission/all", new PacketBody(), reply =>
            {
                // Without a body the sub-missions already held stay as they are, and the caller is
                // answered all the same.
                if (reply.body is { } all)
                    WebManager.SetSubMissionData(all.expire, all.today, all.tomorrow);
                callback.Answer(reply);
            });
    }

    private static void OnResponseBuyStep(RSFloorBuyStepPacketBody reply)
    {
        LobbyBGManager.Instance.CheckNewRewardsOnStep(reply.rewards);
        LobbyBGManager.Instance.NoteThemeGift(reply.received);
        InventoryManager.Instance.Receive(reply.received, "Step");
        QuestManager.Instance.UpdateQuest(QuestSubType.floor, count: 1, condition: 0);
    }

    private static void OnResponseBuyTheme(int theme, RSBFloorBuyThemePacketBody reply)
    {
        // Both balances are overwritten with the reply's figures, not lowered by a price, so a
        // local count that had drifted is put right too.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, reply.diamond);
        UIEvent.Invoke<EventGoodsChange>();
        QuestManager.Instance.UpdateQuest(QuestSubType.theme, count: 1, condition: 0);
        // One purchase moves two kinds of quest: buying furniture 7 counts once for theme with
        // condition 0, and once for HaveTheme with condition 7.
        QuestManager.Instance.UpdateQuest(QuestSubType.HaveTheme, count: 1, condition: theme);
        UIEvent.Invoke<EventBadgeRefresh>();
    }

    private static void OnResponseChangeTheme(RSBFloorChangeThemePacketBody reply)
    {
        LobbyBGManager.Instance.UpdateRewardThemes(reply.rewards);
        LobbyBGManager.Instance.NoteThemeGift(reply.received);
        // Only coins are set, as a swap is not offered for gems.
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold);
        InventoryManager.Instance.Receive(reply.received, "ThemeChange");
        // Raised after the coins and the received goods are booked, so listeners that read the
        // inventory find both.
        UIEvent.Invoke<EventGoodsChange>();
        AttributionManager.Instance.SendEvent("tm_change");
    }
}
