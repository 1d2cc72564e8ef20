/*
 * Plays the challenge that opens once the whole road is won, and collects the prize after its
 * season. Both ways begin with ClimbAStep. The second starts it four days after the Wednesday, on
 * the Sunday, so that one more day ends the week and the prize window follows the daily gifts.
 */
namespace Ways;

/// <summary>Ways after the last stage of the road.</summary>
public static class ChallengeWays
{
    [Way]
    public static void SeasonsChallenge(Walk walk) => ClimbAStep(walk)
        .Press<UIWindowGameResult>("next")
        .Press<UIWindowStageReady>("starts")
        .Win()
        .Press<UIWindowGameResult>("home")
        .Press<UIWindowLobby>("challenge")
        .Press<UIWindowStageChallenge>("me")
        .Press<UIWindowStageChallenge>("close")
        .Press<UIWindowLobby>("hard")
        .See<UIWindowStageReady>();

    /// <summary>The town's first day is a Wednesday, and its week ends on Sunday.</summary>
    [Way]
    public static void PrizeOfTheLastSeason(Walk walk) => AccountWays.TakeDaysGifts(ClimbAStep(walk.PassDays(4))
        .Press<UIWindowGameResult>("home")
        .See<UIWindowLobby>()
        .PassDays(1)
        .Open())
        .Press<UIChallengeRewardPopup>("take")
        .Press<UISpecialOfferPopup>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// Stops right after the win, with the result window still to be answered, so that a caller can
    /// go on to the next step or home.
    /// </summary>
    private static Walk ClimbAStep(Walk walk) => walk.Come(won: MainRoad.Length)
        .Press<UIWindowLobby>("challenge")
        .Press<UIWindowStageChallenge>("start")
        .Press<UIWindowStageReady>("starts")
        .Win();
}
