namespace Game.Account;

/// <summary>What the server is asked about coupons, letters to those who run the town, and the partner club.</summary>
public static class SupportRequests
{
    extension(WebManager web)
    {
        public void RequestCouponUse(string couponID, Action<RSCallBackData>? callback) => web.Send<RSCouponUsePacketBody>(
            "api/coupon/use", new RQCouponUsePacketBody { couponId = couponID },
            reply => InventoryManager.Instance.Receive(reply.received, source: "Coupon"), callback);

        /// <param name="type">What it is about, from 1.</param>
        public void RequestCustomerSatisfactionSend(short type, string content, string email, Action<RSCallBackData>? callback) =>
            web.Send("api/user/cs/request", new RQCustomerSatisfactionBody { type = type, request = content, email = email },
                granted: null, callback);

        /// <param name="id">An e-mail address.</param>
        /// <param name="password">Only leaves this machine where nobody can read along.</param>
        public void RequestKuvoUserConnect(string id, string password, Action<RSCallBackData>? callback) =>
            web.Send<RSKuvoUserConnect>("api/KUVOquest/connect",
                new RQKuvoUserConnect { id = id, password = web.mHostURL.StartsWith("https:") ? password : "" }, callback);

        public void RequestKuvoQuestInfo(Action<RSCallBackData>? callback) =>
            web.Send<RSKuvoQuestInfo>("api/KUVOquest/info", new RQKuvoQuestInfo(), callback);

        public void RequestKuvoQuestReward(int quedstIndex, Action<RSCallBackData>? callback) =>
            web.Send<RSKuvoQuestReward>("api/KUVOquest/reward", new RQKuvoQuestReward { questIndex = quedstIndex }, callback);
    }
}
