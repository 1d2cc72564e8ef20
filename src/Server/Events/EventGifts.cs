using Server.Lobby;

namespace Server.Events;

/// <summary>What concerns all events.</summary>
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

    [Operation("api/banner/all")]
    public static RSEventBannerAllPacketBody ListBanners(Call call)
    {
        RSUserLobbyPacketBody lobby = new();
        NoticeBoard.Tell(call, lobby);
        return new RSEventBannerAllPacketBody { banners = lobby.banners };
    }
}
