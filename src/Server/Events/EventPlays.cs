using Server.Player;

namespace Server.Events;

/// <summary>What plays of all kinds do.</summary>
internal static class EventPlays
{
    extension(Call call)
    {
        /// <summary>How far the player is in an event of a kind, or a refusal when none runs.</summary>
        public EventData Enter(LimitedEvent kind) =>
            EventRules.Find(call, call.FindEvent(kind) ?? throw new Refusal(ResponseError.EVENT_NOT_VALID));

        /// <summary>Gives what can be had once, and only by who has come so far.</summary>
        /// <param name="taken">What he has had already.</param>
        public RewardItem[] GiveOnce(List<long> taken, long gift, bool isEarned, int item, long count)
        {
            Demand(isEarned && !taken.Contains(gift));
            taken.Add(gift);
            return call.GiveAll(item, count);
        }

        /// <summary>The same, as a reply.</summary>
        public T GiveOnce<T>(EventData own, List<long> taken, long gift, bool isEarned, int item, long count)
            where T : RSEventGiftPacketBody, new() => new() { data = own, received = call.GiveOnce(taken, gift, isEarned, item, count) };

        /// <summary>Draws a lot of a group, hands it over and tells.</summary>
        public T Draw<T>(EventData own, int group) where T : RSEventDrawPacketBody, new()
        {
            (GachaTable lot, RewardItem[] received) = call.Draw(group);
            return new T { data = own, picked = lot.index, received = received };
        }

        /// <summary>Draws a lot of a group and hands it over.</summary>
        public (GachaTable Lot, RewardItem[] Received) Draw(int group)
        {
            List<GachaTable> lots = call.Tables.GetGachaGroupAvailableItem(group) ?? [];
            Demand(lots.Count > 0);
            GachaTable lot = lots[call.Dice.Pick([.. lots.Select(it => it.probability)])];
            return (lot, call.GiveAll(lot.itemId, lot.count));
        }
    }

    /// <summary>Tickets are taken in their order, each when enough was done for it.</summary>
    /// <param name="asked">From 1.</param>
    /// <param name="taken">The cell that counts them.</param>
    /// <param name="plays">The cell that grows by them.</param>
    public static void TakeTicket(List<long> cells, short asked, int taken, int plays, long done, int[]? needed, int[]? gains)
    {
        int ticket = asked - 1;
        Demand(ticket == cells[taken] && ticket < needed!.Length && done >= needed[ticket]);
        cells[taken]++;
        cells[plays] += gains![ticket];
    }

    /// <summary>Refuses who hasn't earned something yet, or has had it.</summary>
    public static void Demand(bool isEarned)
    {
        if (!isEarned)
            throw new Refusal(ResponseError.EVENT_NOT_COMPLETED);
    }
}
