/*
 * Earns what the flower stand asks for, takes all daily gifts, and checks that no news remains.
 */
using Game.Events.Florist;

namespace Ways.Events;

public static class FloristWay
{
    [Way]
    public static void FlowerStand(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.FLORIST).Come()
        .PlayFor(LimitedEvent.FLORIST)
        .Press<UIWindowLobby>("events/florist")
        .TakeAll<UIEventFloristPopup>("daily")
        .Press<UIEventFloristPopup>("scene/close")
        .SeeNews(LimitedEvent.FLORIST, isThere: false);
}
