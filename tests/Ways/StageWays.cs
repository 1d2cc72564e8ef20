/*
 * Walks through stages from the lobby and back: winning, losing, paying to go on, helpers, items
 * and the questions that follow a win. Each way is a chain on one Walk, in which every step relies
 * on the window that the step before has left open, so their order can't be changed. Come sets how
 * many stages are won beforehand, which decides what the game offers. GiveUpWhereHelpIsOffered
 * holds the beginning that the two ways with an offer share.
 */
namespace Ways;

/// <summary>Ways around a stage.</summary>
public static class StageWays
{
    [Way]
    public static void NextStage(Walk walk) => walk.Come()
        .PlayNext()
        .Win()
        .Press<UIWindowGameResult>("next")
        .Press<UIWindowStageReady>("starts")
        .See<UIWindowStageScreen>();

    /// <summary>
    /// Runs out twice in the same stage, so that both the advert and the gems are shown to lead
    /// back into play.
    /// </summary>
    [Way]
    public static void LosingAndGoingOn(Walk walk) => walk.Come()
        .PlayNext()
        .RunOut()
        .Press<UIMissionContinuePopup>("advert")
        .See<UIAdLoadingPopup>()
        .RunOut()
        .Press<UIMissionContinuePopup>("gems")
        .See<UIWindowStageScreen>();

    /// <summary>
    /// Giving up leads back to the window before the stage. The first time he starts anew from
    /// there, the second time he closes it and is in the lobby.
    /// </summary>
    [Way]
    public static void LosingAndGivingUp(Walk walk) => walk.Come()
        .PlayNext()
        .RunOut()
        .Press<UIMissionContinuePopup>("give_up")
        .Press<UIWindowStageReady>("starts")
        .RunOut()
        .Press<UIMissionContinuePopup>("give_up")
        .Press<UIWindowStageReady>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// Buying the help leads back to the question whether to go on, so he has to give up once more
    /// before he can leave.
    /// </summary>
    [Way]
    public static void LosingAndTakingHelp(Walk walk) => GiveUpWhereHelpIsOffered(walk.Come(won: 24))
        .Press<UIPackageItemBuyPopUp>("buy")
        .Press<UIShopBuyPopup>("buy")
        .Press<UIMissionContinuePopup>("give_up")
        .Press<UIWindowStageReady>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// Closing the offer leads straight to the lobby, without the windows that follow a purchase.
    /// </summary>
    [Way]
    public static void LosingAndRefusingHelp(Walk walk) => GiveUpWhereHelpIsOffered(walk.Come(won: 24))
        .Press<UIPackageItemBuyPopUp>("close")
        .See<UIWindowLobby>();

    /// <summary>
    /// The list is sorted before a helper is chosen by place, so another order would choose another
    /// helper. The charge is bought before the skill is used.
    /// </summary>
    [Way]
    public static void HelperChosenAndUsed(Walk walk) => walk.Come(won: 24)
        .Press<UIWindowLobby>("play")
        .Press<UIWindowStageReady>("change")
        .Press<UIWindowStageReady>("sort")
        .Press<UIWindowStageReady>("by_5")
        .Press<UIWindowStageReady>("helpers/list", place: 2)
        .Press<UIWindowStageReady>("starts")
        .Press<UIWindowStageScreen>("charge")
        .Press<UISkillChargePopup>("buy")
        .Press<UIWindowStageScreen>("skill")
        .Glimpse<UISkillCastingWindow>()
        .Glimpse<UISkillTargetingWindow>()
        .See<UIWindowStageScreen>();

    /// <summary>
    /// The item locks the input until a piece is chosen, so the tap on the piece must come before
    /// "use".
    /// </summary>
    [Way]
    public static void Hammer(Walk walk) => walk.Come()
        .PlayNext()
        .Press<UIWindowStageScreen>("item")
        .See<UIStageInputLock>()
        .TapPiece()
        .Press<UIStageInputLock>("use")
        .See<UIWindowStageScreen>();

    /// <summary>
    /// Enters through the guests' button of the lobby instead of PlayNext, and returns there after
    /// the win.
    /// </summary>
    [Way]
    public static void StarGuests(Walk walk) => walk.Come(won: 20)
        .Press<UIWindowLobby>("guests")
        .Press<UISpecialStageReady>("usual")
        .Win()
        .Press<UIWindowGameResult>("home")
        .See<UIWindowLobby>();

    /// <summary>
    /// With 17 stages won, the next win brings the question. A "no" leads on to the service center.
    /// </summary>
    [Way]
    public static void AskedForAnOpinion(Walk walk) => walk.Come(won: 17)
        .PlayNext()
        .Win()
        .Press<UIWindowDialogAppraise>("no")
        .Press<UIWindowDialogReview>("yes")
        .See<UIServiceCenterPopup>();

    /// <summary>Whoever is content is left in peace, since no store waits for his review.</summary>
    [Way]
    public static void ContentWhenAsked(Walk walk) => walk.Come(won: 17)
        .PlayNext()
        .Win()
        .Press<UIWindowDialogAppraise>("yes")
        .Press<UIWindowGameResult>("home")
        .See<UIWindowLobby>();

    /// <summary>
    /// The third way to pay for going on, beside the advert and the gems.
    /// </summary>
    [Way]
    public static void LosingAndPayingCoins(Walk walk) => walk.Come()
        .PlayNext()
        .RunOut()
        .Press<UIMissionContinuePopup>("coins")
        .See<UIWindowStageScreen>();

    /// <summary>From the lobby into a hard stage, and to the offer that comes after it. It costs a heart.</summary>
    internal static Walk GiveUpWhereHelpIsOffered(Walk walk) => walk
        .PlayNext()
        .RunOut()
        .Press<UIMissionContinuePopup>("give_up");
}
