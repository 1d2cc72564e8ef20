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
                UIUtils.ShowRewardPopup([new RewardItem { itemId = (int)GoodsType.Gold, quantity = gold, total = reply.gold }]);
                InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold);
                UIEvent.Invoke<EventGoodsChange>();
            }, callback);
    }
}
