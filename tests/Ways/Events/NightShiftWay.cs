/*
 * Earns progress in play, takes all that is ready and then the gifts, after which no news may
 * remain.
 */
using Game.Events.NightShift;

namespace Ways.Events;

public static class NightShiftWay
{
    [Way]
    public static void NightShift(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.NIGHTSHIFT).Come()
        .PlayFor(LimitedEvent.NIGHTSHIFT)
        .Press<UIWindowLobby>("events/nightshift")
        .TakeAll<UIEventNightShiftPopup>("ready")
        .TakeGifts<UIEventNightShiftPopup>()
        .Press<UIEventNightShiftPopup>("scene/close")
        .SeeNews(LimitedEvent.NIGHTSHIFT, isThere: false);
}
