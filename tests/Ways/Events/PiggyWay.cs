/*
 * Visits the piggy too early, fills it and buys it. The 29 wins in passing and the one played make
 * 30, and then "wait" has become "buy". The window closes by itself after the purchase.
 */
using Game.Events.GoldenPiggy;

namespace Ways.Events;

public static class PiggyWay
{
    [Way]
    public static void GoldenPiggy(Walk walk) => walk.Come(won: 24).BeginWith(LimitedEvent.GOLDENPIGGY).Come()
        .Press<UIWindowLobby>("events/goldenpiggy")
        .Press<UIEventGoldenPiggy>("wait")
        .Press<UIEventGoldenPiggy>("scene/close")
        .WinInPassing(29).Come()
        .PlayNext()
        .Win()
        .Press<UIWindowGameResult>("home")
        .SeeNews(LimitedEvent.GOLDENPIGGY, isThere: true)
        .Press<UIWindowLobby>("events/goldenpiggy")
        .Press<UIEventGoldenPiggy>("buy")
        .Press<UIShopBuyPopup>("buy")
        .Glimpse<UIEventGoldenPiggy>(after: 0.6f)
        .Await(() => Visit.Open<UIEventGoldenPiggy>() == null, "its end")
        .See<UIWindowLobby>();
}
