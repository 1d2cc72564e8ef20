/*
 * Sends the free and the paid draw and books what the server answers. Both replies end in Take,
 * which hands the item to the inventory and counts the draw for quests; the free one first stores
 * its new state, and the paid one first goes through Pay. Nothing is reckoned here: balances and
 * tickets are taken over from the reply as they stand.
 */
namespace Game.Shop;

/// <summary>Draws of helpers. Each reply puts him among the player's things before the caller hears of it.</summary>
public static class GachaRequests
{
    /// <summary>
    /// These are compared with gachaType, the same number that goes out in the request, so they
    /// have to agree with what the server takes.
    /// </summary>
    private const short FOR_GOLD = 0;
    private const short FOR_DIAMONDS = 1;

    extension(WebManager web)
    {
        /// <summary>Takes the free draw. Calls back with a <see cref="RSShopFreeGachaPacketBody"/>.</summary>
        public void RequestShopFreeGacha(Action<RSCallBackData>? callback) => web.Send<RSShopFreeGachaPacketBody>(
            "api/shop/freegacha", new RQShopFreeGachaPacketBody(), drawn =>
            {
                UserManager.Instance.SetGachaInfo(drawn.freeGacha);
                Take(new RewardItem { lv = drawn.lv, exp = drawn.exp, itemId = drawn.itemId, quantity = drawn.quantity, total = drawn.total });
            }, callback);

        /// <summary>Draws for goods. Calls back with a <see cref="RSShopGachaPacketBody"/>.</summary>
        /// <param name="gachaType">0 for gold, 1 for diamonds.</param>
        /// <param name="isTicket">1 when a ticket pays.</param>
        public void RequestShopGacha(short gachaType, short isTicket, Action<RSCallBackData>? callback) => web.Send<RSShopGachaPacketBody>(
            "api/shop/gacha", new RQBShopGachaPacketBody { type = gachaType, useTicket = isTicket }, drawn =>
            {
                Pay(gachaType, isTicket, drawn);
                Take(new RewardItem { lv = drawn.lv, exp = drawn.exp, itemId = drawn.itemId, quantity = drawn.quantity, total = drawn.total });
            }, callback);

        // Takes nothing from the player; it only logs. An id without a row in CharacterTable logs
        // nothing, and a draw with a ticket logs only the helper. The name joins id and text: 7
        // and "Ann" give "7Ann".
        private static void UseGoodsForGacha(short useTicket, int itemid)
        {
            if (GameTableManager.GetNullableData<CharacterTable>(itemid) is not { } helper)
                return;
            string name = $"{itemid}{GameTableManager.GetText(helper.name)}";
            if (useTicket == 0)
                LogManager.Send("GoldUse", new Dictionary<string, LogData> { ["Gacha"] = GameTableManager.Instance.ContentsConf!.gachaPriceGold, ["CharacterID"] = name });
            LogManager.Send("CharacterGet", new Dictionary<string, LogData> { ["Gacha"] = 1, ["CharacterID"] = name });
        }
    }

    private static void Pay(short type, short ticket, RSShopGachaPacketBody drawn)
    {
        InventoryManager bag = InventoryManager.Instance;
        WebManager.UseGoodsForGacha(ticket, drawn.itemId);
        // The reply's count replaces the held one, as gold and diamonds do below. Subtracting a
        // price here as well would charge twice.
        if (ticket == 1)
            bag.SetSpecialItem(GameTableManager.Instance.ContentsConf!.goldGachaTicket, drawn.ticketCnt);
        bag.SetGoodsQuantity(GoodsType.Gold, drawn.gold);
        bag.SetGoodsQuantity(GoodsType.Diamond, drawn.diamond);
        // The ticket is looked at before the type: ticket 1 with type 1 gives
        // "character_premium_1", ticket 0 with type 1 gives "character_dia_60". Without a ticket,
        // a type other than 0 or 1 gives an empty name, and no event is sent.
        string milestone = (ticket, type) switch
        {
            (not 0, _) => "character_premium_1",
            (_, FOR_GOLD) => "character_gold_30000",
            (_, FOR_DIAMONDS) => "character_dia_60",
            _ => "",
        };
        if (milestone != "")
            AttributionManager.Instance.SendEvent(milestone);
        // Comes after both balances are set, so that listeners read the new amounts.
        UIEvent.Invoke<EventGoodsChange>();
    }

    private static void Take(RewardItem drawn)
    {
        InventoryManager.Instance.ItemQuantityChange(drawn);
        QuestManager.Instance.UpdateQuest(QuestSubType.UseGacha, 1, 0);
    }
}
