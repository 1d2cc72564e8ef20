using Server.Player;
using static Server.Events.EventPlays;
using static Shared.Packets.FloristCells;

namespace Server.Events;

/// <summary>Flowers from the board buy things.</summary>
internal sealed class Florist() : EventRules(LimitedEvent.FLORIST)
{
    [Operation("api/event/florist/buy")]
    public static RSEventFloristBuyPacketBody Buy(Call call, RQEventFloristBuyPacketBody asked)
    {
        EventData own = call.Enter(LimitedEvent.FLORIST);
        (List<long> flowers, List<long> products, List<long> counts) = (own.data[FLOWERS], own.data[PRODUCTS], own.data[COUNTS]);
        EventFloristTable product = call.Tables.FindNullableData<EventFloristTable>(asked.product) ?? throw new Refusal(ResponseError.NO_PRODUCT);
        if (!products.Contains(product.index))
        {
            products.Add(product.index);
            counts.Add(0);
        }
        int place = products.IndexOf(product.index);
        Demand(flowers[0] >= product.price && counts[place] < product.limitCount);
        flowers[0] -= product.price;
        counts[place]++;
        return new RSEventFloristBuyPacketBody { data = own, received = call.GiveAll(product.itemId, product.itemCount) };
    }

    protected override long[][] Begin(Call call, EventMasterData plan) => [[0], [0], [], []];

    protected override void StartDay(Call call, EventMasterData plan, EventData own)
    {
        for (int i = 0; i < own.data[PRODUCTS].Count; i++)
        {
            if (call.Tables.FindNullableData<EventFloristTable>((int)own.data[PRODUCTS][i]) is { limitType: LimitDayType.Day })
                own.data[COUNTS][i] = 0;
        }
    }

    protected override void Count(Call call, EventData own, RQStageEndPacketBody played, bool isWon) =>
        own.data[FLOWERS][0] += Math.Max((short)0, played.flowerCnt);
}
