using static Shared.Packets.MarbleCells;

namespace Game.Events.Marble;

/// <summary>What the player has on the marble board, and what he asks there.</summary>
public static class MarbleRecord
{
    extension(EventData? own)
    {
        /// <summary>Where the figure stands, from 0.</summary>
        internal int Place => (int)Math.Max(0, own.GetEventValue(CELLS, PLACE) - START);
        internal long RainbowsUsed => own.GetEventValue(CELLS, RAINBOWS);

        /// <summary>Tickets taken today for rainbows.</summary>
        internal long DiceTickets => own.GetEventValue(CELLS, TICKETS);
        internal long DiceLeft => own.GetEventValue(CELLS, DICE);

        /// <summary>In the whole event.</summary>
        internal long Throws => own.GetEventValue(CELLS, THROWS);
        internal List<long> RoundGifts => own.GetEventFirstArryValueList(GIFTS);

        /// <summary>Each day has a dice of its own, and its own rainbows.</summary>
        internal void RenewDice()
        {
            own.SetEventDataValue(CELLS, RAINBOWS, 0);
            own.SetEventDataValue(CELLS, TICKETS, 0);
            own.SetEventDataValue(CELLS, DICE, 1);
        }
    }

    extension(UserManager user)
    {
        public bool ShowMarbleBadge(EventData own) =>
            user.MarbleRemainDiceCount(own) || user.MarbleRewardItem(own) || user.MarbleBuyDice(own);

        public bool MarbleRemainDiceCount(EventData own) => own.DiceLeft > 0;

        /// <summary>Whether the rounds have earned a gift that waits.</summary>
        public bool MarbleRewardItem(EventData own) => GameTableManager.Instance.Rows<EventMarble>()
            .Any(gift => UIEventGift.Waits(own.last, gift.requireCount, own.RoundGifts.Contains(gift.requireCount)));

        /// <summary>Whether the rainbows used bring another dice.</summary>
        public bool MarbleBuyDice(EventData own) =>
            UIEventTicket.Waits(GameTableManager.Instance.ContentsConf?.eMarbleRequire, own.RainbowsUsed, own.DiceTickets);
    }

    extension(WebManager web)
    {
        /// <param name="diceCount">Which throw of the event it is, from 1.</param>
        public void RequestEventMarbleGacha(short diceCount, Action<RSCallBackData>? callback) => web.SendEventDraw<RSEventMarbleGachaPacketBody>(
            LimitedEvent.MARBLE, "marble/gacha", new RQEventMarbleGachaPacketBody { dice = diceCount }, callback);

        /// <summary>Takes dice for rainbows that were used.</summary>
        /// <param name="diceCount">Which ticket of the day it is, from 1.</param>
        public void RequestEventMarbleAdd(short diceCount, Action<RSCallBackData>? callback) => web.SendEvent<RSEventMarbleAddPacketBody>(
            LimitedEvent.MARBLE, "marble/add", new RQEventMarbleAddPacketBody { dice = diceCount }, callback);

        /// <param name="rewardCount">The rounds that the gift is for.</param>
        public void RequestEventMarbleReward(short rewardCount, Action<RSCallBackData>? callback) => web.SendEvent<RSEventMarbleRewardPacketBody>(
            LimitedEvent.MARBLE, "marble/reward", new RQEventMarbleRewardPacketBody { count = rewardCount }, callback);
    }
}
