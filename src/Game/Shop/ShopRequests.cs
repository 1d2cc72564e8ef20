namespace Game.Shop;

/// <summary>What the server is asked about the shop.</summary>
public static class ShopRequests
{
    [SoundId] private const int BOUGHT_SOUND = 121;

    extension(WebManager web)
    {
        /// <summary>Asks how often each product was bought.</summary>
        public void RequestShopLimit(Action<RSCallBackData>? callback = null) => web.Send<RSShopLimitPacketBody>(
            "api/shop/limit", new PacketBody(), reply => WebManager.SetShopTableWrapping(reply.limits, configs: null), callback);

        /// <summary>Asks whether something can be bought, before any money is paid for it.</summary>
        public void RequestShopCheck(int productID, Action<RSCallBackData>? callback) =>
            web.Send("api/shop/check", new RSShopBuyCheckBody { productId = productID }, granted: null, callback);

        /// <summary>Asks for an offer, unless there is one already.</summary>
        public void RequestSpecialOffer()
        {
            if (!UserManager.Instance.IsAvailableBuySpecialOffer())
                web.RequestSpecialOffer(callback: null);
        }

        public void RequestSpecialOffer(Action<RSCallBackData>? callback) => web.Send<RSUserSpecialOfferPacketBody>(
            "api/user/spoffer", new PacketBody(), reply => UserManager.Instance.SetSpecialOfferInfo(reply.spoffers), callback);

        /// <summary>Buys something for goods or an advert.</summary>
        public void RequestShopBuy(int productID, Action<RSCallBackData>? callback) => web.RequestShopBuy(
            productID, store: 0, storeId: "", receipt: "", transactionID: "", originalTransactionID: "", isPending: 0, callback);

        /// <summary>Hands over what another player has paid for on this computer.</summary>
        public void RequestShopBuyOther(
            int productID, long user, short store, string storeId, string receipt, string transactionID, string originalTransactionID,
            Action<RSCallBackData>? callback)
        {
            RQShopBuyOtherPacketBody purchase = new()
            {
                productId = productID, payUser = user, store = store, storeId = storeId, receipt = receipt,
                orderId = transactionID, originalOrderId = originalTransactionID,
            };
            web.Ask<RSShopBuyOtherPacketBody>("api/shop/buy/other", purchase, reply => callback?.Invoke(
                new RSCallBackData(reply.code, reply.code == 0, reply.code == RSCallBackData.NO_REPLY ? null : purchase)));
        }

        /// <summary>Buys something. The caller is given what was asked for, which then tells whether some of it came by mail.</summary>
        /// <param name="store">Which store took the money; 0, and all texts empty, when the player pays with goods.</param>
        /// <param name="isPending">1 when the store had taken the money before.</param>
        public void RequestShopBuy(
            int productID, short store, string storeId, string receipt, string transactionID, string originalTransactionID, short isPending,
            Action<RSCallBackData>? callback)
        {
            RQBShopBuyPacketBody purchase = new()
            {
                productId = productID, store = store, storeId = storeId, receipt = receipt,
                orderId = transactionID, originalOrderId = originalTransactionID, isPending = isPending,
            };
            web.Ask<RSShopBuyPacketBody>("api/shop/buy", purchase, reply =>
            {
                if (reply is { code: 0, body: { } sold })
                    OnResponseShopBuy(purchase, sold);
                else if (reply.body is { } told)
                    SetPurse(told);
                callback?.Invoke(new RSCallBackData(reply.code, reply.code == 0, reply.code == RSCallBackData.NO_REPLY ? null : purchase));
            });
        }
    }

    private static void OnResponseShopBuy(RQBShopBuyPacketBody purchase, RSShopBuyPacketBody reply)
    {
        SoundManager.Instance.PlaySound(BOUGHT_SOUND);
        purchase.isMail = reply.received.Any(item => item.byMail != 0);
        InventoryManager.Instance.Receive(reply.received);
        SetPurse(reply);
        if (reply.limit.productId != 0)
            KeepLimit(reply.limit);
        if (GameTableManager.GetNullableData<ShopTable>(purchase.productId) is { } row)
            AttributionManager.Instance.SendShopBuyEvent(row.index, reply.orderId);
        UIEvent.Invoke<EventGoodsChange>();
        UIEvent.Invoke<EventFreeGoldAdCount>();
    }

    private static void SetPurse(RSShopBuyPacketBody reply)
    {
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, reply.diamond);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold);
    }

    private static void KeepLimit(ShopLimit limit)
    {
        GameTableManager tables = GameTableManager.Instance;
        ShopTable? row = GameTableManager.GetNullableData<ShopTable>(limit.productId);
        if (row is { moneyType: (short)GoodsType.Advertisement } advert)
            limit.cooltime = UserManager.Instance.GetCurrentServerTimeLong() + advert.cooltime;
        tables.ShopTableLimitDataChange(limit);
        tables.ShopTableSorting(limit.productId);
        tables.SetShopBadgCheck(limit.productId);
        if (row is { tab: (short)ShopTabTalbeType.SpecialOffer })
            WebManager.Instance.RequestSpecialOffer(callback: null);
    }
}
