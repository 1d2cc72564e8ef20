namespace Server.Events;

/// <summary>Gifts that several kinds of events are asked for in the same way.</summary>
internal static class EventGifts
{
    [Operation("api/event/reward")]
    public static RSEventRewardPacketBody TakeGift(Call call, RQEventRewardPacketBody asked) => new()
    {
        received = call.Events.FirstOrDefault(it => it.id == asked.eventId)?.name switch
        {
            nameof(LimitedEvent.BINGO) => Bingo.TakeGift(call, asked.index),
            nameof(LimitedEvent.RUN) => Run.TakeGift(call, asked.index),
            _ => throw new Refusal(ResponseError.EVENT_NOT_VALID),
        },
    };
}
