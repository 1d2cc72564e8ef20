/*
 * Looks at the run before it starts, then wins two stages in a row, going from the first result
 * straight to the next stage. That is enough for a claim, which clears the news mark.
 */
using Game.Events.Run;

namespace Ways.Events;

public static class RunWay
{
    [Way]
    public static void TowerRun(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.RUN).Come()
        .Press<UIWindowLobby>("events/run")
        .Press<UIEventRunPopup>("scene/close")
        .PlayNext()
        .Win()
        .Press<UIWindowGameResult>("next")
        .Press<UIWindowStageReady>("starts")
        .Win()
        .Press<UIWindowGameResult>("home")
        .SeeNews(LimitedEvent.RUN, isThere: true)
        .Press<UIWindowLobby>("events/run")
        .Press<UIEventRunPopup>("claim")
        .Press<UIEventRunPopup>("scene/close")
        .SeeNews(LimitedEvent.RUN, isThere: false);
}
