/*
 * Earns capsules in play, turns until none is left and looks at the list of gifts. The news mark
 * must then be gone.
 */
using Game.Events.Capsules;

namespace Ways.Events;

public static class CapsuleWay
{
    [Way]
    public static void CapsuleCorner(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.CAPSULE).Come()
        .PlayFor(LimitedEvent.CAPSULE)
        .Press<UIWindowLobby>("events/capsule")
        .TakeAll<UIEventCapsulePopup>("turn")
        .Press<UIEventCapsulePopup>("gifts")
        .Press<UIEventCapsuleRewardPopup>("frame/close")
        .Press<UIEventCapsulePopup>("scene/close")
        .SeeNews(LimitedEvent.CAPSULE, isThere: false);
}
