/*
 * Opens the bomb event before there is anything to open, where the button says "wait", then wins a
 * stage with ten bursts. The button is now "open", and the news mark goes once it is used.
 */
using Game.Events.Bombs;

namespace Ways.Events;

public static class BombWay
{
    private const int MISSILE = 1106;

    [Way]
    public static void BombParade(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.BOMB).Come()
        .Press<UIWindowLobby>("events/bomb")
        .Press<UIEventBombPopup>("wait")
        .Press<UIEventBombPopup>("scene/close")
        .PlayNext()
        .Burst(MISSILE, 10)
        .Win()
        .Press<UIWindowGameResult>("home")
        .SeeNews(LimitedEvent.BOMB, isThere: true)
        .Press<UIWindowLobby>("events/bomb")
        .Press<UIEventBombPopup>("open")
        .Glimpse<UIEventBombPopup>(after: 1.1f)
        .Press<UIEventBombPopup>("scene/close")
        .SeeNews(LimitedEvent.BOMB, isThere: false);
}
