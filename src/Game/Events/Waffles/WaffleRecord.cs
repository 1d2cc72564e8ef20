using static Shared.Packets.WaffleCells;

namespace Game.Events.Waffles;

/// <summary>The waffles of the player, and what he asks for them.</summary>
public static class WaffleRecord
{
    extension(EventData? own)
    {
        /// <summary>Those that buy boxes yet.</summary>
        internal long Waffles => own.GetEventValue(HELD, 0);
        internal long AllWaffles => own.GetEventValue(FOUND, 0);

        internal bool HasWaffleGift(int gift) => own.GetEventFirstArryValueList(GIFTS).Contains(gift);
    }

    extension(UserManager user)
    {
        /// <summary>Whether a box can be bought, or a gift waits for all that was found.</summary>
        public bool ShowWaffleBadge(EventData own) =>
            GameTableManager.Instance.mWaffleGachaRewardTabls.Exists(box => own.Waffles >= box.gachaPrice)
            || GameTableManager.Instance.mWaffleAddRewardTabls.Exists(gift => UIEventGift.Waits(own.AllWaffles, gift.requireCount, own.HasWaffleGift(gift.index)));
    }

    extension(WebManager web)
    {
        /// <summary>Opens a box. It is seen before what lay in it counts.</summary>
        public void RequestEventWaffleGacha(short id, Action<RSCallBackData>? callback) => web.SendEventDraw<RSEventWaffleGachaPacketBody>(
            LimitedEvent.WAFFLE, "waffle/gacha", new RQEventWaffleGachaPacketBody { id = id }, callback);

        /// <summary>Takes the gift for a number of waffles.</summary>
        public void RequestEventWaffleReward(short id, Action<RSCallBackData>? callback) => web.SendEvent<RSEventWaffleRewardPacketBody>(
            LimitedEvent.WAFFLE, "waffle/reward", new RQEventWaffleRewardPacketBody { id = id }, callback);
    }
}
