/*
 * Reports a watched advert to the server and books what the reply grants. When a reply comes, both
 * requests call Deduction on the local advert record, then update the inventory, show a popup and
 * raise EventGoodsChange. The records themselves come with the login reply, which Hear hands to
 * AdManager.
 */
namespace Game.Ads;

/// <summary>Takes from the server what adverts bring.</summary>
public static class AdRequests
{
    extension(WebManager web)
    {
        /// <param name="no">Which of today's adverts it was, from 1.</param>
        public void RequestAdGoldDone(short no, int gold, Action<RSCallBackData>? callback) => web.Send<RSAdGoldDonePacketBody>(
            "api/adgold/done", new RQBAdGoldDonePacketBody { no = no, gold = gold }, reply =>
            {
                AdManager.Instance.GetAdRecord(AdApiType.STAGE_GOLD)?.Deduction();
                // The gain shown is the caller's own number, but the total comes from the reply,
                // so the balance stored next is the server's and not a local sum.
                UIUtils.ShowRewardPopup([new RewardItem { itemId = (int)GoodsType.Gold, quantity = gold, total = reply.gold }]);
                InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold);
                UIEvent.Invoke<EventGoodsChange>();
            }, callback);

        /// <summary>Takes pieces of nobody in particular.</summary>
        /// <param name="no">Which of today's adverts it was, from 1.</param>
        public void RequestAdPieceDone(short no, Action<RSCallBackData>? callback) => web.Send<RSAdRewardPacketBody>(
            "api/adpiece/done", new RQBAdRewardPacketBody { no = no }, reply =>
            {
                AdManager.Instance.GetAdRecord(AdApiType.CHAR_PIECE)?.Deduction();
                // Without a piece id above 0 there is nothing to show or store, yet the record has
                // already been deducted above.
                if (reply.pieceId <= 0)
                    return;
                RewardItem pieces = new() { itemId = reply.pieceId, quantity = reply.quantity, total = reply.total };
                InventoryManager.Instance.ItemQuantityChange(pieces);
                UIUtils.ShowRewardPopup([pieces]);
                UIEvent.Invoke<EventGoodsChange>();
            }, callback);
    }
    [Hears]
    private static void Hear(RSLoginPacketBody login) => AdManager.Instance.SetRecords(login.adreward);
}
