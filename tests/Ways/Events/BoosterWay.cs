/*
 * Wins two stages in a row with the booster event running. The first win is what the booster on
 * the second stage's ready window builds on, and its popup has to show when that stage starts.
 */
using Game.Events.Boosters;

namespace Ways.Events;

public static class BoosterWay
{
    [Way]
    public static void RocketBoost(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.BOOSTER).Come()
        .Press<UIWindowLobby>("events/booster")
        .Press<UIEventBoosterPopup>("scene/close")
        .PlayNext()
        .Win()
        .Press<UIWindowGameResult>("next")
        .Press<UIWindowStageReady>("booster/explain")
        .Press<UIEventBoosterPopup>("scene/close")
        .Press<UIWindowStageReady>("starts")
        .Glimpse<UIStageEventBoosterPopup>(after: 1)
        .Win()
        .Press<UIWindowGameResult>("home")
        .Press<UIWindowLobby>("events/booster")
        .See<UIEventBoosterPopup>();
}
