/*
 * Needs no stage: the event has news at once, and watching for one cookie uses it up, so the mark
 * goes.
 */
using Game.Events.Fortune;

namespace Ways.Events;

public static class FortuneWay
{
    [Way]
    public static void FortuneCookies(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.FORTUNE).Come()
        .SeeNews(LimitedEvent.FORTUNE, isThere: true)
        .Press<UIWindowLobby>("events/fortune")
        .Press<UIEventFortunePopup>("watch")
        .Press<UIEventFortuneRewardPopup>("thanks")
        .Press<UIEventFortunePopup>("scene/close")
        .SeeNews(LimitedEvent.FORTUNE, isThere: false);
}
