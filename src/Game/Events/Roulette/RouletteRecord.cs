using static Shared.Packets.RouletteCells;

namespace Game.Events.Roulette;

/// <summary>What the player has at the lucky wheel, and what he asks there.</summary>
public static class RouletteRecord
{
    extension(EventData? own)
    {
        internal long HeartsUsed => own.GetEventValue(CELLS, HEARTS);

        /// <summary>How many spins were taken for hearts today.</summary>
        internal long TicketsTaken => own.GetEventValue(CELLS, TICKETS);
        internal long SpinsLeft => own.GetEventValue(CELLS, SPINS_LEFT);

        /// <summary>In the whole event.</summary>
        internal long Spins => own.GetEventValue(CELLS, SPINS);
        internal List<long> SpinGifts => own.GetEventFirstArryValueList(GIFTS);

        /// <summary>Each day has a spin of its own, and its own hearts.</summary>
        internal void RenewSpins()
        {
            own.SetEventDataValue(CELLS, HEARTS, 0);
            own.SetEventDataValue(CELLS, TICKETS, 0);
            own.SetEventDataValue(CELLS, SPINS_LEFT, 1);
        }
    }

    extension(UserManager user)
    {
        public bool ShowRouletteBadge(EventData own) => own.SpinsLeft > 0 || user.ShowRouletteChangeHeartBadge(own)
            || GameTableManager.Instance.Rows<EventRouletteTable>().Any(gift =>
                UIEventGift.Waits(own.Spins, gift.requireCount, own.SpinGifts.Contains(gift.requireCount)));

        /// <summary>Whether the hearts used bring another spin.</summary>
        public bool ShowRouletteChangeHeartBadge(EventData own) =>
            UIEventTicket.Waits(GameTableManager.Instance.ContentsConf?.eRouletteRequire, own.HeartsUsed, own.TicketsTaken);
    }

    extension(WebManager web)
    {
        /// <param name="roulette">Which spin of the event it is, from 1.</param>
        public void RequestEventRoulette(short roulette, Action<RSCallBackData>? callback) => web.SendEventDraw<RSEventRoulettePacketBody>(
            LimitedEvent.ROULETTE, "roulette/gacha", new RQEventRoulettePacketBody { roulette = roulette }, callback);

        /// <summary>Takes a spin for hearts that were used.</summary>
        /// <param name="roulette">Which of the day it is, from 1.</param>
        public void RequestEventRouletteAdd(short roulette, Action<RSCallBackData>? callback) => web.SendEvent<RSEventPacketBody>(
            LimitedEvent.ROULETTE, "roulette/add", new RQEventRoulettePacketBody { roulette = roulette }, callback);

        /// <param name="count">The spins that the gift is for.</param>
        public void RequestEventRouletteReward(short count, Action<RSCallBackData>? callback) => web.SendEvent<RSEventRouletteRewardPacketBody>(
            LimitedEvent.ROULETTE, "roulette/reward", new RQEventRouletteRewardPacketBody { count = count }, callback);
    }
}
