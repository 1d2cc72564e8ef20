using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.WaffleCells;

namespace Server.Events;

/// <summary>Waffles from the board open boxes.</summary>
internal sealed class Waffles() : EventRules(LimitedEvent.WAFFLE)
{
    protected override bool TellsMidnight => false;

    [Operation("api/event/waffle/gacha")]
    public static RSEventWaffleGachaPacketBody Open(Call call, RQEventWaffleGachaPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.WAFFLE);
        EventWaffleGachaTable? box = call.Tables.FindNullableData<EventWaffleGachaTable>(asked.id);
        Demand(box != null && own.data[HELD][0] >= box.Value.gachaPrice);
        own.data[HELD][0] -= box!.Value.gachaPrice;
        return call.Draw<RSEventWaffleGachaPacketBody>(own, asked.id);
    }

    [Operation("api/event/waffle/reward")]
    public static RSEventWaffleRewardPacketBody TakeGift(Call call, RQEventWaffleRewardPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.WAFFLE);
        EventWaffleTable gift = call.Tables.FindNullableData<EventWaffleTable>(asked.id) ?? default;
        return call.GiveOnce<RSEventWaffleRewardPacketBody>(
            own, own.data[GIFTS], gift.index, gift.index > 0 && own.data[FOUND][0] >= gift.requireCount, gift.rewardId, gift.rewardCount);
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0], [0], []];

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon)
    {
        long found = Math.Max((short)0, played.waffleCnt);
        own.data[HELD][0] += found;
        own.data[FOUND][0] += found;
    }
}
