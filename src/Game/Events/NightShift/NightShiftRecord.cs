using static Shared.Packets.NightShiftCells;

namespace Game.Events.NightShift;

/// <summary>How far the player is in the night shift, and what he asks there.</summary>
public static class NightShiftRecord
{
    extension(EventData? own)
    {
        /// <summary>Those of today.</summary>
        internal EventNightShiftQuestTable? Tasks =>
            own == null ? null : GameTableManager.GetNullableData<EventNightShiftQuestTable>(own.last);
        internal long Points => own.GetEventValue(CELLS, POINTS);

        internal bool HasGift(int gift) => own.GetEventFirstArryValueList(GIFTS).Contains(gift);
        internal bool IsPaid(int block) => own.GetEventFirstArryValueList(PAID).Contains(block);
    }

    extension(UserManager user)
    {
        /// <summary>Whether a task or a number of points pays.</summary>
        public bool ShowNightShiftBadge(EventData own) =>
            GameTableManager.Instance.mLightShiftAddRewardTabls.Exists(gift => UIEventGift.Waits(own.Points, gift.requireCount, own.HasGift(gift.index)))
            || (own.Tasks is { target: { } blocks, require: { } needed }
                && blocks.Zip(needed).Index().Any(task => own.GetEventValue(FOUND, task.Index) >= task.Item.Second && !own.IsPaid(task.Item.First)));
    }

    extension(WebManager web)
    {
        /// <summary>Takes the gift for a task.</summary>
        /// <param name="type">Its place among today's.</param>
        public void RequestEventNightShiftQuestReward(short type, Action<RSCallBackData>? callback) =>
            web.SendEvent<RSEventNightShiftQuestRewardPacketBody>(
                LimitedEvent.NIGHTSHIFT, "nightshift/questreward", new RQEventNightShiftQuestRewardPacketBody { type = type }, callback);

        /// <summary>Takes the gift for a number of points.</summary>
        public void RequestEventNightShiftReward(short id, Action<RSCallBackData>? callback) => web.SendEvent<RSEventNightShiftRewardPacketBody>(
            LimitedEvent.NIGHTSHIFT, "nightshift/reward", new RQEventNightShiftRewardPacketBody { id = id }, callback);
    }
}
