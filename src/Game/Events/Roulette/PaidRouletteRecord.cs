using static Shared.Packets.PaidRouletteCells;

namespace Game.Events.Roulette;

/// <summary>How far the player is at the golden wheel, and what he asks there.</summary>
public static class PaidRouletteRecord
{
    extension(EventData? own)
    {
        internal long PaidSpins => Math.Max(0, own.GetEventValue(CELLS, SPINS));
        internal List<long> PaidSpinGifts => own.GetEventFirstArryValueList(GIFTS);
    }

    extension(UserManager user)
    {
        public bool ShowPaidRouletteBadge(EventData own) => GameTableManager.Instance.Rows<EventPaidRouletteTable>().Any(gift =>
            UIEventGift.Waits(own.PaidSpins, gift.requireCount, own.PaidSpinGifts.Contains(gift.requireCount)));
    }

    extension(WebManager web)
    {
        /// <param name="roulette">Which spin of the event it is, from 1.</param>
        public void RequestEventRoulettePaid(short roulette, Action<RSCallBackData>? callback) => web.SendEventDraw<RSEventRoulettePaidPacketBody>(
            LimitedEvent.ROULETTE2, "roulette2/gacha", new RQEventRoulettePaidPacketBody { roulette = roulette }, callback);

        /// <param name="count">The spins that the gift is for.</param>
        public void RequestEventRoulettePaidReward(short count, Action<RSCallBackData>? callback) => web.SendEvent<RSEventRoulettePaidRewardPacketBody>(
            LimitedEvent.ROULETTE2, "roulette2/reward", new RQEventRoulettePaidRewardPacketBody { count = count }, callback);
    }
}
