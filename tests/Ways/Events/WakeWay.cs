/*
 * Looks at the gifts of the event, wins a stage started from its guests, and so gets news in the
 * lobby that lasts until the reward behind battery_1 has been taken.
 */
using Game.Events.Wake;

namespace Ways.Events;

public static class WakeWay
{
    [Way]
    public static void WakeUp(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.WAKE).Come()
        .Press<UIWindowLobby>("events/wake")
        .Press<UIEventWakePopup>("gifts")
        .Press<UIEventWakeRewardPopup>("frame/close")
        .Press<UIEventWakePopup>("guests")
        .Press<UISpecialStageReady>("usual")
        .Win()
        .Press<UIWindowGameResult>("home")
        .SeeNews(LimitedEvent.WAKE, isThere: true)
        .Press<UIWindowLobby>("events/wake")
        .Press<UIEventWakePopup>("battery_1")
        .Press<UIEventRewardPopup>("thanks")
        .Press<UIEventWakePopup>("scene/close")
        .SeeNews(LimitedEvent.WAKE, isThere: false);
}
