using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.PaidRouletteCells;

namespace Server.Events;

/// <summary>A wheel whose spins cost something.</summary>
internal sealed class PaidRoulette() : EventRules(LimitedEvent.ROULETTE2)
{
    protected override bool TellsMidnight => false;

    [Operation("api/event/roulette2/gacha", IsUnique = true)]
    public static RSEventRoulettePaidPacketBody Spin(Call call, RQEventRoulettePaidPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.ROULETTE2);
        Demand(asked.roulette == own.data[CELLS][SPINS] + 1);
        call.Pay(call.Tables.ContentsConf!.eRoulette2Require);
        own.data[CELLS][SPINS]++;
        return call.Draw<RSEventRoulettePaidPacketBody>(own, GameTables.PAID_ROULETTE_LOTS);
    }

    [Operation("api/event/roulette2/reward")]
    public static RSEventRoulettePaidRewardPacketBody TakeGift(Call call, RQEventRoulettePaidRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.ROULETTE2);
        return new RSEventRoulettePaidRewardPacketBody
        {
            data = own,
            received = Roulette.TakeGift(call, call.Tables.Rows<EventPaidRouletteTable>(), own.data[GIFTS], own.data[CELLS][SPINS], asked.count),
        };
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0, 0, 0, 0], []];
}
