using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.RouletteCells;

namespace Server.Events;

/// <summary>A wheel with one free spin a day. Hearts that were used bring more.</summary>
internal sealed class Roulette() : EventRules(LimitedEvent.ROULETTE)
{
    [Operation("api/event/roulette/add")]
    public static RSEventPacketBody AddSpins(Call call, RQEventRoulettePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.ROULETTE);
        ContentsConfiguration rules = call.Tables.ContentsConf!;
        TakeTicket(own.data[CELLS], asked.roulette, TICKETS, SPINS_LEFT, own.data[CELLS][HEARTS], rules.eRouletteRequire, rules.eRouletteProvision);
        return new RSEventPacketBody { data = own };
    }

    [Operation("api/event/roulette/gacha", IsUnique = true)]
    public static RSEventRoulettePacketBody Spin(Call call, RQEventRoulettePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.ROULETTE);
        List<long> cells = own.data[CELLS];
        Demand(cells[SPINS_LEFT] > 0 && asked.roulette == cells[SPINS] + 1);
        cells[SPINS_LEFT]--;
        cells[SPINS]++;
        return call.Draw<RSEventRoulettePacketBody>(own, GameTables.ROULETTE_LOTS);
    }

    [Operation("api/event/roulette/reward")]
    public static RSEventRouletteRewardPacketBody TakeGift(Call call, RQEventRouletteRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.ROULETTE);
        return new RSEventRouletteRewardPacketBody
        {
            data = own, received = TakeGift(call, call.Tables.Rows<EventRouletteTable>(), own.data[GIFTS], own.data[CELLS][SPINS], asked.count),
        };
    }

    /// <summary>The gift for a number of spins.</summary>
    public static RewardItem[] TakeGift(Call call, IEnumerable<EventRouletteBase> gifts, List<long> taken, long spins, short count)
    {
        EventRouletteBase? gift = gifts.FirstOrDefault(it => it.requireCount == count);
        Demand(gift != null);
        return call.GiveOnce(taken, count, spins >= count, gift!.rewardId, gift.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0, 0, 0, 0], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        own.data[CELLS][HEARTS] = own.data[CELLS][TICKETS] = 0;
        own.data[CELLS][SPINS_LEFT] = 1;
    }

    protected override void Hear(Call call, EventData own, QuestSubType what, long amount, int condition)
    {
        if (what == QuestSubType.UseMoney && condition == (int)GoodsType.Heart)
            own.data[CELLS][HEARTS] += amount;
    }
}
