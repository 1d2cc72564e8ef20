/*
 * Plays for waffles twice, first to take the gifts and then to buy hearts, looks at the chances,
 * and at the end expects that the lobby has no news of the event left.
 */
using Game.Events.Waffles;

namespace Ways.Events;

public static class WaffleWay
{
    [Way]
    public static void WaffleWeek(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.WAFFLE).Come()
        .PlayFor(LimitedEvent.WAFFLE)
        .Press<UIWindowLobby>("events/waffle")
        .TakeGifts<UIEventWafflePopup>()
        .Press<UIEventWafflePopup>("scene/close")
        .PlayFor(LimitedEvent.WAFFLE)
        .Press<UIWindowLobby>("events/waffle")
        .Press<UIEventWafflePopup>("hearts/buy")
        .Press<UIEventRewardPopup>("thanks")
        .Press<UIEventWafflePopup>("chances")
        .Press<UIEventWaffleRewardInfoPopup>("frame/close")
        .Press<UIEventWafflePopup>("scene/close")
        .SeeNews(LimitedEvent.WAFFLE, isThere: false);
}
