using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.FortuneCells;

namespace Server.Events;

/// <summary>Fortune cookies, each for an advert and better than the one before.</summary>
internal sealed class Fortune() : EventRules(LimitedEvent.FORTUNE)
{
    [Operation("api/event/fortune/gacha")]
    public static RSEventFortunePacketBody Open(Call call, RQEventFortunePacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.FORTUNE);
        int delivery = call.FindEvent(LimitedEvent.FORTUNE)!.param1;
        int next = Math.Max(own.last, BEFORE_FIRST) + 1;
        Demand(asked.cookie == next - BEFORE_FIRST && call.Sane(own.data[DELIVERY][0], delivery) <= call.Now);
        EventFortuneTable? cookie = call.Tables.FindNullableData<EventFortuneTable>(next);
        Demand(cookie != null);
        own.last = next;
        own.data[DELIVERY][0] = call.Now + delivery;
        return call.Draw<RSEventFortunePacketBody>(own, cookie!.Value.gachaType);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0]];

    protected override void StartDay(Call call, EventMasterData plan, EventData own) => own.last = 0;
}
