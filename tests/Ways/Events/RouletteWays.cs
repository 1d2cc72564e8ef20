/*
 * Spins the two wheels until each gives a gift. LuckyWheel pays with a free spin and with lost
 * hearts, GoldenWheel with coins, so only the first has news before anything is done. Taking the
 * gift has to clear the mark on both.
 */
using Game.Events.Roulette;

namespace Ways.Events;

public static class RouletteWays
{
    /// <summary>The first spin is free, and five hearts bring the second. Two together bring a gift.</summary>
    [Way]
    public static void LuckyWheel(Walk walk)
    {
        const int HEARTS = 5;

        Spin(walk.BeginWith(LimitedEvent.ROULETTE).Come(won: 24)
            .SeeNews(LimitedEvent.ROULETTE, isThere: true)
            .Press<UIWindowLobby>("events/roulette"))
            .Press<UIEventRoulettePopup>("scene/close")
            .SeeNews(LimitedEvent.ROULETTE, isThere: false);
        // This defeat costs the first heart. Pressing "play" afterwards brings up the ready window
        // that the loop starts from.
        StageWays.GiveUpWhereHelpIsOffered(walk).Press<UIPackageItemBuyPopUp>("close").Press<UIWindowLobby>("play");
        // Counting from 1 leaves four more defeats, which makes five hearts with the one above.
        // Giving up leads back to the ready window, so each round can start the next.
        for (int used = 1; used < HEARTS; used++)
            walk.Press<UIWindowStageReady>("starts").RunOut().Press<UIMissionContinuePopup>("give_up");
        Spin(walk.Press<UIWindowStageReady>("close").SeeNews(LimitedEvent.ROULETTE, isThere: true)
            .Press<UIWindowLobby>("events/roulette")
            .Press<UIEventRoulettePopup>("more")
            .Press<UIEventRouletteTicketPopup>("1/ready")
            .Press<UIEventRouletteTicketPopup>("frame/close"))
            .Press<UIEventRoulettePopup>("gifts/1/gift")
            .Press<UIEventRoulettePopup>("scene/close")
            .SeeNews(LimitedEvent.ROULETTE, isThere: false);
    }

    /// <summary>Each spin costs coins, and the third one brings a gift.</summary>
    [Way]
    public static void GoldenWheel(Walk walk)
    {
        const int SPINS = 3;
        // A spin that costs coins is no news, so the mark is absent until the third spin has
        // brought the gift.
        walk.BeginWith(LimitedEvent.ROULETTE2).Come(won: 24)
            .SeeNews(LimitedEvent.ROULETTE2, isThere: false)
            .Press<UIWindowLobby>("events/roulette2");
        for (int i = 0; i < SPINS; i++)
            walk.Press<UIEventPaidRoulettePopup>("spin").Press<UIEventRewardPopup>("thanks");
        walk.Press<UIEventPaidRoulettePopup>("scene/close")
            .SeeNews(LimitedEvent.ROULETTE2, isThere: true)
            .Press<UIWindowLobby>("events/roulette2")
            .Press<UIEventPaidRoulettePopup>("gifts/1/gift")
            .Press<UIEventPaidRoulettePopup>("scene/close")
            .SeeNews(LimitedEvent.ROULETTE2, isThere: false);
    }

    /// <summary>
    /// The reward has to be closed before the wheel can be used again, so it ends with the wheel in
    /// sight.
    /// </summary>
    private static Walk Spin(Walk walk) => walk
        .Press<UIEventRoulettePopup>("spin")
        .Press<UIEventRewardPopup>("thanks")
        .See<UIEventRoulettePopup>();
}
