/*
 * Plays the bingo event from an empty-handed visit to a prize. A field is pressed first, then one
 * stage is won with enough bursts to finish a line, and the lobby's news mark has to appear for
 * the prize and vanish once it is taken.
 */
using Game.Events.Bingo;

namespace Ways.Events;

public static class BingoWay
{
    private const int BOMB = 1103;
    private const int CRATE = 2001;

    [Way]
    public static void BingoCard(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.BINGO).Come()
        .Press<UIWindowLobby>("events/bingo")
        .Press<UIEventBingoPopup>("field_9")
        .Glimpse<UIEventBingoPopup>(after: 0.5f)
        .Press<UIEventBingoPopup>("close")
        .PlayNext()
        .Burst(BOMB, 3)
        .Burst(CRATE, 10)
        .Win()
        .Press<UIWindowGameResult>("home")
        .SeeNews(LimitedEvent.BINGO, isThere: true)
        .Press<UIWindowLobby>("events/bingo")
        .Press<UIEventBingoPopup>("prize_3")
        .Glimpse<UIEventBingoPopup>(after: 0.8f)
        .Press<UIEventBingoPopup>("close")
        .SeeNews(LimitedEvent.BINGO, isThere: false);
}
