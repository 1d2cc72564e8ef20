namespace Game.Events;

/// <summary>What all events ask the server in the same way. Each kind has its own requests beside its window.</summary>
public static class EventRequests
{
    private const string SOURCE = "Event";

    extension(WebManager web)
    {
        /// <summary>Asks for something in an event. The reply tells how far the player is then, and what he got.</summary>
        /// <param name="path">Below that of all events.</param>
        internal void SendEvent<TReply>(LimitedEvent kind, string path, PacketBody body, Action<RSCallBackData>? callback)
            where TReply : RSEventPacketBody => web.Send<TReply>($"api/event/{path}", body, reply =>
            {
                Keep(kind, reply);
                if (reply is RSEventGiftPacketBody gift)
                    Take(gift.received);
            }, callback);

        /// <summary>
        /// The same for a draw that the window shows before the goods: it raises <see cref="EventGoodsChange"/> at the end.
        /// </summary>
        internal void SendEventDraw<TReply>(LimitedEvent kind, string path, PacketBody body, Action<RSCallBackData>? callback)
            where TReply : RSEventGiftPacketBody => web.Send<TReply>($"api/event/{path}", body, reply =>
            {
                Keep(kind, reply);
                InventoryManager.Instance.ReceiveQuietly(reply.received, SOURCE);
            }, callback);

        /// <summary>Fetches how far the player is in all events that run.</summary>
        public void RequestEventAll(Action<RSCallBackData>? responseCallback) => web.Send<RSEventAllPacketBody>(
            "api/event/all", new PacketBody(), reply => UserManager.Instance.SetEventAllData(reply.events), responseCallback);

        /// <summary>Fetches when which events run.</summary>
        public void RequestEventMasterAll(Action<RSCallBackData>? callback) => web.Send<RSEventMasterAllPacketBody>(
            "api/event/master/all", new PacketBody(), reply => UserManager.Instance.mArrayEventMasterData = reply.events, callback);

        /// <summary>Fetches what hangs on the notice board.</summary>
        public void RequestEventBannerAll(Action<RSCallBackData>? responseCallback) => web.Send<RSEventBannerAllPacketBody>(
            "api/banner/all", new PacketBody(), reply => UserManager.Instance.mArrayBannerData = reply.banners, responseCallback);

        /// <summary>Takes the gift for a line of the bingo card or for a flag of the run.</summary>
        public void RequestEventReward(long eventIndex, int rewardIndex, Action<RSCallBackData>? callback) => web.Send<RSEventRewardPacketBody>(
            "api/event/reward", new RQEventRewardPacketBody { eventId = eventIndex, index = rewardIndex }, reply => Take(reply.received), callback);
    }

    internal static void Take(RewardItem[] received)
    {
        if (received.Length == 0)
            return;
        InventoryManager.Instance.Receive(received, SOURCE);
        UIEvent.Invoke<EventGoodsChange>();
    }

    // A record that came for another kind would be read in the wrong way.
    private static void Keep(LimitedEvent kind, RSEventPacketBody reply)
    {
        if (reply.data is { } own && own.name.ToEnum<LimitedEvent>() == kind)
            UserManager.Instance.SetEventData(own);
    }
}
